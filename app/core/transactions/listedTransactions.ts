import type { TypedDocumentNode } from "@apollo/client";
import { type DocumentNode, Kind, type SelectionSetNode, visit } from "graphql";
import { useCallback, useSyncExternalStore } from "react";
import { latestRow, onRowChange } from "~/authentication/graphql/rowsLink";
import type { TransactionCellFragment } from "~/generated/api";
import { TransactionCellFragmentToModel, type TransactionCellModel } from "./transactionCell";

const lists = new WeakMap<DocumentNode, DocumentNode>();

const hasRows = ({ selections }: SelectionSetNode): boolean =>
  selections.some((selection) =>
    selection.kind === Kind.FRAGMENT_SPREAD
      ? selection.name.value === "TransactionCellFragment"
      : selection.selectionSet && hasRows(selection.selectionSet),
  );

/**
 * The query as the cache gets it: the list's edges without what is asked of them. It then keeps them as they come, as it
 * does with a text.
 */
export function withPlainEdges<Data, Variables>(query: TypedDocumentNode<Data, Variables>): typeof query {
  const known = lists.get(query);
  if (known) return known;
  const list: DocumentNode = visit(query, {
    Field: ({ name, selectionSet, ...field }) =>
      name.value === "edges" && selectionSet && hasRows(selectionSet) ? { ...field, name } : undefined,
  });
  lists.set(query, list);
  return list;
}

const models = new WeakMap<TransactionCellFragment, TransactionCellModel>();

/** The row's record, which stays the same until something in it changes. */
function modelOf(transaction: TransactionCellFragment): TransactionCellModel {
  const model = models.get(transaction) ?? TransactionCellFragmentToModel(transaction);
  models.set(transaction, model);
  return model;
}

const latest = (id: string) => latestRow(id) as TransactionCellFragment | undefined;

/** A purchase as it is known now, whichever answer has told of it last. */
export const latestTransaction = (transaction: TransactionCellModel): TransactionCellModel => {
  const listed = latest(transaction.id);
  return listed ? modelOf(listed) : transaction;
};

/** The same for a row, which is drawn again when something becomes known. */
export function useListedTransaction(transaction: TransactionCellFragment): TransactionCellModel {
  const { id } = transaction;
  const watch = useCallback((callback: () => void) => onRowChange(id, callback), [id]);
  return modelOf(useSyncExternalStore(watch, () => latest(id) ?? transaction));
}
