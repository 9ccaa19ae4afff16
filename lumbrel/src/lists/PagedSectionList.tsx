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
  const rows = useMemo(
    () =>
      sections.flatMap((section, place): Row<Item, ItemSection>[] => {
        const name = section.key || String(place);
        const heading = renderSectionHeader?.({ section });
        const items = section.data.map((item, index) => ({
          key: `${name}: ${keyExtractor(item, index)}`,
          item,
          index,
          section,
        }));
        return heading ? [{ key: name, heading }, ...items] : items;
      }),
    [sections, renderSectionHeader, keyExtractor],
  );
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
