/*
 * Checks how the page's filters turn into chips, into the variables of a report, and into the
 * narrower variables of one row's sheet. One filter set with a budget, a card, and a category with
 * an item serves the first and the last test, so a change to it alters the expectations of both.
 */
import { expect, test } from "vitest";
import { TagTypeKind, TopSpendReportAggregateType } from "~/app/core/schemaEnums";
import { getFilterChips, type InsightsFilterSet, narrowedTo, noFilters, reportFilters } from "./reportFilters";
import { cardOfField } from "./topLists/cards";

const project = {
  id: "project",
  name: "Project",
  deleted: false,
  multiSelect: false,
  kind: TagTypeKind.CUSTOM_SELECTOR,
};
const filters: InsightsFilterSet = {
  ...noFilters,
  budgetFilters: [{ id: "b", name: "Travel", isBudgetGroup: false, lineage: [] }],
  cardFilters: [{ id: "c", cardType: "VIRTUAL", deleted: false, lastFour: "1234", name: "Trips" }],
  customCategory: project,
  customCategoryItems: [{ id: "film", value: "Film" }],
};

test("each chip takes away its own filter, and a category takes its items along", () => {
  const chips = getFilterChips(filters);
  expect(chips.map(({ value }) => value)).toEqual(["Travel", "1234 – Trips", "Project", "Film"]);
  const left = chips.map(({ rest }) => getFilterChips(rest).map(({ value }) => value));
  // Each line is what remains after the chip at the same position is taken away. The third is the
  // special one: without "Project" its item "Film" goes as well, whereas the fourth shows that
  // taking "Film" away leaves "Project" standing.
  expect(left).toEqual([
    ["1234 – Trips", "Project", "Film"],
    ["Travel", "Project", "Film"],
    ["Travel", "1234 – Trips"],
    ["Travel", "1234 – Trips", "Project"],
  ]);
});

test("whoever may not see all purchases reads of their own, also with a stored filter by others", () => {
  const byOthers = { ...noFilters, userFilters: [{ id: "other", displayName: "Mina" }] };
  expect(reportFilters(byOthers, "me").userIds).toEqual(["me"]);
  expect(reportFilters(byOthers).userIds).toEqual(["other"]);
});

const row = { reportId: "row", aggregateName: "Row", total: 1 };

test("a row's sheet counts what the row does: the page's filters hold, and its own lies over them", () => {
  const page = reportFilters(filters);
  const budgets = { id: "BUDGET", title: "Top budgets", aggregateType: TopSpendReportAggregateType.BUDGET };
  expect(narrowedTo(page, budgets, row)).toEqual({ ...page, budgetIds: ["row"] });
  const byField = (id: string) => narrowedTo(page, cardOfField({ id, name: "" }), row);
  // The page is filtered by the field "project", so a row of another field adds its id and value
  // to those there.
  expect(byField("category")).toMatchObject({ tagTypeIds: ["project", "category"], tagValueIds: ["film", "row"] });
  // For the same field the row's value replaces "film", and the field's id isn't listed twice.
  expect(byField("project")).toMatchObject({ tagTypeIds: ["project"], tagValueIds: ["row"] });
});
