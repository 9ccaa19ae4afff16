/*
 * Joins a paged list to selectable rows. The caller owns selectedItems; each row gets its state
 * from that array and sends its press to the one handler from usePressItem.
 */
import type { PagedListProps } from "../../lists/PagedList";
import { InfiniteFlatList } from "./InfiniteFlatList";
import { type SelectorItem, type SelectorProps, SelectorRow, usePressItem } from "./SelectorRow";

/**
 * renderItem is left out because the selector draws the rows itself. Rows are matched to the
 * selection by key, so an item that arrives again as a new object stays selected.
 */
type InfiniteFlatListSelectorProps<Item extends SelectorItem> = SelectorProps<Item> &
  Omit<PagedListProps<Item>, "renderItem" | "extraData">;

/** A paged list of texts and faces to choose from. */
export function InfiniteFlatListSelector<Item extends SelectorItem>({
  isMultiSelect = true,
  selectedItems = [],
  onSelectedItemsChange,
  testID = "list",
  ...list
}: InfiniteFlatListSelectorProps<Item>) {
  const pressItem = usePressItem({ isMultiSelect, selectedItems, onSelectedItemsChange });
  return (
    <InfiniteFlatList
      {...list}
      testID={testID}
      renderItem={({ item }) => (
        <SelectorRow
          item={item}
          isMultiSelect={isMultiSelect}
          isSelected={selectedItems.some(({ key }) => key === item.key)}
          onPress={pressItem}
          testID={testID}
        />
      )}
    />
  );
}
