/*
 * Wraps one shared list component in three ready-made lists that differ in their query, their
 * starting filters and a few props. Each fetches through the same hook and hands the result to the
 * list, together with openDetails as the way to a single transaction. Further props of the caller
 * go through to the list.
 */
import { type ComponentProps, memo } from "react";
import { type listFilters, TransactionsList, useGetTransactionsListData } from "~/app/core/transactions";
import type { TransactionFilters } from "~/generated/api";
import { ZeroState } from "~/lumbrel/src";
import { openDetails } from "../openDetails";
import { ALL_TRANSACTIONS_QUERY, ASSIGNED_TRANSACTIONS_QUERY, YOUR_TRANSACTIONS_QUERY } from "./queries";

/**
 * The list data is left out of the props because each wrapper fetches its own. As the wrappers are
 * memoized, a filters object built anew on each render of the caller would draw them again each
 * time.
 */
type ListProps = Partial<Omit<ComponentProps<typeof TransactionsList>, "transactionsListData">> & {
  /** What the list is filtered by at first, and the names for it. */
  filters?: TransactionFilters;
  filterChips?: readonly listFilters.FilterChip[];
};

const shared = {
  enableFilters: true,
  navToTransactionDetails: openDetails,
};

const transactionsParentPath = "currentUser.company";

/** What the user has bought. */
export const YourTransactions = memo(function YourTransactions({ filters, filterChips, ...list }: ListProps) {
  const transactionsListData = useGetTransactionsListData({
    query: YOUR_TRANSACTIONS_QUERY,
    transactionsParentPath,
    initialFilters: filters,
  });
  // The caller's props come after the presets and can replace them, testID included. The fetched
  // data comes last, so nothing replaces it.
  return (
    <TransactionsList
      {...shared}
      presetFilterChips={filterChips}
      testID="your transactions list"
      {...list}
      transactionsListData={transactionsListData}
    />
  );
});

/** What the people have bought whom the user assists. */
export const AssignedTransactions = memo(function AssignedTransactions({ filters, filterChips, ...list }: ListProps) {
  // Here assistingWith follows the caller's filters, so they can't switch it off. Spreading
  // undefined filters adds nothing and does no harm.
  const transactionsListData = useGetTransactionsListData({
    query: ASSIGNED_TRANSACTIONS_QUERY,
    transactionsParentPath,
    isAllTransactions: true,
    initialFilters: { ...filters, assistingWith: true },
  });
  return (
    <TransactionsList
      {...shared}
      presetFilterChips={filterChips}
      testID="assigned transactions list"
      {...list}
      transactionsListData={transactionsListData}
    />
  );
});

/** What everybody has bought, as far as the user may see it. */
export const AllTransactions = memo(function AllTransactions({ filters, filterChips, ...list }: ListProps) {
  const transactionsListData = useGetTransactionsListData({
    query: ALL_TRANSACTIONS_QUERY,
    transactionsParentPath,
    isAllTransactions: true,
    initialFilters: filters,
  });
  return (
    <TransactionsList
      {...shared}
      presetFilterChips={filterChips}
      isAllTransactions
      ListEmptyComponent={ZeroState.TransactionsAdmin}
      testID="all transactions list"
      {...list}
      transactionsListData={transactionsListData}
    />
  );
});
