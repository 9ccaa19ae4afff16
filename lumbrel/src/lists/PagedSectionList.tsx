/*
 * Flattens sections into one array of heading and item rows and hands it to `PagedList`, which
 * knows nothing of sections. Rows are cached by section object, so an unchanged section gives the
 * same row objects again when others are added. `renderRow` then tells the two kinds of row apart
 * and draws them.
 */
import { type ReactElement, type ReactNode, useCallback, useMemo } from "react";
import { keyOf, PagedList, type PagedListProps } from "./PagedList";

export type Section<Item> = { key?: string; data: readonly Item[] };

export type PagedSectionListProps<Item, ItemSection extends Section<Item> = Section<Item>> = Omit<
  PagedListProps<Item>,
  "data" | "renderItem"
> & {
  sections: readonly ItemSection[];
  renderItem(row: { item: Item; index: number; section: ItemSection }): ReactNode;
  /** Decides for every section whether it has a heading, which then stays at the top while its rows pass. */
  renderSectionHeader?(heading: { section: ItemSection }): ReactNode;
};

type Row<Item, ItemSection> =
  { key: string; heading: ReactNode } | { key: string; item: Item; index: number; section: ItemSection };

/**
 * The presence of the property decides, as it does in `renderRow`; item rows must therefore never
 * carry a `heading`.
 */
const isHeading = (row: object) => "heading" in row;

/** A paged list in sections. */
export function PagedSectionList<Item, ItemSection extends Section<Item> = Section<Item>>({
  sections,
  renderItem,
  renderSectionHeader,
  keyExtractor = keyOf,
  ItemSeparatorComponent: Separator,
  extraData,
  ...props
}: PagedSectionListProps<Item, ItemSection> & { loadingIndicator: ReactElement }) {
  // A section that is the same as before keeps its rows: when a page arrives, only the new ones are drawn.
  const rowsOf = useMemo(() => {
    // Starts afresh when `renderSectionHeader` or `keyExtractor` changes, since the cached rows
    // hold what these returned. A caller that passes new functions at each render gets no reuse.
    const known = new WeakMap<ItemSection, Row<Item, ItemSection>[]>();
    return (section: ItemSection, place: number) => {
      // Rows of a section without a key are named by its place, which may change, so they are
      // built anew.
      const before = section.key ? known.get(section) : undefined;
      if (before) return before;
      const name = section.key || String(place);
      const heading = renderSectionHeader?.({ section });
      // The index counts within the section, so its first row gets no separator. In a second
      // section without a key, an item with id 7 gets the key "1: 7".
      const items = section.data.map((item, index) => ({
        key: `${name}: ${keyExtractor(item, index)}`,
        item,
        index,
        section,
      }));
      const rows = heading ? [{ key: name, heading }, ...items] : items;
      known.set(section, rows);
      return rows;
    };
  }, [renderSectionHeader, keyExtractor]);
  const rows = useMemo(() => sections.flatMap(rowsOf), [sections, rowsOf]);
  const renderRow = useCallback(
    ({ item: row }: { item: Row<Item, ItemSection> }) =>
      "heading" in row ? (
        row.heading
      ) : (
        <>
          {Separator && row.index > 0 && <Separator />}
          {renderItem({ item: row.item, index: row.index, section: row.section })}
        </>
      ),
    [renderItem, Separator],
  );
  return (
    <PagedList<Row<Item, ItemSection>>
      {...props}
      data={rows}
      renderItem={renderRow}
      extraData={extraData}
      isSticky={isHeading}
    />
  );
}
