/*
 * Supplies stories with made-up data: numbered and lettered items with a renderer for them, and
 * choices for selectors, flat or in sections.
 */
import { View } from "react-native";
import { Text } from "../src/vessra/text/Text";

type SampleItem = { id: string; title: string };

/**
 * The index is the number itself: 1 gives "1st", 3 "3rd", and from 4 on the fallback gives "4th"
 * or "11th". This suits numbers up to 20; the lists here end at 16.
 */
const endings = ["th", "st", "nd", "rd"];
const ordinal = (number: number): SampleItem => ({
  id: String(number),
  title: `${number}${endings[number] ?? "th"} Item`,
});

export const ordinals = Array.from({ length: 11 }, (_, index) => ordinal(index + 1));

/**
 * Letters and numbers serve as ids, so no id occurs twice across the two sections.
 */
export const sections = [
  { key: "Alpha", data: Array.from("abcdef", (letter) => ({ id: letter, title: `${letter}th Item` })) },
  { key: "Numerical", data: Array.from({ length: 16 }, (_, index) => ordinal(index + 1)) },
];

export const renderSampleItem = ({ item }: { item: SampleItem }) => (
  <View style={{ padding: 15 }}>
    <Text.BodyStandard>I am the {item.title}</Text.BodyStandard>
  </View>
);

/** Each design system has its own names for the two texts. */
const choices = (...rows: [key: string, label: string, description: string][]) =>
  rows.map(([key, label, description]) => ({ key, text: label, subtitleText: description, label, description }));

/** The first two show each other's letter: a selection follows the key. */
export const selectorItems = choices(
  ["a", "b", "alpha a"],
  ["b", "a", "alpha b"],
  ["c", "c", "alpha c"],
  ["d", "d", "alpha d"],
  ["e", "e", "alpha e"],
);

/**
 * The second section reuses the first two choices above, the pair with swapped letters.
 */
export const selectorSections = [
  { key: "numerical", data: choices(["1", "1", "number 1"], ["2", "2", "number 2"]) },
  { key: "alpha", data: selectorItems.slice(0, 2) },
];
