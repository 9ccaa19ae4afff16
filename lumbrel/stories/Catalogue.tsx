import { upperFirst } from "es-toolkit";
import { type ReactNode, useCallback, useState } from "react";
import { StyleSheet, View } from "react-native";
import { PagedSectionList, type Section } from "../src/lists/PagedSectionList";
import { SearchBar } from "../src/orvane/patterns/input-fields/search-bar/SearchBar";
import { ListSectionHeader } from "../src/orvane/patterns/list-section-header/ListSectionHeader";
import { useOrvaneTheme } from "../src/orvane/theme/orvaneTheme";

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
  const { colors } = useOrvaneTheme();
  const ground = { backgroundColor: colors.surfaceBasePaper };
  const [searchText, setSearchText] = useState("");
  const isFound = (item: Item) => !nameOf || nameOf(item).toLowerCase().includes(searchText.toLowerCase());
  const sections = Object.entries(groups)
    .map(([key, items]) => ({ key, data: items.filter(isFound) }))
    .filter(({ data }) => data.length > 0);

  const renderSectionHeader = useCallback(
    ({ section: { key = "" } }: { section: Section<Item> }) => (
      <ListSectionHeader label={upperFirst(key.toLowerCase())} fullWidthDivider style={ground} />
    ),
    [colors],
  );
  return (
    <View style={[styles.page, ground]}>
      {nameOf && <SearchBar searchText={searchText} onChangeSearchText={setSearchText} />}
      <PagedSectionList<Item>
        sections={sections}
        keyExtractor={keyOfItem}
        renderSectionHeader={renderSectionHeader}
        renderItem={useCallback(({ item }: { item: Item }) => renderItem(item), [renderItem])}
        loadingIndicator={<View />}
      />
    </View>
  );
}

const keyOfItem = (_: unknown, index: number) => `item-${index}`;

const styles = StyleSheet.create({ page: { flex: 1 } });
