import { upperFirst } from "es-toolkit";
import { type ReactNode, useCallback, useState } from "react";
import { InfiniteSectionList, SectionHeading } from "../src/orvane/patterns/infinite-lists/InfiniteSectionList";
import { SearchBar } from "../src/orvane/patterns/input-fields/search-bar/SearchBar";
import { Page } from "./Page";

type CatalogueProps<Item> = {
  /** The items by the name of their group, which becomes its heading. */
  groups: { readonly [group: string]: readonly Item[] };
  /** Must keep its identity between renders. */
  renderItem(item: Item): ReactNode;
  /** What the search looks through; without it there is none. */
  nameOf?(item: Item): string;
};

/** Everything of one kind that a design system has, in groups. */
export function Catalogue<Item>({ groups, renderItem, nameOf }: CatalogueProps<Item>) {
  const [searchText, setSearchText] = useState("");
  const isFound = (item: Item) => !nameOf || nameOf(item).toLowerCase().includes(searchText.toLowerCase());
  const sections = Object.entries(groups)
    .map(([key, items]) => ({ key, data: items.filter(isFound) }))
    .filter(({ data }) => data.length > 0);
  return (
    <Page ground="surfaceBasePaper">
      {nameOf && <SearchBar searchText={searchText} onChangeSearchText={setSearchText} />}
      <InfiniteSectionList<Item>
        sections={sections}
        keyExtractor={keyOfItem}
        renderSectionHeader={heading}
        renderItem={useCallback(({ item }: { item: Item }) => renderItem(item), [renderItem])}
      />
    </Page>
  );
}

const heading = ({ section: { key = "" } }: { section: { key?: string } }) => (
  <SectionHeading label={upperFirst(key.toLowerCase())} fullWidthDivider ground="surfaceBasePaper" />
);

const keyOfItem = (_: unknown, index: number) => `item-${index}`;
