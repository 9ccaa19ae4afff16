/*
 * Shows the people selector in both of its modes over generated people, a sectioned list over
 * cells cut from the same people, and a single named avatar. Picker owns the selection and the
 * search text and does the filtering itself, so the selector receives only the people that match.
 */
import { useState } from "react";
import { CoreApp } from "../../testing/CoreApp";
import { MultiSelectSection } from "../MultiSelectSection";
import { NamedAvatar } from "../NamedAvatar";
import { PeopleSelectionMode, PeopleSelector } from "../PeopleSelector";
import type { PersonModel } from "../person";

export default { title: "Pellion/PeopleSelector" };

const firstNames = ["Ada", "Marcus", "Mina", "Ingrid", "Tomas", "Yuki", "Priya", "Noah"];
const lastNames = ["Quillen", "Feld", "Osei", "Vale", "Reyk", "Arden", "Lund", "Castellan", "Holm"];

/** As many as a large company has. */
const people = Array.from({ length: 5000 }, (_, index): PersonModel => {
  // The lists have 8 and 9 names, which share no factor, so a pair comes round again only after 72
  // people, and the number keeps even those apart. Index 8 gives "Ada Holm 9".
  const firstName = firstNames[index % firstNames.length]!;
  const lastName = lastNames[index % lastNames.length]!;
  const displayName = `${firstName} ${lastName} ${index + 1}`;
  return { id: String(index), displayName, firstName, lastName, avatarUrl: null, email: null };
});

function Picker({ selectionMode }: { selectionMode: PeopleSelectionMode }) {
  const isOne = selectionMode === PeopleSelectionMode.SINGLE_SELECTION;
  // Starts with the second person alone, slice(1, 2), or with the second and third, slice(1, 3).
  const [selected, setSelected] = useState(people.slice(1, isOne ? 2 : 3));
  const [search, setSearch] = useState("");
  // An empty search keeps everybody, since every string includes the empty one. The filter leaves
  // selected alone, so a chosen person may be missing from found.
  const found = people.filter(({ displayName }) => displayName?.toLowerCase().includes(search.toLowerCase()));
  return (
    <CoreApp>
      <PeopleSelector
        people={found}
        selectedPeople={selected}
        onPeopleSelect={setSelected}
        selectionMode={selectionMode}
        searchText={search}
        onChangeSearchText={setSearch}
        onContinuePress={() => {}}
      />
    </CoreApp>
  );
}

export const Several = () => <Picker selectionMode={PeopleSelectionMode.MULTI_SELECTION} />;
export const One = () => <Picker selectionMode={PeopleSelectionMode.SINGLE_SELECTION} />;

/**
 * The cell with id "2" is the third, so the one that shares funds falls into the first section,
 * which takes cells 0 to 4.
 */
const cells = people.slice(0, 30).map(({ id, displayName }) => ({
  key: id,
  text: displayName ?? "",
  subtitleText: "$120.00 left",
  showAvatar: true,
  isSharingFunds: id === "2",
}));

export const PeopleAndCards = () => (
  <CoreApp>
    <MultiSelectSection
      title="Send funds"
      sections={[
        { key: "Members", data: cells.slice(0, 5) },
        { key: "Other people", data: cells.slice(5) },
      ]}
      listDescription
      onSaveSelection={() => {}}
      onCancel={() => {}}
    />
  </CoreApp>
);

export const Named = () => <NamedAvatar user={people[0]!} />;
