/*
 * Asks for everything that decides how a company pays in one query and flattens the nested answer
 * into a plain object. The hook runs the query and hands the company it finds to settingsOf, which
 * picks the first primary account, adds up the programs and turns several missing values into
 * defaults. Until a company has arrived the settings are undefined, so callers have to handle that
 * case beside `instead`. The exported type is derived from settingsOf, so its return value is the
 * one place where the shape is defined.
 */
import { sumBy, upperFirst } from "es-toolkit";
import { formatBankAccount, inWords } from "~/app/core/formatting";
import { gql, useQuery } from "~/app/core/graphql";
import type { PaymentSettingsQuery } from "~/generated/api";
import { gracePeriodOf } from "../account/DueByDateField";
import { amountToPayOff, PENDING_PAYMENTS_FRAGMENT } from "../portal/payOff";
import { BillingCycleDescriptionLowerCase, PREPAY_BILLING_CYCLE } from "./billingCycles";

/**
 * Both sums in settingsOf run over the programs selected here: at most 100, with inactive ones
 * left out by the argument. A field read in settingsOf, gracePeriodOf or amountToPayOff has to be
 * selected here or in the spread fragment.
 */
export const PAYMENT_SETTINGS_QUERY = gql<"PaymentSettingsQuery">`
  query PaymentSettingsQuery {
    currentUser {
      id
      company {
        id
        corvenaUuid
        hasSecuredLine
        autoPayConfig {
          active
          autoPayAmount
          autoPayThreshold
        }
        holdPolicy {
          id
          hold
        }
        billingSettings {
          id
          billingFrequency
          isAutodraft
          billingDayOfMonth
          billingDayOfWeek
          payIntoPreference
          autodraftPreference
        }
        companyPrograms(first: 100, hideInactivePrograms: true) {
          edges {
            node {
              id
              creditInfo {
                id
                clearedBalance
                creditLimit
              }
            }
          }
        }
        ...PendingPaymentsFragment
        paymentBankAccounts(first: 1, isPrimary: true) {
          edges {
            node {
              id
              isPrimary
              bankAccount {
                id
                nickname
                accountType
                bankAccountNumberLastFour
                institutionName
              }
            }
          }
        }
      }
    }
  }
  ${PENDING_PAYMENTS_FRAGMENT}
`;

type Company = NonNullable<NonNullable<PaymentSettingsQuery["currentUser"]>["company"]>;

export type PaymentSettings = ReturnType<typeof settingsOf>;

/** How a company pays. */
function settingsOf(company: Company) {
  const { billingSettings, companyPrograms, paymentBankAccounts, holdPolicy, autoPayConfig } = company;
  // An empty array adds nothing in flatMap, so edges without a node drop out. With no edges the
  // list is empty and both sums come to 0.
  const programs = (companyPrograms?.edges ?? []).flatMap(({ node }) => node ?? []);
  // The query asks for one account at most, so the first edge is the only candidate. Without one
  // this is undefined, and the `{}` on the next line keeps the destructuring from throwing.
  const primary = paymentBankAccounts?.edges[0]?.node;
  const { nickname, institutionName, accountType, bankAccountNumberLastFour } = primary?.bankAccount ?? {};
  // Last resort for the display name, after nickname and institution. The name is chosen with
  // `||`, so an empty nickname falls through as well: "" with institution "First Bank" starts with
  // "First Bank".
  const type = upperFirst(inWords(accountType));
  return {
    companyId: company.id,
    corvenaUuid: company.corvenaUuid ?? "",
    isAutodraft: !!billingSettings?.isAutodraft,
    isPrePay: billingSettings?.billingFrequency === PREPAY_BILLING_CYCLE,
    cycleDescription: BillingCycleDescriptionLowerCase(billingSettings ?? {}),
    gracePeriod: gracePeriodOf(billingSettings),
    /** What has to be paid before the billing cycle can change. */
    clearedBalanceDue: sumBy(programs, (program) => amountToPayOff(program, company)),
    payIntoPreference: billingSettings?.payIntoPreference,
    autodraftPreference: billingSettings?.autodraftPreference,
    hasSecLoc: !!company.hasSecuredLine,
    hasPrimaryAccount: !!primary?.isPrimary,
    accountDisplayName:
      `${nickname || institutionName || type || ""} ${formatBankAccount(bankAccountNumberLastFour)}`.trim(),
    totalCompanyCreditLimit: sumBy(programs, ({ creditInfo }) => creditInfo?.creditLimit ?? 0),
    isGFH: !!holdPolicy?.hold,
    autoPay: autoPayConfig,
  };
}

/** Asked anew by each page that shows or changes them: a colleague may have changed them too. */
export function usePaymentSettings(options?: { isLoadedOnce: boolean }) {
  const { data, instead, refetch } = useQuery(PAYMENT_SETTINGS_QUERY, options);
  const company = data?.currentUser?.company;
  return { settings: company ? settingsOf(company) : undefined, instead, refetch };
}
