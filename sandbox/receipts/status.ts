import type { Types } from "~/generated/api";
import type { Fields } from "../features";
import { isReported } from "../fraud/suspicion";
import { perSandbox, type Store } from "../store";

type Transaction = Types["Transaction"];

/** Purchases for which an administrator does without a receipt. */
export const waivedOf = perSandbox(() => new WeakSet<object>());

export function isReceiptRequired(store: Store, transaction: Transaction): boolean {
  const { type, amount, company, card, parentTransaction } = transaction;
  if (type === "DECLINE" || isReported(transaction) || parentTransaction) return false;
  if (card?.receiptOverride || waivedOf(store).has(transaction)) return false;
  if (company?.receiptRequiredSetting === "NOT_REQUIRED_GLOBALLY") return false;
  return (amount ?? 0) >= (company?.receiptRequiredMinimumAmount ?? 0) && (amount ?? 0) > 0;
}

const isDeclaredMissing = ({ missingReceiptInfo }: Transaction) => Boolean(missingReceiptInfo?.[0]?.reason);

export function receiptStatusOf(store: Store, transaction: Transaction): Transaction["receiptStatus"] {
  if (transaction.receipts?.length) return "ATTACHED";
  if (transaction.type === "DECLINE" || waivedOf(store).has(transaction)) return "NOT_REQUIRED";
  return isDeclaredMissing(transaction) ? "MISSING" : "NOT_ATTACHED";
}

/** A purchase can be complete without its receipt when somebody has explained where that is. */
export const isReceiptSettled = (store: Store, transaction: Transaction): boolean =>
  !isReceiptRequired(store, transaction) || receiptStatusOf(store, transaction) !== "NOT_ATTACHED";

export const fields: Fields = {
  Transaction: {
    receiptRequired: (transaction, _, { store }) => isReceiptRequired(store, transaction),
    receiptStatus: (transaction, _, { store }) => receiptStatusOf(store, transaction),
    isAnyValidated: ({ receipts }) => (receipts ?? []).some(({ validated }) => validated),
    missingReceiptInfo: (transaction, _, { store }) => [missingReceiptOf(store, transaction)],
  },
};

/** The record in which people explain a missing receipt. It is there from the beginning, so that it can be found. */
export function missingReceiptOf(store: Store, transaction: Transaction): Types["MissingReceipt"] {
  const [known] = transaction.missingReceiptInfo ?? [];
  if (known) return known;
  const record = store.add("MissingReceipt", { transactionRecordId: transaction.id });
  transaction.missingReceiptInfo = [record];
  return record;
}
