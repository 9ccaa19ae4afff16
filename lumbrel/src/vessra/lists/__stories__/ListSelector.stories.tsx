/*
 * Stories that run ListSelector over shared sample data, flat or in sections, with one choice or
 * several. Selecting holds the chosen items and hands them down with a change handler, so each
 * story differs just in the props it gives Example.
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
import { ListSelector } from "../ListSelector";

export default { title: "Vessra/ListSelector" };

/**
 * The props are spread last, so a story that passes its own selectedItems or onChange replaces
 * those from Selecting. Only renderRow is closed to stories, through the Omit.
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

export const SingleSelect = () => <Example items={numberedItems} multiSelect={false} />;
export const MultiSelect = () => <Example items={numberedItems} multiSelect />;
export const Sectioned = () => <Example sections={numberedSections} multiSelect />;
export const FetchingNextPage = () => <Example items={numberedItems} multiSelect fetchingNextPage />;
export const BadDataItemsDontHaveId = () => <Example items={itemsWithoutIds} multiSelect={false} />;
BadDataItemsDontHaveId.storyName = "bad data (items don't have id)";
