/*
 * Exercises `ListSelector` in a browser with three budgets: what each press reports, which rows
 * end up checked, how a new choice from the caller replaces the old one, and which rows a press
 * draws again.
 */
import type { ComponentProps } from "react";
import { Text } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { ListSelector } from "./ListSelector";

/**
 * `id` is optional so that a test can offer an item that can't be chosen.
 */
type Budget = { id?: string; name: string };

const budgets: Budget[] = ["a", "b", "c"].map((id) => ({ id, name: `Budget ${id}` }));
const [a, b, c] = budgets as [Budget, Budget, Budget];

const selector = (props: Partial<ComponentProps<typeof ListSelector<Budget>>>) => (
  <ListSelector items={budgets} renderRow={({ name }) => <Text>{name}</Text>} {...props} />
);
const row = ({ name }: Budget) => page.getByText(name, { exact: true });
/**
 * Finds checked rows of either role, so the same check serves multiple and single choice.
 */
const chosen = () => page.getByRole("checkbox", { checked: true }).or(page.getByRole("radio", { checked: true }));

// In the first case b, a, b reports [b], [b, a], [a]: the second press on b takes it out. With a
// single choice a second press on a keeps it, unless `allowUnselect` is set.
test.each([
  { settings: {}, presses: [b, a, b], told: [[[b]], [[b, a]], [[a]]], names: ["Budget a"] },
  { settings: { multiSelect: false }, presses: [b, a, a], told: [[[b]], [[a]], [[a]]], names: ["Budget a"] },
  {
    settings: { multiSelect: false, allowUnselect: true },
    presses: [b, a, a],
    told: [[[b]], [[a]], [[], "a"]],
    names: [],
  },
])("with $settings each press shows at once and is told", async ({ settings, presses, told, names }) => {
  const change = vi.fn();
  renderThemed(selector({ ...settings, onChange: change }));
  for (const budget of presses) await row(budget).click();
  // Undefined arguments are dropped before comparing. Only the last press of the third case has a
  // second one: the empty choice comes with "a", the id just unselected.
  expect(change.mock.calls.map((call) => call.filter((value) => value !== undefined))).toEqual(told);
  await vi.waitFor(() =>
    expect(
      chosen()
        .elements()
        .map((element) => element.textContent),
    ).toEqual(names),
  );
});

test("the caller's choice is taken over, and what has no id can't be chosen", async () => {
  const change = vi.fn();
  const nameless = { name: "No budget" };
  const items = [...budgets, nameless];
  const { rerender } = renderThemed(selector({ items, selectedItems: [a], onChange: change }));
  await row(b).click();
  rerender(selector({ items, selectedItems: [c], onChange: change }));
  await vi.waitFor(() =>
    expect(
      chosen()
        .elements()
        .map((element) => element.textContent),
    ).toEqual(["Budget c"]),
  );
  await row(nameless).click({ force: true });
  // Only the press on b is told, added to the caller's [a]. Neither the caller's new choice nor
  // the press on the nameless item calls back.
  expect(change.mock.calls).toEqual([[[a, b], undefined]]);
});

test("a press draws its own row again, and no other", async () => {
  const renderRow = vi.fn(({ name }: Budget) => <Text>{name}</Text>);
  renderThemed(selector({ renderRow }));
  await expect.element(row(c)).toBeVisible();
  // Forgets the first drawing, so that only calls after the press are compared.
  renderRow.mockClear();
  await row(b).click();
  await expect.element(chosen()).toHaveTextContent("Budget b");
  expect(renderRow.mock.calls).toEqual([[b, true]]);
});
