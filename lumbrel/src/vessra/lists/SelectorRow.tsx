import { memo, useCallback, useRef } from "react";
import { PressableHighlight } from "../../interaction/PressableHighlight";
import { pressed } from "../../lists/selection";
import { SimpleSelectorCell, type SimpleSelectorCellProps } from "./SimpleSelectorCell";

/** What a selector shows, and gives back as it is when it is chosen. */
export type SelectorItem = Omit<SimpleSelectorCellProps, "isSelected" | "testID"> & {
  /** Tells the items of a selection apart. */
  key: string | number;
  isSharingFunds?: boolean;
};

export type SelectorProps<Item extends SelectorItem> = {
  isMultiSelect?: boolean;
  /** The caller holds the choice, and passes back what `onSelectedItemsChange` is given. */
  selectedItems?: readonly Item[];
  onSelectedItemsChange(selectedItems: Item[]): void;
};

/** What each press on an item makes of the choice. The function stays the same, or a press would draw every row. */
export function usePressItem<Item extends SelectorItem>(selector: Required<SelectorProps<Item>>) {
  const latest = useRef(selector);
  latest.current = selector;
  return useCallback((item: Item) => {
    const { selectedItems, isMultiSelect, onSelectedItemsChange } = latest.current;
    onSelectedItemsChange(pressed(item, selectedItems, isMultiSelect));
  }, []);
}

type SelectorRowProps = {
  item: SelectorItem;
  isSelected: boolean;
  isMultiSelect: boolean;
  /** The row is greyed and can't be pressed. A record's own `disabled` only greys it. */
  isBlocked?: boolean;
  onPress(item: never): void;
  testID?: string;
};

export const SelectorRow = memo((props: SelectorRowProps) => {
  const { item, isSelected, isMultiSelect, isBlocked, onPress, testID } = props;
  const { key, isSharingFunds, disabled = isBlocked, ...cell } = item;
  return (
    <PressableHighlight
      accessibilityRole={isMultiSelect ? "checkbox" : "radio"}
      accessibilityState={{ checked: isSelected }}
      disabled={isBlocked}
      onPress={() => onPress(item as never)}
      underlayColor="rgba(0, 209, 188, 0.06)"
      testID={`${testID}-${key} button`}
    >
      <SimpleSelectorCell {...cell} disabled={disabled} isSelected={isSelected} testID={`${testID}-${key} cell`} />
    </PressableHighlight>
  );
});
