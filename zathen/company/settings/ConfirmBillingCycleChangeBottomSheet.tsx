/*
 * Asks for a last confirmation of a new billing cycle. It looks up the company's present settings,
 * shows the new cycle together with who pays and from which account, and leaves the sending to
 * ChangeBillingSheet. Until the company is known, the query's own substitute takes the place of
 * the content, and no id or params are passed, which keeps Confirm disabled.
 */
import { View } from "react-native";
import { formatBankAccount } from "~/app/core/formatting";
import { gql, useQuery } from "~/app/core/graphql";
import type { WeekdayType } from "~/generated/api";
import { StyledText, Tag } from "~/lumbrel/src";
import { BillingCycleIsAutodraftBlock } from "./BillingCycleIsAutodraftBlock";
import { BillingCycleDescriptionLowerCase } from "./billingCycles";
import { ChangeBillingSheet } from "./ChangeBillingSheet";

export const CHANGE_COMPANY_BILLING_INFO_QUERY = gql<"ChangeCompanyBillingInfoQuery">`
  query ChangeCompanyBillingInfoQuery {
    currentUser {
      id
      company {
        id
        billingSettings {
          id
          isAutodraft
        }
        paymentBankAccounts(first: 1, isPrimary: true) {
          edges {
            node {
              id
              bankAccount {
                id
                bankAccountNumberLastFour
              }
            }
          }
        }
      }
    }
  }
`;

/** One of the two days belongs to each cycle. */
export type NewBillingCycle = {
  billingFrequency: string;
  /**
   * Given for the weekly cycle; the monthly ones give billingDayOfMonth instead.
   */
  billingDayOfWeek?: WeekdayType;
  billingDayOfMonth?: number;
};

type ConfirmBillingCycleChangeProps = NewBillingCycle & { onChanged(): void };

/** The last step to another billing cycle. */
export function ConfirmBillingCycleChangeBottomSheet({ onChanged, ...cycle }: ConfirmBillingCycleChangeProps) {
  // A colleague may have turned automatic payments on, and they must stay so.
  const { data, instead } = useQuery(CHANGE_COMPANY_BILLING_INFO_QUERY, {
    mustBeCurrent: true,
  });
  const company = data?.currentUser?.company;
  // For display only: it picks the payment text and whether the bank account is shown, and is not
  // among the params sent.
  const isAutodraft = !!company?.billingSettings?.isAutodraft;
  // With no primary account edges[0] is undefined, and the account block is left out.
  const lastFour = company?.paymentBankAccounts?.edges[0]?.node?.bankAccount?.bankAccountNumberLastFour;
  // Both days are sent for each cycle, with a filler for the one not given: weekly on WED sends 1
  // and WED, monthly on the 15th sends 15 and null. The description on the sheet is made from the
  // cycle as it came, without fillers.
  const { billingFrequency, billingDayOfMonth = 1, billingDayOfWeek = null } = cycle;
  // What isn't sent stays: a colleague may be turning automatic payments on.
  return (
    <ChangeBillingSheet
      title="Confirm billing cycle change"
      logs={{ success: "Successfuly update billing cycle ", failure: "Failed to update billing cycle " }}
      companyId={company?.id}
      companyBillingParams={company && { billingFrequency, billingDayOfMonth, billingDayOfWeek }}
      onChanged={onChanged}
    >
      {company ? (
        <>
          <BillingCycleIsAutodraftBlock
            cycleDescription={BillingCycleDescriptionLowerCase(cycle)}
            isAutodraft={isAutodraft}
          />
          {isAutodraft && !!lastFour && (
            <View style={{ alignItems: "flex-start", gap: 4 }}>
              <StyledText.LabelSmall>Bank account</StyledText.LabelSmall>
              <StyledText.BodyMediumEmphasis>{formatBankAccount(lastFour)}</StyledText.BodyMediumEmphasis>
              <Tag.Primary text="Primary" />
            </View>
          )}
          <StyledText.BodyMedium>
            Changing your billing cycle impacts when your statements are available, so we recommend changing your
            billing cycle no more than twice a year.
          </StyledText.BodyMedium>
        </>
      ) : (
        instead
      )}
    </ChangeBillingSheet>
  );
}
