/*
 * Joins a paged list in sections to selectable rows, with one choice at a time unless
 * isMultiSelect is set. The selection stays with the caller and is compared by key.
 */
import { InfiniteSectionList, type InfiniteSectionListProps } from "./InfiniteSectionList";
import { type SelectorItem, type SelectorProps, SelectorRow, usePressItem } from "./SelectorRow";

type InfiniteSectionListSelectorProps<Item extends SelectorItem> = SelectorProps<Item> &
  Omit<InfiniteSectionListProps<Item>, "renderItem" | "extraData">;

/** The same in sections. People who already share the funds can't be chosen. */
export function InfiniteSectionListSelector<Item extends SelectorItem>({
  isMultiSelect = false,
  selectedItems = [],
  onSelectedItemsChange,
  testID = "InfiniteSectionList",
  ...list
}: InfiniteSectionListSelectorProps<Item>) {
  // One handler serves the rows of all sections, so the selection runs across sections. An item
  // with isSharingFunds is passed to its row as blocked.
  const pressItem = usePressItem({ isMultiSelect, selectedItems, onSelectedItemsChange });
  return (
    <InfiniteSectionList
      {...list}
      testID={testID}
      renderItem={({ item }) => (
        <SelectorRow
          item={item}
          isBlocked={item.isSharingFunds}
          isMultiSelect={isMultiSelect}
          isSelected={selectedItems.some(({ key }) => key === item.key)}
          onPress={pressItem}
          testID={testID}
        />
      )}
    />
  );
}
