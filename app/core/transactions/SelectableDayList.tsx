/*
 * Joins a `DayList` to the multi-select state of the surrounding context.
 * `useTransactionSelection` derives the selection from that state and the sections; its callbacks
 * go to the rows, and the selected transactions go to the bulk sheet. The sheet reports its height
 * and closing back to the same state.
 */
import { useMultiSelectContext } from "../screenHooks/multiSelect";
import { DayList, type DayListProps } from "./DayList";
import { TransactionBulkActionSheet } from "./TransactionBulkActionSheet";
import type { TransactionCellModel } from "./transactionCell";
import type { TransactionsListData } from "./useGetTransactionsListData";
import { useTransactionSelection } from "./useTransactionSelection";

type SelectableDayListProps = DayListProps & { transactionsListData: TransactionsListData };

/** Lets somebody select rows by a long press, and shows what can be done to all of them. */
export function SelectableDayList(props: SelectableDayListProps) {
  const { sections, currentUserCanBulkApprove } = props.transactionsListData;
  const state = useMultiSelectContext<TransactionCellModel>();
  const { selected, coveredHeight, ...selection } = useTransactionSelection(state, sections);
  // `coveredHeight` comes last and so replaces a `paddingBottom` of the caller, leaving room to
  // scroll the last rows clear of the sheet. With `useOuterSheet` no sheet is drawn here. `every`
  // holds for an empty selection, but the sheet checks the count itself before it offers approval.
  return (
    <>
      <DayList
        {...props}
        selection={selection}
        contentContainerStyle={[props.contentContainerStyle, { paddingBottom: coveredHeight }]}
      />
      {!state.useOuterSheet && (
        <TransactionBulkActionSheet
          ref={state.bottomSheetRef}
          selectedTransactions={selected}
          canBulkApprove={
            currentUserCanBulkApprove &&
            selected.every(({ canApproveDeny, hasReviews }) => canApproveDeny && !hasReviews)
          }
          setLayoutHeight={state.setMultiSelectMenuHeight}
          onClose={() => state.setMultiSelect(false)}
        />
      )}
    </>
  );
}
