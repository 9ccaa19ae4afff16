/*
 * Stories for the section lists and the two selectors, all built from the same four people or from
 * generated budgets. PeopleToChoose keeps its own selection in state, while OneOfMany passes none
 * in.
 */
import { range } from "es-toolkit";
import { useState } from "react";
import { InfiniteFlatListSelector } from "../InfiniteFlatListSelector";
import { InfiniteSectionList } from "../InfiniteSectionList";
import { ListItem } from "../ListItem/ListItem";
import { ListSelector } from "../ListSelector";
import type { SelectorItem } from "../SelectorRow";

export default { title: "Vessra/lists/Lists" };

/**
 * The position in the array becomes the key, so the keys run from 0 to 3.
 */
const people = ["Ada Lovelace", "Grace Hopper", "Hedy Lamarr", "Katherine Johnson"].map((text, key) => ({ key, text }));
/**
 * Both sections hold the same array, so each person's key occurs once in either section.
 */
const sections = ["Recent", "Everybody"].map((key) => ({ key, data: people }));

const Person = ({ item }: { item: SelectorItem }) => <ListItem.Normal title={item.text} subtitle="Manager" />;

export const Sections = () => <InfiniteSectionList sections={sections} renderItem={Person} fetchingNextPage />;
export const VessraSections = () => <InfiniteSectionList sections={sections} renderItem={Person} useVessraStyle />;

export function PeopleToChoose() {
  // slice(1, 2) starts the story with Grace Hopper alone chosen.
  const [chosen, setChosen] = useState<SelectorItem[]>(people.slice(1, 2));
  const data = people.map((person) => ({ ...person, showAvatar: true, subtitleText: "Manager" }));
  return <InfiniteFlatListSelector data={data} selectedItems={chosen} onSelectedItemsChange={setChosen} />;
}

/**
 * The end of range is exclusive, so this makes 199 budgets, from 1 to 199.
 */
export const OneOfMany = () => (
  <ListSelector
    items={range(1, 200).map((id) => ({ id, name: `Budget ${id}` }))}
    multiSelect={false}
    renderRow={({ name }, isSelected) => <ListItem.Small title={name} isSelected={isSelected} zero />}
  />
);
