/*
 * Turns the caller's row drawing and selection into list props through `useChoiceRows`, then hands
 * them to a sectioned or a flat list. The caller holds the selection and hears of changes through
 * `onChange`.
 */
import type { PagedListProps } from "../../../lists/PagedList";
import type { Section } from "../../../lists/PagedSectionList";
import type { Selectable } from "../../../lists/selection";
import { type ChoiceRowsProps, useChoiceRows } from "../../../lists/useChoiceRows";
import { useOrvaneTheme } from "../../theme/orvaneTheme";
import type { DividerVariant } from "../divider/Divider";
import { InfiniteFlatList } from "./InfiniteFlatList";
import { InfiniteSectionList } from "./InfiniteSectionList";

type ListSelectorProps<Item extends Selectable> = ChoiceRowsProps<Item> &
  Omit<PagedListProps<Item>, "data" | "renderItem"> & {
    /**
     * With neither `items` nor `sections` nothing is rendered. An empty array still counts as
     * given and yields an empty list.
     */
    items?: readonly Item[];
    /** Taken instead of `items`. */
    sections?: readonly Section<Item>[];
    /** The lines between `items`. */
    dividerVariant?: DividerVariant;
  };

/** A list to choose from, whose rows the caller draws. */
export function ListSelector<Item extends Selectable>({
  items,
  sections,
  selectedItems,
  multiSelect,
  allowUnselect,
  onChange,
  renderRow,
  dividerVariant,
  ...listProps
}: ListSelectorProps<Item>) {
  const underlayColor = useOrvaneTheme().colors.interactiveBackgroundActionPressed;
  const rows = useChoiceRows({ selectedItems, multiSelect, allowUnselect, onChange, renderRow, underlayColor });
  // The caller's list props come second and win over row props of the same name.
  const list = { ...rows, ...listProps };
  // `dividerVariant` isn't passed on here, so it has no effect on sections.
  if (sections) return <InfiniteSectionList<Item> {...list} sections={sections} />;
  return items ? <InfiniteFlatList<Item> {...list} data={items} dividerVariant={dividerVariant} /> : null;
}
