import { useBottomTabBarHeight } from "../screenHooks/bottomTabs";
import { DayList, type DayListProps } from "./DayList";
import { TransactionBulkActionSheet } from "./TransactionBulkActionSheet";
import { useTransactionSelection } from "./useTransactionSelection";

/** Lets somebody select rows by a long press, and shows what can be done to all of them. */
export function SelectableDayList(props: DayListProps) {
  const { sections, currentUserCanBulkApprove } = props.transactionsListData;
  const { state, selected, ...selection } = useTransactionSelection(sections);
  const tabBarHeight = useBottomTabBarHeight();
  // The last rows can be scrolled out from under the sheet, which covers the tab bar too.
  const coveredHeight = selection.isOn ? Math.max(0, state.multiSelectMenuHeight - tabBarHeight) : 0;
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
