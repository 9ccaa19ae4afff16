import { groupBy, sortBy } from "es-toolkit";

export interface GroupedBudget {
  lineage?: readonly { name: string | null }[] | null;
}

/** The names of the groups around a budget, the outermost first. */
export const groupPath = ({ lineage }: GroupedBudget) => (lineage ?? []).map(({ name }) => name ?? "").join(" / ");

/**
 * Budgets by their group, whose name is the section's key. Those outside any group have an empty one, and come first: below
 * a group without a heading of their own, they would seem to belong to it.
 */
export const formatBudgetSelectorSections = <Budget extends GroupedBudget>(budgets: readonly Budget[]) =>
  sortBy(
    Object.entries(groupBy(budgets, groupPath)).map(([key, data]) => ({ key, data })),
    [({ key }) => key !== ""],
  );
