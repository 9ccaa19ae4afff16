import { latestRow } from "~/authentication/graphql/rowsLink";
import type { TransactionCellFragment } from "~/generated/api";
import { useLatestRow } from "../graphql/plainRows";
import { TransactionCellFragmentToModel, type TransactionCellModel } from "./transactionCell";

const models = new WeakMap<TransactionCellFragment, TransactionCellModel>();

/** The row's record, which stays the same until something in it changes. */
function modelOf(transaction: TransactionCellFragment): TransactionCellModel {
  const model = models.get(transaction) ?? TransactionCellFragmentToModel(transaction);
  models.set(transaction, model);
  return model;
}

/** What a list has brought of a purchase, for a page that still waits for the rest. */
export const listedTransaction = (id: string) => latestRow(id) as TransactionCellFragment | undefined;

/** A purchase as it is known now, whichever answer has told of it last. */
export const latestTransaction = (transaction: TransactionCellModel): TransactionCellModel => {
  const listed = listedTransaction(transaction.id);
  return listed ? modelOf(listed) : transaction;
};

/** The same for a row, which is drawn again when something becomes known. */
export const useListedTransaction = (transaction: TransactionCellFragment): TransactionCellModel =>
  modelOf(useLatestRow(transaction));
