import { sumBy } from "es-toolkit";
import { gql } from "~/app/core/graphql";
import type { CreditLineFragment } from "~/generated/api";
import { formatUsCurrency } from "~/lumbrel/src";
import { DUE_DATE_FRAGMENT } from "./DueByDateField";

/** A card program with what it lends, and what is owed for it. */
export const CREDIT_LINE_FRAGMENT = gql<"CreditLineFragment">`
  fragment CreditLineFragment on CompanyProgram {
    id
    uuid
    networkName
    readableNetworkName
    billingInfo {
      id
      accruedBalance
      balanceDue
      ...DueDateFragment
    }
    creditInfo {
      id
      availableBalance
      creditLimit
      reservesAmount
      securedBalance
    }
  }
  ${DUE_DATE_FRAGMENT}
`;

/** Without any of these a company seems to owe nothing, or to have no credit. */
export const neededAmounts = [
  "company",
  "companyPrograms",
  "billingInfo",
  "accruedBalance",
  "balanceDue",
  "balancePastDue",
  "creditInfo",
  "availableBalance",
  "clearedBalance",
  "creditLimit",
  "pendingPayments",
];

/** Deposits that have not arrived yet. */
export const PENDING_DEPOSITS_FRAGMENT = gql<"PendingDepositsFragment">`
  fragment PendingDepositsFragment on SecuredTransferConnection {
    edges {
      node {
        id
        companyProgramUuid
        signedAmount
      }
    }
  }
`;

type Deposits = { edges: { node?: { companyProgramUuid?: string | null; signedAmount?: number | null } | null }[] };

/** Amounts of one line or of several, in cents. */
export type CreditLine = ReturnType<typeof creditLineOf>;

export function creditLineOf(programs: readonly CreditLineFragment[], deposits?: Deposits | null) {
  const billing = (amount: "accruedBalance" | "balanceDue" | "balancePastDue") =>
    sumBy(programs, ({ billingInfo }) => billingInfo?.[amount] ?? 0);
  const credit = (amount: "availableBalance" | "creditLimit" | "reservesAmount") =>
    sumBy(programs, ({ creditInfo }) => creditInfo?.[amount] ?? 0);
  const uuids = programs.map(({ uuid }) => uuid);
  const ownDeposits = (deposits?.edges ?? []).filter(({ node }) => uuids.includes(node?.companyProgramUuid ?? ""));
  const balance = billing("accruedBalance");
  const creditLimit = credit("creditLimit");
  return {
    balance,
    creditLimit,
    available: credit("availableBalance"),
    reserved: credit("reservesAmount"),
    balanceDue: billing("balanceDue"),
    balancePastDue: billing("balancePastDue"),
    pendingDeposits: sumBy(ownDeposits, ({ node }) => node?.signedAmount ?? 0),
    isCloseToLimit: balance > 0 && balance * 100 >= creditLimit * 80,
  };
}

/** A secured line that lends nothing yet, since nothing was deposited. */
export const lacksDeposit = (hasSecuredLine: boolean | null | undefined, programs: readonly CreditLineFragment[]) =>
  !!hasSecuredLine && sumBy(programs, ({ creditInfo }) => creditInfo?.creditLimit ?? 0) === 0;

/** Beside a limit of a million dollars only thousands matter. */
export function formatPendingDepositCurrency(amount: number, creditLimit: number): string {
  if (creditLimit <= 99_999_999) return formatUsCurrency(amount);
  return amount >= 100_000 ? `$${Math.floor(amount / 100_000)}k` : `$${(amount / 100).toFixed(2)}`;
}
