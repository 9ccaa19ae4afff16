import type { OperationVariables, TypedDocumentNode } from "@apollo/client";
import { useDeferredValue, useMemo, useRef, useState } from "react";
import { daySections } from "~/app/core/formatting";
import { connectionAt, usePagedList, useQuery, withPlainEdges } from "~/app/core/graphql";
import type { ReimbursementCellFragment, ReimbursementsFilter, ReimbursementsListFragment } from "~/generated/api";

type Options<Data, Variables extends OperationVariables> = {
  /** Asks for reimbursements with `ReimbursementsListFragment`, page by page after `$cursor`, by `$filter` or `$search`. */
  query: TypedDocumentNode<Data, Variables>;
  /** Leads to them in the answer. */
  path: string;
  filter?: ReimbursementsFilter;
  variables?: Partial<Variables>;
};

export type ReimbursementsData = ReturnType<typeof useReimbursementsData>;

const dateOf = ({ insertedAt }: ReimbursementCellFragment) => insertedAt ?? 0;

/** What a `ReimbursementsList` shows: any query's reimbursements by the days on which they were asked for. */
export function useReimbursementsData<Data, Variables extends OperationVariables>({
  query,
  path,
  filter,
  variables,
}: Options<Data, Variables>) {
  const [searchText, setSearchText] = useState("");
  const search = useDeferredValue(searchText); // what is typed shows first
  const listIn = (data: unknown) => connectionAt(data as object, path) as ReimbursementsListFragment | undefined;
  const rowsIn = (data: unknown) => (listIn(data)?.edges ?? []).flatMap(({ node }) => node ?? []);
  const { data, previousData, loading, instead, ...result } = useQuery(
    withPlainEdges(query, "ReimbursementCellFragment"),
    {
      context: { rows: { document: query, rowsIn } },
      variables: { ...variables, search, filter: { search, ...filter } } as unknown as Variables,
    },
  );
  const list = listIn(data);
  const paging = usePagedList(path, list?.pageInfo, result);
  const reimbursements = useMemo(() => rowsIn(data), [data]);
  const before = useRef<ReturnType<typeof daySections<ReimbursementCellFragment>>>(undefined);
  const sections = useMemo(() => daySections(reimbursements, dateOf, before.current), [reimbursements]);
  before.current = sections;
  const { currentUser } = ((data ?? previousData) as { currentUser?: { id: string } } | undefined) ?? {};
  return {
    ...paging,
    data,
    reload: result.reload,
    reimbursements,
    sections,
    loading,
    /** As long as they aren't known. */
    instead: list ? undefined : instead,
    currentUserId: currentUser?.id ?? "",
    searchText,
    setSearchText,
  };
}
