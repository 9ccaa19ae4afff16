/*
 * Fills the sectioned list with selector rows and passes them the caller's selection, which it
 * doesn't keep itself. The line between rows is fixed, while the heading is a default that the
 * caller can replace.
 */
import type { PagedSectionListProps, Section } from "../../../lists/PagedSectionList";
import { Divider, DividerVariant } from "../divider/Divider";
import { InfiniteSectionList, SectionHeading } from "./InfiniteSectionList";
import { type SelectorItem, type SelectorProps, SelectorRow } from "./SelectorRow";

type InfiniteSectionListSelectorProps<Item extends SelectorItem> = SelectorProps<Item> &
  Omit<PagedSectionListProps<Item>, "renderItem" | "extraData" | "ItemSeparatorComponent">;

/**
 * Made once, outside the component: a new function on each render would count as a new component
 * type, and React would mount the lines afresh.
 */
const InsetLine = () => <Divider variant={DividerVariant.INSET} />;

const heading = ({ section: { key, data } }: { section: Section<unknown> }) =>
  key && data.length > 0 && <SectionHeading label={key} fullWidthDivider testID="section-header" />;

/** The same in sections, for a single choice unless the caller wants several. */
export const InfiniteSectionListSelector = <Item extends SelectorItem>({
  isMultiSelect = false,
  selectedItems = [],
  onSelectedItemsChange,
  ...list
}: InfiniteSectionListSelectorProps<Item>) => (
  <InfiniteSectionList
    renderSectionHeader={heading}
    {...list}
    ItemSeparatorComponent={InsetLine}
    renderItem={({ item, index }) => (
      <SelectorRow {...{ item, index, isMultiSelect, selectedItems, onSelectedItemsChange }} />
    )}
  />
);
