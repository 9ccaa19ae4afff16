/*
 * Lists the purchases of one user that still lack required fields, with selection and a sheet of
 * bulk actions. The hook loads them page by page and joins the days into one section. The
 * component gives that section both to the screen and to the selection, and the screen, the
 * selection and the sheet share one multi-select state.
 */
import { useMemo } from "react";
import { gql, PAGE_INFO_FRAGMENT } from "~/app/core/graphql";
import { useMultiSelect } from "~/app/core/screenHooks";
import {
  TRANSACTION_CELL_FRAGMENT,
  TransactionBulkActionSheet,
  type TransactionCellModel,
  useGetTransactionsListData,
  useTransactionSelection,
} from "~/app/core/transactions";
import { SelectableTransactions } from "./SelectableTransactions";

export const INCOMPLETE_USER_TRANSACTIONS_QUERY = gql<"IncompleteUserTransactionsQuery">`
  query IncompleteUserTransactionsQuery($cursor: String, $first: Int = 25, $userId: ID!) {
    currentUser {
      id
      displayName
      company {
        id
        transactions(first: $first, after: $cursor, userId: [$userId], hasAllRequiredFieldsCompleted: false) {
          edges {
            node {
              id
              ...TransactionCellFragment
            }
          }
          pageInfo {
            ...PageInfoFragment
          }
        }
      }
    }
  }
  ${TRANSACTION_CELL_FRAGMENT}
  ${PAGE_INFO_FRAGMENT}
`;

export function useIncompleteUserTransactionsData(userId: string) {
  const { sections: days, ...list } = useGetTransactionsListData({
    query: INCOMPLETE_USER_TRANSACTIONS_QUERY,
    transactionsParentPath: "currentUser.company",
    variables: { userId },
    isShownAtOnce: true,
  });
  // The days are dropped and their purchases kept in order. Memoizing keeps the arrays the same
  // between renders, which the memo in SelectableTransactions relies on.
  const transactions = useMemo(() => days.flatMap(({ data }) => data), [days]);
  // With no purchases there is no section at all, rather than one without rows.
  const sections = useMemo(() => (transactions.length ? [{ data: transactions }] : []), [transactions]);
  // In the query, currentUser is whoever is looking, so the name has to come from the first
  // purchase. It is undefined while nothing is loaded or nothing is incomplete, and the subtitle
  // is then left out.
  return { ...list, sections, userDisplayName: transactions[0]?.user?.displayName };
}

/** What somebody has left incomplete, for whoever may remind them of it. */
export function IncompleteUserTransactions({ userId }: { userId: string }) {
  const { userDisplayName, ...list } = useIncompleteUserTransactionsData(userId);
  const state = useMultiSelect<TransactionCellModel>();
  // Gets the same sections as the list, so that what can be selected matches what is shown.
  const selection = useTransactionSelection(state, list.sections);
  return (
    <SelectableTransactions
      title="Transactions"
      subtitle={userDisplayName ? `${userDisplayName}'s incomplete transactions` : undefined}
      list={list}
      state={state}
      selection={selection}
    >
      <TransactionBulkActionSheet
        ref={state.bottomSheetRef}
        selectedTransactions={selection.selected}
        canBulkApprove={false}
        hideApprove
        hideEdit
        setLayoutHeight={state.setMultiSelectMenuHeight}
        onClose={() => state.setMultiSelect(false)}
      />
    </SelectableTransactions>
  );
}
