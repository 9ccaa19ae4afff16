import type { MatchingTransactionArgs } from "~/generated/api";
import type { Fields } from "../features";
import { receiptStatusOf } from "../receipts/status";
import type { Entity } from "../store";
import { listed } from "./lists";

type Transaction = Entity<"Transaction">;

const day = 24 * 60 * 60;

/** A slip is dated a few days from the purchase at most, and is about the same sum: a tip may come on top. */
function fits({ amount = 0, occurredAt }: Transaction, args: MatchingTransactionArgs): boolean {
  const cents = Math.round((args.amount ?? 0) * 100);
  const read = Date.parse(args.date ?? "") / 1000;
  const isNear = Number.isNaN(read) || Math.abs((occurredAt ?? 0) - read) <= 3 * day;
  return cents > 0 && isNear && amount! >= cents && amount! <= cents * 1.25;
}

const words = (text: string | null | undefined): string[] => (text ?? "").toLowerCase().match(/[a-z0-9]{3,}/g) ?? [];

/** How unlike a purchase and what was read from a slip are. */
function distance(transaction: Transaction, { amount, merchant }: MatchingTransactionArgs): number {
  const names = words(`${transaction.cleanedMerchantName} ${transaction.merchantName}`);
  const isSameMerchant = words(merchant).some((word) => names.includes(word));
  return Math.abs((transaction.amount ?? 0) - (amount ?? 0) * 100) + (isSameMerchant ? 0 : 100_000);
}

export const fields: Fields = {
  Company: {
    matchingTransactions(_, { matchingTransactionArgs }, context) {
      const args = matchingTransactionArgs ?? {};
      const own = listed(context, { excludeUsers: ["mine"], isLocked: false }).filter(
        (transaction) =>
          transaction.type !== "DECLINE" &&
          (transaction.id === args.transactionId || receiptStatusOf(context.store, transaction) === "NOT_ATTACHED"),
      );
      return own.filter((one) => fits(one, args)).sort((one, other) => distance(one, args) - distance(other, args));
    },
  },
};
