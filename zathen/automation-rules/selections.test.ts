/*
 * Checks how a rule's selections are replaced, removed, grouped by budget and read back from
 * stored tags. The first two tests share one three-entry rule, which stays intact because
 * withSelection builds new arrays.
 */
import { expect, test } from "vitest";
import { type AutomationRulesSelection, inputWithBudgets, rowsOf, selectionsIn, withSelection } from "./selections";

const fill = (tagTypeId: string, value: string, budgetId?: string): AutomationRulesSelection => ({
  budgetId,
  budgetName: budgetId ?? "All Budgets",
  tagTypeId,
  tagTypeName: tagTypeId,
  tagValueIds: value ? [value] : [],
  tagValues: value ? [value] : [],
});

const rule = [fill("category", "Meals", "ads"), fill("category", "Travel"), fill("project", "Film", "ads")];

test("a choice holds for its field and budget alone", () => {
  const changed = withSelection(rule, fill("category", "Software", "ads"));
  // Meals leaves the front and Software is appended at the end, so the entry without a budget now
  // comes first and Film stands before Software.
  expect(rowsOf(changed).map(({ budgetName, values }) => [budgetName, values])).toEqual([
    ["All Budgets", "Travel"],
    ["ads", "Film, Software"],
  ]);
  expect(inputWithBudgets(changed)[0]).toEqual({ budgetId: null, tagTypeId: "category", tagValueIds: ["Travel"] });
});

test("an empty choice takes the field out of the rule", () => {
  // The choice names no budget, so only Travel goes; Meals under "ads" has the same field but
  // stays.
  expect(withSelection(rule, fill("category", ""))).toEqual([rule[0], rule[2]]);
});

test("what was deleted is no part of a rule any more, so that the rest can still be changed", () => {
  const tag = (id: string, deleted: boolean, ...values: boolean[]) => ({
    tagType: { id, name: id, deleted },
    tagValues: values.map((deleted, index) => ({ id: `${index}`, value: `${index}`, deleted })),
  });
  // The field "project" drops out although its value is live, and "labels" because none of its
  // values is.
  const tags = [tag("category", false, true, false), tag("project", true, false), tag("labels", false, true)];
  const kept = selectionsIn(null, tags).map(({ tagTypeId, tagValueIds }) => [tagTypeId, tagValueIds]);
  expect(kept).toEqual([["category", ["1"]]]);
});
