import { startTransition, useEffect, useMemo, useRef } from "react";
import { latestRow, onRowChange } from "~/authentication/graphql/rowsLink";
import { formatUsCurrency } from "~/lumbrel/src/money/cents";
import { useBottomTabBarHeight } from "./bottomTabs";
import type { MultiSelectState } from "./multiSelect";

/** Something that costs money. */
type Row = { id: string; amount: number | null };

const totalOf = (rows: readonly Row[]) => formatUsCurrency(rows.reduce((sum, { amount }) => sum + (amount ?? 0), 0));

const latestOf = <Item extends Row>(item: Item) => (latestRow(item.id) as Item | undefined) ?? item;

type Rules<Item> = {
  /** There is something to select. */
  hasItems: boolean;
  /** The row as it is known now, where it isn't what the list's answers hold. */
  latestOf?(item: Item): Item;
  /** Whether it fits what is selected already; each row does unless it is told. */
  isFitting?(item: Item, selected: readonly Item[]): boolean;
};

/**
 * What is selected in a list of payments, for its rows, its bulk actions and the header above it. It outlasts a search:
 * whatever is counted and added up is also what an action is for.
 */
export function useListSelection<Item extends Row>(state: MultiSelectState<Item>, rules: Rules<Item>) {
  const { multiSelect: isOn, selectedItems: selected, bottomSheetRef, setHasItems } = state;
  const latest = useRef(state);
  latest.current = state;
  const latestRules = useRef(rules);
  latestRules.current = rules;
  const isFitting = (item: Item, selected: readonly Item[]) => latestRules.current.isFitting?.(item, selected) ?? true;

  // Rows are drawn again when these change, and one that kept an old one would lose the ticks since then.
  const { select, toggle, toggleSelecting } = useMemo(() => {
    const select = (selectedItems: Item[]) => {
      latest.current = { ...latest.current, selectedItems }; // for a second press before the next draw
      latest.current.setSelectedItems(selectedItems);
      latest.current.setNumSelected(selectedItems.length);
      latest.current.setSubHeader(totalOf(selectedItems));
    };
    return {
      select,
      toggle(item: Item) {
        const { selectedItems } = latest.current;
        const others = selectedItems.filter(({ id }) => id !== item.id);
        if (others.length < selectedItems.length) select(others);
        else if (isFitting(item, others)) select([...others, item]);
      },
      /** Begins with this one, or ends what was begun. */
      toggleSelecting(item: Item) {
        const { multiSelect, setMultiSelect, bottomSheetRef } = latest.current;
        if (multiSelect) {
          void bottomSheetRef.current?.close();
        } else if (isFitting(item, [])) {
          startTransition(() => {
            setMultiSelect(true);
            select([item]);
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

  const { hasItems } = rules;
  useEffect(() => setHasItems(hasItems), [hasItems, setHasItems]);

  // A payment that has changed its amount meanwhile is approved as it is now.
  useEffect(() => {
    const update = () => {
      const { selectedItems } = latest.current;
      const current = selectedItems.map(latestRules.current.latestOf ?? latestOf);
      if (current.some((item, index) => item !== selectedItems[index])) select(current);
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
