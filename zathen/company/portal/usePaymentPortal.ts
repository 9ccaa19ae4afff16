import { gql, useQuery } from "~/app/core/graphql";
import { openScreen } from "~/app/core/navigation";
import { PREPAY_BILLING_CYCLE } from "../settings/billingCycles";

export const NEW_PAYMENT_PORTAL_QUERY = gql<"NewPaymentPortalQuery">`
  query NewPaymentPortalQuery {
    currentUser {
      id
      company {
        id
        allowOffCyclePayment
        permittedActions {
          makeOffCyclePayment
        }
        billingInfo {
          id
          balanceDue
        }
        billingSettings {
          id
          billingFrequency
        }
        companyPrograms(first: 100, hideInactivePrograms: true) {
          edges {
            node {
              id
              uuid
            }
          }
        }
      }
    }
  }
`;

/** Asks how much to pay on one of the company's lines. */
export const payProgram = (companyProgramUuid: string) =>
  openScreen("PaymentPortalNavigator", { screen: "SingleProgramAmountSelection", params: { companyProgramUuid } });

/** Whether somebody may pay for their company now, what the button for it says, and the ways to do it. */
export function usePaymentPortal() {
  const { data, loading } = useQuery(NEW_PAYMENT_PORTAL_QUERY, { changesRarely: true });
  const company = data?.currentUser?.company;
  const programs = company?.companyPrograms?.edges ?? [];
  const isPrepaid = company?.billingSettings?.billingFrequency === PREPAY_BILLING_CYCLE;
  const isDue = (company?.billingInfo?.balanceDue ?? 0) > 0;
  return {
    loading,
    canMakePayment: !!(company?.permittedActions?.makeOffCyclePayment && company.allowOffCyclePayment),
    paymentButtonLabel: isPrepaid ? "Add funds" : isDue ? "Make a payment" : "Pay early",
    /** Asks first which line is to be paid, where there are several. */
    onAddPaymentPress() {
      if (programs.length > 1) openScreen("CompanyProgramSelectorBottomSheet");
      else payProgram(programs[0]?.node?.uuid ?? "");
    },
    singleProgramPaymentRoute: payProgram,
    /** Pays whatever has settled on all lines. */
    payOffBalanceFlow: () => openScreen("PaymentPortalNavigator", { screen: "PayOffBalanceScreen" }),
  };
}
