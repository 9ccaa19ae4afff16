import { groupBy } from "es-toolkit";

interface GroupedBudget {
  lineage?: readonly { name: string | null }[] | null;
}

/** The names of the groups around a budget, the outermost first. */
export const groupPath = ({ lineage }: GroupedBudget) => (lineage ?? []).map(({ name }) => name ?? "").join(" / ");

/** Budgets by their group, whose name is the section's key; those outside any group have an empty one. */
export const formatBudgetSelectorSections = <Budget extends GroupedBudget>(budgets: readonly Budget[]) =>
  Object.entries(groupBy(budgets, groupPath)).map(([key, data]) => ({ key, data }));
