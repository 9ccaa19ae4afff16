/*
 * Supplies list stories with selection state and sample rows. The state comes in two shapes: a
 * component that hands an array of items and its setter to a render function, and a hook that
 * keeps ids and flips one at a time. The sample rows are built once, when the module loads, and
 * the same item objects serve the flat list, the first section and the list that begins with rows
 * without an id.
 */
import { range, xor } from "es-toolkit";
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Text } from "../src/vessra/text/Text";
import type { selectorItems } from "./sampleItems";

type SelectorItem = (typeof selectorItems)[number];

type SelectingProps<Item> = {
  children(selection: { selectedItems: Item[]; onSelectedItemsChange(items: Item[]): void }): ReactNode;
};

/** Holds the selection of a list that leaves this to its caller. */
export function Selecting<Item = SelectorItem>({ children }: SelectingProps<Item>) {
  const [selectedItems, onSelectedItemsChange] = useState<Item[]>([]);
  return children({ selectedItems, onSelectedItemsChange });
}

/** The ids of the rows that were pressed an odd number of times. */
export function useToggledIds() {
  const [ids, setIds] = useState<string[]>([]);
  // `xor` keeps what is in just one of the two arrays: from ["a"], toggling "b" gives ["a", "b"],
  // and toggling "a" gives [].
  return { isToggled: (id: string) => ids.includes(id), toggle: (id: string) => setIds(xor(ids, [id])) };
}

export type NumberedItem = { id?: number; title: string };

/**
 * `range` leaves out its end, hence the `+ 1`: `numbered(9, 16)` yields eight items with the ids 9
 * to 16.
 */
const numbered = (first: number, last: number): NumberedItem[] =>
  range(first, last + 1).map((id) => ({ id, title: `Item # ${id}` }));

export const numberedItems = numbered(1, 8);

export const numberedSections = [
  { key: "Section 1", data: numberedItems },
  { key: "Section 2", data: numbered(9, 16) },
];

/** What has no id can't be selected. */
export const itemsWithoutIds: NumberedItem[] = [
  { title: "this does not have id" },
  { title: "neither does this" },
  ...numberedItems,
];

/**
 * `String` makes a missing id visible as the word "undefined", where JSX would draw nothing.
 */
export const renderNumberedItem = ({ id, title }: NumberedItem, isSelected: boolean) => (
  <View style={styles.row}>
    <Text.BodyStandard style={styles.title}>{title}</Text.BodyStandard>
    <Text.BodyStandard>
      {String(id)} {isSelected ? "selected" : "not selected"}
    </Text.BodyStandard>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: "row", justifyContent: "space-between", gap: 8, padding: 24 },
  title: { flexShrink: 1 },
});
