import type { TypedDocumentNode } from "@apollo/client";
import { type DocumentNode, Kind, type SelectionSetNode, visit } from "graphql";
import { useCallback, useSyncExternalStore } from "react";
import { latestRow, onRowChange } from "~/authentication/graphql/rowsLink";

const lists = new WeakMap<DocumentNode, DocumentNode>();

const spreads = ({ selections }: SelectionSetNode, fragment: string): boolean =>
  selections.some((selection) =>
    selection.kind === Kind.FRAGMENT_SPREAD
      ? selection.name.value === fragment
      : selection.selectionSet && spreads(selection.selectionSet, fragment),
  );

/**
 * The query as the cache gets it: the edges whose nodes hold the fragment, without what is asked of them. It then keeps
 * them as they come, as it does with a text. The query's context must name them (`RowsContext`).
 */
export function withPlainEdges<Data, Variables>(
  query: TypedDocumentNode<Data, Variables>,
  fragment: string,
): typeof query {
  const known = lists.get(query);
  if (known) return known;
  const list: DocumentNode = visit(query, {
    Field: ({ name, selectionSet, ...field }) =>
      name.value === "edges" && selectionSet && spreads(selectionSet, fragment) ? { ...field, name } : undefined,
  });
  lists.set(query, list);
  return list;
}

/** Such a row as it is known now, whichever answer has told of it last. */
export function useLatestRow<Row extends { id: string } | undefined>(row: Row): Row {
  const id = row?.id ?? "";
  const watch = useCallback((callback: () => void) => onRowChange(id, callback), [id]);
  return useSyncExternalStore(watch, () => (latestRow(id) as Row | undefined) ?? row);
}
