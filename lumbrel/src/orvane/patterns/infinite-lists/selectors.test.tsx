/*
 * Presses the same three names in a flat and in a sectioned selector and checks what each reports
 * and shows as chosen. A small owner component keeps the selection, as a real caller must.
 */
import { useState } from "react";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { InfiniteFlatListSelector } from "./InfiniteFlatListSelector";
import { InfiniteSectionListSelector } from "./InfiniteSectionListSelector";
import type { SelectorItem } from "./SelectorRow";

const people = ["Ada", "Grace", "Hedy"].map((label) => ({ key: label, label }));

type Selection = { selectedItems: SelectorItem[]; onSelectedItemsChange(items: SelectorItem[]): void };

/**
 * Neither passes `isMultiSelect`, so it is the defaults that are tested: several choices for the
 * flat list, one for the sectioned.
 */
const selectors = {
  flat: (props: Selection) => <InfiniteFlatListSelector {...props} data={people} />,
  sectioned: (props: Selection) => (
    <InfiniteSectionListSelector {...props} sections={[{ key: "People", data: people }]} />
  ),
};

function Owner({ kind, told }: { kind: keyof typeof selectors; told(names: unknown[]): void }) {
  const [selected, setSelected] = useState<SelectorItem[]>([]);
  const change = (items: SelectorItem[]) => {
    told(items.map(({ key }) => key));
    setSelected(items);
  };
  return selectors[kind]({ selectedItems: selected, onSelectedItemsChange: change });
}

// The third press is on Hedy again. The flat list takes her out and leaves Ada; the sectioned one
// swaps Ada for her.
test.each([
  { kind: "flat", expected: [["Hedy"], ["Hedy", "Ada"], ["Ada"]] },
  { kind: "sectioned", expected: [["Hedy"], ["Ada"], ["Hedy"]] },
] as const)("what a $kind list has chosen, unless it is told otherwise", async ({ kind, expected }) => {
  const told = vi.fn();
  renderThemed(<Owner kind={kind} told={told} />);
  for (const name of ["Hedy", "Ada", "Hedy"]) await page.getByText(name).click();
  // Each call has one argument, the list of keys, so every expected list is wrapped once more.
  expect(told.mock.calls).toEqual(expected.map((names) => [names]));
  const chosen = page.getByRole(kind === "flat" ? "checkbox" : "radio", { checked: true });
  await expect.poll(() => chosen.elements().map((element) => element.textContent)).toEqual(expected[2]);
});
