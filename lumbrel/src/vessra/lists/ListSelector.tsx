/*
 * Joins the choice logic of `useChoiceRows` to one of two infinite lists. The hook takes the
 * choice settings and the caller's `renderRow` and gives back list props, which go to a sectioned
 * list when `sections` is given and otherwise to a flat one. With neither `sections` nor `items`,
 * nothing is drawn.
 */
import type { PagedListProps } from "../../lists/PagedList";
import type { Section } from "../../lists/PagedSectionList";
import type { Selectable } from "../../lists/selection";
import { type ChoiceRowsProps, useChoiceRows } from "../../lists/useChoiceRows";
import { useVessraTheme } from "../theme/vessraTheme";
import { InfiniteFlatList } from "./InfiniteFlatList";
import { InfiniteSectionList, type InfiniteSectionListProps } from "./InfiniteSectionList";

type ListSelectorProps<Item extends Selectable> = ChoiceRowsProps<Item> &
  Omit<PagedListProps<Item>, "data" | "renderItem" | "keyExtractor"> &
  Pick<InfiniteSectionListProps<Item>, "renderSectionHeader" | "useVessraStyle"> & {
    items?: readonly Item[];
    /** Taken instead of `items`. */
    sections?: readonly Section<Item>[];
  };

/** A list to choose from. Its rows are the caller's, and so is the choice, which arrives with each press. */
export function ListSelector<Item extends Selectable>({
  items,
  sections,
  selectedItems,
  multiSelect,
  allowUnselect,
  onChange,
  renderRow,
  renderSectionHeader,
  useVessraStyle,
  ...listProps
}: ListSelectorProps<Item>) {
  const underlayColor = useVessraTheme().colors.successHover;
  const rows = useChoiceRows({ selectedItems, multiSelect, allowUnselect, onChange, renderRow, underlayColor });
  // `rows` comes last, so the hook's props win over the caller's of the same name.
  const list = { ...listProps, ...rows };
  if (sections) {
    // Leaves the prop out altogether when the caller has no heading of its own.
    const headings = renderSectionHeader && { renderSectionHeader };
    return <InfiniteSectionList<Item> {...list} {...headings} sections={sections} useVessraStyle={useVessraStyle} />;
  }
  return items ? <InfiniteFlatList<Item> {...list} data={items} /> : null;
}
