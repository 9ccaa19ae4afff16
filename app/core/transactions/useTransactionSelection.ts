import { startTransition, useEffect, useMemo, useRef } from "react";
import { onRowChange } from "~/authentication/graphql/rowsLink";
import type { Section } from "~/lumbrel/src/lists/PagedSectionList";
import { formatUsCurrency } from "~/lumbrel/src/money/cents";
import { useBottomTabBarHeight } from "../screenHooks/bottomTabs";
import type { MultiSelectState } from "../screenHooks/multiSelect";
import { latestTransaction } from "./listedTransactions";
import type { TransactionCellModel } from "./transactionCell";

const totalOf = (transactions: readonly TransactionCellModel[]) =>
  formatUsCurrency(transactions.reduce((sum, { amount }) => sum + amount, 0));

/**
 * What is selected in a list of transactions, for its rows, its bulk actions and the header above it. It outlasts a
 * search: whatever is counted and added up is also what an action is for.
 */
export function useTransactionSelection(
  state: MultiSelectState<TransactionCellModel>,
  sections: readonly Section<unknown>[],
) {
  const { multiSelect: isOn, selectedItems: selected, bottomSheetRef, setHasItems } = state;
  const latest = useRef(state);
  latest.current = state;

  // Rows are drawn again when these change, and one that kept an old one would lose the ticks since then.
  const { select, toggle, toggleSelecting } = useMemo(() => {
    const select = (selectedItems: TransactionCellModel[]) => {
      latest.current = { ...latest.current, selectedItems }; // for a second press before the next draw
      latest.current.setSelectedItems(selectedItems);
      latest.current.setNumSelected(selectedItems.length);
      latest.current.setSubHeader(totalOf(selectedItems));
    };
    return {
      select,
      toggle(transaction: TransactionCellModel) {
        const { selectedItems } = latest.current;
        const others = selectedItems.filter(({ id }) => id !== transaction.id);
        select(others.length < selectedItems.length ? others : [...others, transaction]);
      },
      /** Begins with this one, or ends what was begun. */
      toggleSelecting(transaction: TransactionCellModel) {
        const { multiSelect, setMultiSelect, bottomSheetRef } = latest.current;
        if (multiSelect) {
          void bottomSheetRef.current?.close();
        } else {
          startTransition(() => {
            setMultiSelect(true);
            select([transaction]);
          });
        }
      },
    };
  }, []);

  useEffect(() => {
    if (isOn) {
      bottomSheetRef.current?.open();
    } else {
      void bottomSheetRef.current?.close();
      if (latest.current.selectedItems.length) select([]);
    }
  }, [isOn, bottomSheetRef, select]);

  const hasItems = sections.length > 0;
  useEffect(() => setHasItems(hasItems), [hasItems, setHasItems]);

  // A payment that has changed its amount meanwhile is approved as it is now.
  useEffect(() => {
    const update = () => {
      const { selectedItems } = latest.current;
      const current = selectedItems.map(latestTransaction);
      if (current.some((transaction, index) => transaction !== selectedItems[index])) select(current);
    };
    const subscriptions = selected.map(({ id }) => onRowChange(id, update));
    return () => {
      for (const stop of subscriptions) stop();
    };
  }, [selected, select]);

  const selectedIds = useMemo(() => new Set(selected.map(({ id }) => id)), [selected]);
  const tabBarHeight = useBottomTabBarHeight();
  return {
    isOn,
    selected,
    selectedIds,
    select,
    toggle,
    toggleSelecting,
    /** The last rows can be scrolled out from under the sheet, which covers the tab bar too. */
    coveredHeight: isOn ? Math.max(0, state.multiSelectMenuHeight - tabBarHeight) : 0,
  };
}
