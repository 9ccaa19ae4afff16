/*
 * Fills the paged list with selector rows and passes them the caller's selection, which it doesn't
 * keep itself. Several items can be chosen unless the caller says otherwise.
 */
import { DividerVariant } from "../divider/Divider";
import { InfiniteFlatList, type InfiniteFlatListProps } from "./InfiniteFlatList";
import { type SelectorItem, type SelectorProps, SelectorRow } from "./SelectorRow";

/**
 * The row and the divider are set after the caller's props are spread, so they aren't offered
 * here.
 */
type InfiniteFlatListSelectorProps<Item extends SelectorItem> = SelectorProps<Item> &
  Omit<InfiniteFlatListProps<Item>, "renderItem" | "extraData" | "dividerVariant">;

/** A paged list to choose from. */
export const InfiniteFlatListSelector = <Item extends SelectorItem>({
  isMultiSelect = true,
  selectedItems = [],
  onSelectedItemsChange,
  ...list
}: InfiniteFlatListSelectorProps<Item>) => (
  <InfiniteFlatList
    {...list}
    dividerVariant={DividerVariant.INSET_LEADING}
    renderItem={({ item, index }) => (
      <SelectorRow {...{ item, index, isMultiSelect, selectedItems, onSelectedItemsChange }} />
    )}
  />
);
