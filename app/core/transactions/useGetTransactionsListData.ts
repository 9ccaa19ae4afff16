import type { OperationVariables, TypedDocumentNode } from "@apollo/client";
import { useDeferredValue, useMemo, useRef, useState } from "react";
import type {
  PageInfoFragment,
  TransactionCellFragment,
  TransactionFilters,
  TransactionReviewSettingsApprovalType,
} from "~/generated/api";
import { daySections } from "../formatting/daySections";
import { useQuery } from "../graphql";
import { connectionAt } from "../graphql/pagedConnection";
import { usePagedList } from "../graphql/pagedList";
import { withPlainEdges } from "../graphql/plainRows";
import { dateOf } from "./transactionCell";

type Options<Data, Variables extends OperationVariables> = {
  /**
   * Asks for `transactions` with `TransactionCellFragment` in its nodes, page by page after `$cursor`. It gets what is
   * searched for as `$searchText` and as part of `$filters`, whichever it takes.
   */
  query: TypedDocumentNode<Data, Variables>;
  /** Leads to what has the `transactions` in the answer, such as "currentUser.company". */
  transactionsParentPath?: string;
  /** Leads to the list itself, where it has another name. */
  path?: string;
  variables?: Partial<Variables>;
  /** Everybody's that the user may see, not the user's own alone. */
  isAllTransactions?: boolean;
  initialFilters?: TransactionFilters;
  skip?: boolean;
  /** For a screen that acts on what the answer says, which must not still show the rows of the one before. */
  isShownAtOnce?: boolean;
};

/** What the query may tell of its reader beside the list. */
type Reader = {
  currentUser?: {
    id: string;
    company?: {
      id: string;
      activeTransactionReviewSettingType?: TransactionReviewSettingsApprovalType | null;
      permittedActions?: { bulkApproveTransactions?: boolean | null } | null;
    } | null;
  } | null;
};

type Listed = { edges?: readonly { node: TransactionCellFragment | null }[]; pageInfo?: PageInfoFragment };

const transactionsIn = ({ edges = [] }: Listed) => edges.flatMap(({ node }) => node ?? []);

export type TransactionsListData = ReturnType<typeof useGetTransactionsListData>;

/** The data of a `TransactionsList`: any query's transactions by their days, and what searches and filters them. */
export function useGetTransactionsListData<Data, Variables extends OperationVariables>({
  query,
  transactionsParentPath,
  path = `${transactionsParentPath}.transactions`,
  variables,
  isAllTransactions = false,
  initialFilters = {},
  skip,
  isShownAtOnce,
}: Options<Data, Variables>) {
  const [searchText, setSearchText] = useState("");
  const [transactionFilters, setTransactionFilters] = useState(initialFilters);
  const search = useDeferredValue(searchText); // what is typed shows first
  const excludeUsers = isAllTransactions ? null : ["mine"];
  const listIn = (data: unknown) => (connectionAt(data, path) ?? {}) as Listed;
  const asked = { ...variables, searchText: search, filters: { search, excludeUsers, ...transactionFilters } };
  const answer = useQuery(withPlainEdges(query, "TransactionCellFragment"), {
    skip,
    context: { rows: { document: query, rowsIn: (data: unknown) => transactionsIn(listIn(data)) } },
    variables: asked as unknown as Variables,
  });
  // Drawn in small steps, since pages come while somebody scrolls, or has begun to swipe.
  const shown = useDeferredValue(isShownAtOnce ? undefined : answer) ?? answer;
  const { data, previousData, loading, instead, ...result } = shown;
  const { edges, pageInfo } = listIn(data);
  const { onEndReached: fetchNextPage, ...paging } = usePagedList(path, pageInfo, result);
  const sectionsBefore = useRef<ReturnType<typeof daySections<TransactionCellFragment>>>(undefined);
  const sections = useMemo(() => daySections(transactionsIn({ edges }), dateOf, sectionsBefore.current), [edges]);
  sectionsBefore.current = sections;

  // Who reads doesn't change with what they search for.
  const { currentUser } = (data ?? previousData ?? {}) as Reader;
  const { company } = currentUser ?? {};
  const approverType = company?.activeTransactionReviewSettingType ?? undefined;
  const listData = {
    ...paging,
    fetchNextPage,
    /** Beyond the rows that are loaded. */
    hasMore: !!pageInfo?.hasNextPage,
    sections,
    data,
    /** Brings all rows up to date in their places. */
    reload: result.reload,
    loading,
    /** Stands in an empty list until it is certain that there is nothing. */
    instead: data && !loading ? undefined : instead,
    companyId: company?.id ?? "",
    currentUserId: currentUser?.id ?? "",
    approverType,
    currentUserCanBulkApprove: !!approverType && !!company?.permittedActions?.bulkApproveTransactions,
    searchText,
    setSearchText,
    transactionFilters,
    setTransactionFilters,
  };
  return useMemo(() => listData, Object.values(listData)); // an answer that isn't drawn yet leaves the list alone
}
