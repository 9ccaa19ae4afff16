/*
 * Fetches what a payment needs to know about the payer: the company, its active lines with their
 * balances, and its primary bank account. Two helpers work on the result: one flattens the lines
 * into a plain list, the other decides whether a deposit may cover a set of amounts.
 */
import { gql } from "~/app/core/graphql";
import { CreditLineMethod } from "~/app/core/schemaEnums";
import type { PayerFragment } from "~/generated/api";
import { PAYMENT_BANK_FRAGMENT } from "./paymentMethods";

/** What is needed to pay for one's company. */
export const PAYER_FRAGMENT = gql<"PayerFragment">`
  fragment PayerFragment on User {
    id
    userUuid
    company {
      id
      corvenaUuid
      holdPolicy {
        id
        hold
      }
      companyPrograms(first: 100, hideInactivePrograms: true) {
        edges {
          node {
            id
            uuid
            programCode
            readableNetworkName
            creditLineMethod
            billingInfo {
              id
              balanceDue
              balancePastDue
              accruedBalance
            }
            creditInfo {
              id
              creditLimit
              clearedBalance
            }
          }
        }
      }
      paymentBankAccounts(first: 1, isPrimary: true) {
        edges {
          node {
            id
            ...PaymentBankFragment
          }
        }
      }
    }
  }
  ${PAYMENT_BANK_FRAGMENT}
`;

/**
 * Null nodes disappear, because flatMap flattens the empty array that takes their place. A missing
 * payer or company gives an empty list.
 */
export const programsOf = (payer: PayerFragment | null | undefined) =>
  (payer?.company?.companyPrograms?.edges ?? []).flatMap(({ node }) => node ?? []);

export type Program = ReturnType<typeof programsOf>[number];

/** An amount for one of the company's lines, in cents. */
export type ProgramToPay = { program: Program; amount: number };

/** A deposit pays for its own line alone. */
export function securedLineOf(programsToPay: readonly ProgramToPay[]): Program | undefined {
  // Lines with nothing to pay are dropped before counting. STANDARD 0 beside SECURED 5 leaves the
  // secured line alone, so its deposit can pay; STANDARD 5 beside it leaves two lines and gives
  // undefined.
  const [only, ...others] = programsToPay.filter(({ amount }) => amount > 0);
  // With nothing to pay at all, the first entry is undefined and this is false.
  const isSecured = only?.program.creditLineMethod === CreditLineMethod.SECURED;
  return isSecured && others.length === 0 ? only.program : undefined;
}
