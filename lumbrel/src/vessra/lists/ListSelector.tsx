import type { ReactNode } from "react";
import type { PagedListProps } from "../../lists/PagedList";
import type { Section } from "../../lists/PagedSectionList";
import { type Selectable, useSelection } from "../../lists/selection";
import { PressableHighlight } from "../misc/PressableHighlight";
import { useVessraTheme } from "../theme/vessraTheme";
import { InfiniteFlatList } from "./InfiniteFlatList";
import { InfiniteSectionList, type InfiniteSectionListProps } from "./InfiniteSectionList";

type ListSelectorProps<Item extends Selectable> = Parameters<typeof useSelection<Item>>[0] &
  Omit<PagedListProps<Item>, "data" | "renderItem" | "keyExtractor"> &
  Pick<InfiniteSectionListProps<Item>, "renderSectionHeader" | "useVessraStyle"> & {
    items?: readonly Item[];
    /** Taken instead of `items`. */
    sections?: readonly Section<Item>[];
    renderRow(item: Item, isSelected: boolean): ReactNode;
  };

const keyOf = (item: Selectable, index: number) => (item.id ? `item-${item.id}` : `row-${index}`);

/** A list to choose from. Its rows are the caller's, and so is the choice, which arrives with each press. */
export function ListSelector<Item extends Selectable>({
  items,
  sections,
  selectedItems,
  multiSelect = true,
  allowUnselect,
  onChange,
  renderRow,
  renderSectionHeader,
  useVessraStyle,
  ...listProps
}: ListSelectorProps<Item>) {
  const { colors } = useVessraTheme();
  const { selection, press } = useSelection({ selectedItems, multiSelect, allowUnselect, onChange });

  const renderItem = ({ item }: { item: Item }) => {
    const isSelected = !!item.id && selection.has(item.id);
    return (
      <PressableHighlight
        accessibilityRole={multiSelect ? "checkbox" : "radio"}
        accessibilityState={{ checked: isSelected }}
        disabled={!item.id}
        onPress={() => press(item)}
        underlayColor={colors.successHover}
        testID={`ListSelector item ${item.id}`}
      >
        {renderRow(item, isSelected)}
      </PressableHighlight>
    );
  };
  const list = { ...listProps, keyExtractor: keyOf, renderItem };
  if (sections) {
    const headings = renderSectionHeader && { renderSectionHeader };
    return <InfiniteSectionList<Item> {...list} {...headings} sections={sections} useVessraStyle={useVessraStyle} />;
  }
  return items ? <InfiniteFlatList<Item> {...list} data={items} /> : null;
}
