/*
 * Names the ways to pay, says how soon each one arrives, and turns a bank account from the backend
 * into the small object that a choice of accounts needs. An account has to pass canPay before it
 * is given a title.
 */
import { canPay } from "~/app/core/company";
import { formatBankAccount } from "~/app/core/formatting";
import { gql } from "~/app/core/graphql";
import type { PaymentBankFragment } from "~/generated/api";

export enum PaymentPortalPaymentMethod {
  BANK_ACCOUNT = "BANK_ACCOUNT",
  WIRE_TRANSFER = "WIRE_TRANSFER",
  ACH_TRANSFER = "ACH_TRANSFER",
  SECURED_DEPOSIT = "SECURED_DEPOSIT",
}

/**
 * The whole fragment goes to canPay, so look there before removing a field that nothing here
 * reads.
 */
export const PAYMENT_BANK_FRAGMENT = gql<"PaymentBankFragment">`
  fragment PaymentBankFragment on PaymentBankAccount {
    id
    isPrimary
    isAuthorizedForPayments
    bankAccount {
      id
      nickname
      state
      institutionName
      bankAccountNumberLastFour
      bankIntegrationDetail {
        isHidden
      }
    }
  }
`;

/** A bank account from which a payment can be drawn. */
export type PaymentPortalBank = { id: string; title: string; isPrimary: boolean };

/** Nothing for an account that can't pay. */
export function bankOf(account: PaymentBankFragment | null | undefined): PaymentPortalBank | undefined {
  // The empty object lets a missing account run into the check below instead of throwing.
  const { bankAccount, isPrimary } = account ?? {};
  if (!bankAccount || !canPay(bankAccount, account)) return undefined;
  // The id is that of the inner bank account, not of the payment bank account around it.
  return { id: bankAccount.id, title: nameOfBank(bankAccount), isPrimary: !!isPrimary };
}

type Named = { nickname?: string | null; institutionName?: string | null; bankAccountNumberLastFour?: string | null };

/**
 * An empty nickname falls back to institution and last digits too, which ?? would not do. Trimming
 * removes the leading space when the institution is missing.
 */
const nameOfBank = ({ nickname, institutionName, bankAccountNumberLastFour }: Named) =>
  nickname || `${institutionName ?? ""} ${formatBankAccount(bankAccountNumberLastFour)}`.trim();

/** How soon a payment arrives. */
export const arrival: { [method in PaymentPortalPaymentMethod]: string } = {
  BANK_ACCOUNT: "2-4 business days",
  WIRE_TRANSFER: "Next business day",
  ACH_TRANSFER: "1-3 business days",
  SECURED_DEPOSIT: "Instant",
};
