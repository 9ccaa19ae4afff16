/*
 * Lists purchases that lack something, either the user's own or those of the people they assist,
 * and offers the bulk action sheet for the selected ones. `isAssistant` picks the field that is
 * queried, and the data hook reads rows and count from that same field. The selection is built
 * from the loaded sections and feeds both the title and the sheet.
 */
import { gql } from "~/app/core/graphql";
import { useLeaveWhenDone, useMultiSelect } from "~/app/core/screenHooks";
import {
  TransactionBulkActionSheet,
  type TransactionCellModel,
  useGetTransactionsListData,
  useTransactionSelection,
} from "~/app/core/transactions";
import { SelectableTransactions } from "./SelectableTransactions";
import { TO_DO_TRANSACTIONS_FRAGMENT } from "./toDoFragment";

/**
 * The two directives are opposites, so exactly one of the lists is fetched. `$isAssistant` has no
 * default and must be sent.
 */
export const TRANSACTION_TODOS_INCOMPLETE_QUERY = gql<"TransactionTodosIncompleteQuery">`
  query TransactionTodosIncompleteQuery($cursor: String, $first: Int = 25, $isAssistant: Boolean!) {
    currentUser {
      id
      toDo(types: [INCOMPLETE_TRANSACTION]) @skip(if: $isAssistant) {
        ...ToDoTransactionsFragment
      }
      assistingToDo: toDo(types: [ASSISTING_INCOMPLETE_TRANSACTION]) @include(if: $isAssistant) {
        ...ToDoTransactionsFragment
      }
    }
  }
  ${TO_DO_TRANSACTIONS_FRAGMENT}
`;

export function useTransactionTodosIncompleteData(isAssistant: boolean) {
  const bucket = isAssistant ? "assistingToDo" : "toDo";
  const list = useGetTransactionsListData({
    query: TRANSACTION_TODOS_INCOMPLETE_QUERY,
    path: `currentUser.${bucket}[0].items`,
    variables: { isAssistant },
    isShownAtOnce: true,
  });
  // Undefined until there is data, which differs from a count of 0.
  return { ...list, count: list.data?.currentUser?.[bucket]?.[0]?.count };
}

type TransactionTodosIncompleteScreenProps = {
  removeItem?: () => void;
  /** Lists what the people have left incomplete whom the user assists. */
  isAssistant?: boolean;
};

/** Lets somebody add what their purchases lack, one by one or to many at once. */
export function TransactionTodosIncompleteScreen({
  removeItem,
  isAssistant = false,
}: TransactionTodosIncompleteScreenProps) {
  const list = useTransactionTodosIncompleteData(isAssistant);
  useLeaveWhenDone(list, removeItem);
  const state = useMultiSelect<TransactionCellModel>();
  const selection = useTransactionSelection(state, list.sections);
  const { isOn, selected } = selection;
  return (
    <SelectableTransactions
      title={isOn ? `${selected.length} selected` : "Transactions"}
      list={list}
      state={state}
      selection={selection}
    >
      <TransactionBulkActionSheet
        ref={state.bottomSheetRef}
        selectedTransactions={selected}
        canBulkApprove={false}
        hideApprove
        hideReminder
        setLayoutHeight={state.setMultiSelectMenuHeight}
        onClose={() => state.setMultiSelect(false)}
      />
    </SelectableTransactions>
  );
}
