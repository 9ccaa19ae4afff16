import { pressed } from "../../lists/selection";
import type { SelectorProps } from "./InfiniteFlatListSelector";
import { InfiniteSectionList, type InfiniteSectionListProps } from "./InfiniteSectionList";
import { type SelectorItem, SelectorRow } from "./SelectorRow";

type InfiniteSectionListSelectorProps<Item extends SelectorItem> = SelectorProps<Item> &
  Omit<InfiniteSectionListProps<Item>, "renderItem" | "extraData">;

/** The same in sections. People who already share the funds can't be chosen. */
export const InfiniteSectionListSelector = <Item extends SelectorItem>({
  isMultiSelect = false,
  selectedItems = [],
  onSelectedItemsChange,
  testID = "InfiniteSectionList",
  ...list
}: InfiniteSectionListSelectorProps<Item>) => (
  <InfiniteSectionList
    {...list}
    testID={testID}
    renderItem={({ item }) => (
      <SelectorRow
        item={{ ...item, disabled: item.isSharingFunds }}
        isBlocked={item.isSharingFunds}
        isMultiSelect={isMultiSelect}
        isSelected={selectedItems.some(({ key }) => key === item.key)}
        onPress={() => onSelectedItemsChange(pressed(item, selectedItems, isMultiSelect))}
        testID={testID}
      />
    )}
  />
);
