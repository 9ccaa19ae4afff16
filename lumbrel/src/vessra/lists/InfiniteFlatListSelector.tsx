import type { PagedListProps } from "../../lists/PagedList";
import { pressed } from "../../lists/selection";
import { InfiniteFlatList } from "./InfiniteFlatList";
import { type SelectorItem, SelectorRow } from "./SelectorRow";

export type SelectorProps<Item extends SelectorItem> = {
  isMultiSelect?: boolean;
  /** The caller holds the choice, and passes back what `onSelectedItemsChange` is given. */
  selectedItems?: readonly Item[];
  onSelectedItemsChange(selectedItems: Item[]): void;
};

type InfiniteFlatListSelectorProps<Item extends SelectorItem> = SelectorProps<Item> &
  Omit<PagedListProps<Item>, "renderItem" | "extraData">;

/** A paged list of texts and faces to choose from. */
export const InfiniteFlatListSelector = <Item extends SelectorItem>({
  isMultiSelect = true,
  selectedItems = [],
  onSelectedItemsChange,
  testID = "list",
  ...list
}: InfiniteFlatListSelectorProps<Item>) => (
  <InfiniteFlatList
    {...list}
    testID={testID}
    renderItem={({ item }) => (
      <SelectorRow
        item={item}
        isMultiSelect={isMultiSelect}
        isSelected={selectedItems.some(({ key }) => key === item.key)}
        onPress={() => onSelectedItemsChange(pressed(item, selectedItems, isMultiSelect))}
        testID={testID}
      />
    )}
  />
);
