/*
 * Shows a company's credit limit, use and amounts due, first for all its programs together and
 * then for each one. A single query loads the programs, their billing figures and the pending
 * deposits; creditLineOf turns these into the amounts that ProgramDetails renders. A company with
 * a secured line and a total limit of zero gets NoCreditLimit instead. Where a brand has a site of
 * its own, a button at the end leads to it by way of a confirming sheet.
 */
import { ScrollView } from "react-native";
import { customText } from "~/app/configuration/registries";
import { ProgramIcon } from "~/app/core/company";
import { gql, usePullToRefreshApollo, useQuery } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { useOpenLink, useScrollToTopScrollView } from "~/app/core/screenHooks";
import { SentenceButton } from "~/lumbrel/src";
import { PullToRefresh } from "~/platform/list/PullToRefresh";
import {
  CREDIT_LINE_FRAGMENT,
  creditLineOf,
  lacksDeposit,
  neededAmounts,
  PENDING_DEPOSITS_FRAGMENT,
} from "./creditLine";
import { DUE_DATE_FRAGMENT } from "./DueByDateField";
import { NoCreditLimit } from "./NoCreditLimit";
import { ProgramDetails } from "./ProgramDetails";

/**
 * The deposits are asked for beside the company, not inside its programs, so creditLineOf has to
 * match them to a program by uuid. The billing info is selected on the company here and once more
 * on each program through the credit line fragment, which gives the combined section its own due
 * date.
 */
export const CREDIT_INFO_QUERY = gql<"CreditInfoQuery">`
  query CreditInfoQuery($companyCorvenaUuid: ID!) {
    securedTransfers(first: 25, companyCorvenaUuid: $companyCorvenaUuid, transferStatusFilter: PENDING) {
      ...PendingDepositsFragment
    }
    currentUser {
      id
      company {
        id
        hasSecuredLine
        billingInfo {
          id
          ...DueDateFragment
        }
        billingSettings {
          id
          billingFrequency
          billingDayOfMonth
          billingDayOfWeek
        }
        companyPrograms(first: 100, hideInactivePrograms: true) {
          edges {
            node {
              id
              ...CreditLineFragment
            }
          }
        }
      }
    }
  }
  ${PENDING_DEPOSITS_FRAGMENT}
  ${DUE_DATE_FRAGMENT}
  ${CREDIT_LINE_FRAGMENT}
`;

/** What the company can borrow and owes, in all and for each of its lines. */
export function CreditInfoScreen({ corvenaUuid }: { corvenaUuid: string }) {
  const scrollView = useScrollToTopScrollView();
  const { data, refetch, instead } = useQuery(CREDIT_INFO_QUERY, {
    variables: { companyCorvenaUuid: corvenaUuid },
    needs: neededAmounts,
  });
  const [refreshing, onRefresh] = usePullToRefreshApollo(refetch);
  const company = data?.currentUser?.company;
  // Covers every case without a company, so the code below can rely on one.
  if (!company) return instead;

  const { billingSettings, billingInfo, companyPrograms } = company;
  // Returning an empty array for a null node makes flatMap drop it, so no later step has to check
  // for missing programs.
  const programs = (companyPrograms?.edges ?? []).flatMap(({ node }) => node ?? []);
  // One program gives a single section without a title. Two programs give three sections: the
  // combined one and one for each, every one with a heading to tell them apart.
  const hasSeveral = programs.length > 1;
  // The combined section sums all programs and takes the company's billing info, while the others
  // pass a list of one program along with that program's own billing info. The billing settings
  // exist only on the company and are shared by all sections.
  return (
    <PullToRefresh refreshing={refreshing} onRefresh={onRefresh}>
      <ScrollView ref={scrollView} contentContainerStyle={{ flexGrow: 1 }}>
        {lacksDeposit(company.hasSecuredLine, programs) ? (
          <NoCreditLimit />
        ) : (
          <>
            {hasSeveral && (
              <ProgramDetails
                title="Combined credit lines"
                line={creditLineOf(programs, data?.securedTransfers)}
                {...{ billingInfo, billingSettings }}
              />
            )}
            {programs.map((program) => (
              <ProgramDetails
                key={program.uuid}
                title={hasSeveral ? (program.readableNetworkName ?? "") : undefined}
                icon={<ProgramIcon networkName={program.networkName} mcSize={21} />}
                line={creditLineOf([program], data?.securedTransfers)}
                billingInfo={program.billingInfo}
                billingSettings={billingSettings}
              />
            ))}
            {!!customText.alternativeCompanyLink && <AlternativeSiteButton />}
          </>
        )}
      </ScrollView>
    </PullToRefresh>
  );
}

/** Some brands keep more about the company on a site of their own. */
function AlternativeSiteButton() {
  // The press opens a sheet with one action of the same label, and the link opens only when that
  // action is chosen.
  const openLink = useOpenLink();
  const label = `Open ${customText.alternativeCompanyWebsite} in browser`;
  const onPress = () => openLink(customText.alternativeCompanyLink, "Unable to open the brand's own site");
  return (
    <SentenceButton.Action
      isSmall
      style={{ alignSelf: "flex-end" }}
      onPress={() => openScreen("ButtonBottomSheet", { actions: [{ label, onPress }], cancelText: "Dismiss" })}
    >
      {label}
    </SentenceButton.Action>
  );
}
