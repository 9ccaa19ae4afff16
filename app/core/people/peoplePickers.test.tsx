/*
 * Drives both pickers in a rendered app and checks when their button can be pressed and what it
 * then hands over. Picker holds the people selector's choice outside of it, while the sectioned
 * list gets only its initial items and keeps track of the choice from there.
 */
import { useState } from "react";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { button } from "~/testing/screen";
import { openCoreApp } from "../testing/openCoreApp";
import { MultiSelectSection } from "./MultiSelectSection";
import { PeopleSelectionMode, PeopleSelector } from "./PeopleSelector";

const [ann, bob, cy] = ["Ann", "Bob", "Cy"].map((displayName) => ({ id: displayName, displayName })) as [
  Person,
  Person,
  Person,
];
type Person = { id: string; displayName: string };

/** Holds the choice, as the screens do, and learns of the saved one a moment after it was opened. */
function Picker({ onSave, saved }: { onSave(ids: string[]): void; saved: Person[] }) {
  const [selected, setSelected] = useState<readonly Person[]>([]);
  const [loading, setLoading] = useState(true);
  // Passed as the search handler, so the test decides when the saved choice arrives. Both states
  // change in one handler, so React renders them together.
  const load = () => {
    setSelected(saved);
    setLoading(false);
  };
  return (
    <PeopleSelector
      title={loading ? "Loading" : "Approvers"}
      people={[ann, bob, cy]}
      selectedPeople={selected}
      onPeopleSelect={setSelected}
      selectionMode={PeopleSelectionMode.MULTI_SELECTION}
      onContinuePress={(people) => onSave(people.map(({ id }) => id))}
      loading={loading}
      searchText=""
      onChangeSearchText={load}
    />
  );
}

test("the last person can be removed; whoever ends with the same people has nothing to save", async () => {
  const save = vi.fn();
  await openCoreApp(<Picker saved={[ann, bob]} onSave={save} />);
  // Nothing is loaded or chosen yet.
  await expect.element(button("Save")).toBeDisabled();
  // Any text would do: typing it runs load, which selects Ann and Bob.
  await page.getByRole("searchbox").fill("answer");
  const press = (person: Person) => page.getByText(person.displayName).click();
  // Only Bob is left, which differs from the saved pair.
  await press(ann);
  await expect.element(button("Save")).toBeEnabled();
  // Ann is back, so the choice equals the saved one again.
  await press(ann);
  await expect.element(button("Save")).toBeDisabled();
  await press(bob);
  await press(ann);
  await button("Save").click();
  // The outer list holds the calls, the next one the arguments, the innermost the ids: one save,
  // with nobody in it.
  expect(save.mock.calls).toEqual([[[]]]);
});

test("cells of several sections are chosen until there is something new to go on with", async () => {
  const save = vi.fn();
  const [first, second] = [ann, bob].map(({ id }) => ({ key: id, text: id })) as [
    { key: string; text: string },
    { key: string; text: string },
  ];
  const sections = [
    { key: "Members", data: [first] },
    { key: "Others", data: [second] },
  ];
  await openCoreApp(
    <MultiSelectSection title="Send funds" sections={sections} initialSelectedItems={[first]} onSaveSelection={save} />,
  );
  // Ann was selected from the start, so this press takes her out.
  await page.getByText("Ann").click();
  await expect.element(button("Continue")).toBeDisabled(); // nobody is left
  await page.getByText("Bob").click();
  await button("Continue").click();
  expect(save.mock.calls).toEqual([[[second]]]);
});
