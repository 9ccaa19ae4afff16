/*
 * Tracks the company that receipts are for and switches the app to another one on request. The
 * query gives the current company and the others; a picked id takes precedence over it at once and
 * is put back if the switch fails. onSwitch lets the caller drop what belonged to the former
 * company.
 */
import { useState } from "react";
import { useShowAlerts } from "~/app/core/alerts";
import { CompanySelectVariant } from "~/app/core/appEnums";
import { CompanySwitcher } from "~/app/core/companySwitcher";
import { gql, useQuery } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";

export const CURRENT_COMPANY_QUERY = gql<"CurrentCompanyQuery">`
  query CurrentCompanyQuery {
    currentUser {
      id
      company {
        id
        name
      }
      authenticatedUser {
        id
        companies(first: 1000) {
          totalCount
          edges {
            node {
              id
              name
            }
          }
        }
      }
    }
  }
`;

/** The company whose purchase a receipt is for. Another one can be chosen, for which the app acts from then on. */
export function useShareCompany(onSwitch: () => void) {
  const { showCriticalAlert } = useShowAlerts();
  const { data, instead } = useQuery(CURRENT_COMPANY_QUERY);
  const [chosenId, choose] = useState<string>();
  const [isSwitching, setSwitching] = useState(false);
  const [hasSwitched, setSwitched] = useState(false);
  const { company, authenticatedUser } = data?.currentUser ?? {};
  const companies = authenticatedUser?.companies;
  const companyId = chosenId ?? company?.id;

  async function switchTo(id: string) {
    // Taken before choose, to tell whether the company changes at all and to have something to
    // return to on failure.
    const former = companyId;
    choose(id);
    // Stands before the comparison, so it also runs when the company already shown is picked
    // again.
    onSwitch();
    if (id === former) return;
    setSwitching(true);
    try {
      await CompanySwitcher.switchCompanies({ companyId: id }, false);
      // Set only once the switch has succeeded; the share screen reads it when it is left, to
      // bring the tabs along.
      setSwitched(true);
    } catch {
      choose(former);
      showCriticalAlert({ title: "Error switching companies", message: "Please try again later." });
    } finally {
      setSwitching(false);
    }
  }

  // With one company, or while the count isn't known, selectCompany is undefined and the share
  // screen hides the row's arrow.
  const hasOthers = (companies?.totalCount ?? 0) > 1;
  return {
    companyId,
    name: companies?.edges.find(({ node }) => node?.id === companyId)?.node?.name ?? company?.name ?? "",
    /** As long as it isn't known. */
    instead: data ? undefined : instead,
    isSwitching,
    hasSwitched,
    selectCompany: hasOthers
      ? () =>
          openScreen("CompanySelectBottomSheet", {
            variant: CompanySelectVariant.ShareSheet,
            selectedCompanyId: companyId,
            onSelectCompanyCallback: switchTo,
          })
      : undefined,
  };
}
