import type { TransactionCellFragment } from "~/generated/api";
import { TransactionCellFragmentToModel, type TransactionCellModel } from "../transactionCell";

const settled = {
  id: "1",
  amount: 1634,
  cleanedMerchantName: "Copper Gull Coffee",
  isReconciled: true,
  hasAllRequiredFieldsCompleted: true,
  occurredAt: 1_710_000_000,
  user: { id: "mina", displayName: "Mina Osei" },
};

/** A settled purchase of Mina's, with these differences, as a list has it. For tests and stories. */
export const sampleTransaction = (fields: object = {}): TransactionCellModel =>
  TransactionCellFragmentToModel({ ...settled, ...fields } as TransactionCellFragment);
