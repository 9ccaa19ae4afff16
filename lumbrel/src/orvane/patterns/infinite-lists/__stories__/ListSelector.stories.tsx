/*
 * Shows the list selector with flat items, with sections, while fetching, and with items that have
 * no ids. The stories share one wrapper that supplies the selection and draws the rows.
 */
import type { ComponentProps } from "react";
import {
  itemsWithoutIds,
  type NumberedItem,
  numberedItems,
  numberedSections,
  renderNumberedItem,
  Selecting,
} from "~/lumbrel/stories/selections";
import { DividerVariant } from "../../divider/Divider";
import { ListSelector } from "../ListSelector";

export default { title: "Orvane/patterns/List Selector" };

/**
 * Passes on what `Selecting` calls `onSelectedItemsChange` as the list's `onChange`. The story's
 * props are spread last, so a story could take over the selection as well.
 */
const Example = (props: Omit<ComponentProps<typeof ListSelector<NumberedItem>>, "renderRow">) => (
  <Selecting<NumberedItem>>
    {({ selectedItems, onSelectedItemsChange }) => (
      <ListSelector
        renderRow={renderNumberedItem}
        selectedItems={selectedItems}
        onChange={onSelectedItemsChange}
        {...props}
      />
    )}
  </Selecting>
);

/**
 * Without a `dividerVariant` no lines stand between these rows.
 */
export const SingleSelect = () => <Example items={numberedItems} multiSelect={false} />;
export const MultiSelect = () => (
  <Example items={numberedItems} multiSelect dividerVariant={DividerVariant.FULL_WIDTH} />
);
export const Sectioned = () => <Example sections={numberedSections} multiSelect />;
export const FetchingNextPage = () => (
  <Example items={numberedItems} multiSelect fetchingNextPage dividerVariant={DividerVariant.INSET_LEADING} />
);
export const BadDataItemsDontHaveId = () => (
  <Example items={itemsWithoutIds} multiSelect={false} dividerVariant={DividerVariant.FULL_WIDTH} />
);
BadDataItemsDontHaveId.storyName = "bad data (items don't have id)";
