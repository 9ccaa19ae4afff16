/** What a rule fills one field with: for one budget's purchases, or for all. */
export type AutomationRulesSelection = {
  /** Missing for all budgets. */
  budgetId?: string;
  budgetName: string;
  tagTypeId: string;
  tagTypeName: string;
  tagValueIds: readonly string[];
  /** Their texts, in the same order. */
  tagValues: readonly string[];
};

export type RuleBudget = { id: string; name: string };

type Selections = readonly AutomationRulesSelection[];

export const allBudgets = "All Budgets";

/** What a selection is for, beside its budget. */
export const ofBudget = (selections: Selections, budgetId: string | undefined): AutomationRulesSelection[] =>
  selections.filter((selection) => selection.budgetId === budgetId);

/** The values that were chosen last for a field take the former ones' place. None at all take the field out of the rule. */
export function withSelection(selections: Selections, chosen: AutomationRulesSelection): AutomationRulesSelection[] {
  const others = selections.filter(
    ({ budgetId, tagTypeId }) => budgetId !== chosen.budgetId || tagTypeId !== chosen.tagTypeId,
  );
  return chosen.tagValueIds.length ? [...others, chosen] : others;
}

/** The rule's budgets in their order, each with what it fills in. */
export function rowsOf(selections: Selections) {
  const budgetIds = [...new Set(selections.map(({ budgetId }) => budgetId))];
  return budgetIds.map((budgetId) => {
    const own = ofBudget(selections, budgetId);
    return {
      budgetId,
      budgetName: own[0]!.budgetName,
      selections: own,
      values: own.flatMap(({ tagValues }) => tagValues).join(", "),
    };
  });
}

type Tag = {
  tagType: { id: string; name: string | null; deleted: boolean | null } | null;
  tagValues: readonly { id: string; value: string | null; deleted: boolean | null }[] | null;
};
type Node = { id: string; name: string | null } | null;

/** A stored rule's fields. What is deleted fills in nothing any more, and can't be saved again. */
export const selectionsIn = (budget: Node, tags: readonly Tag[] | null): AutomationRulesSelection[] =>
  (tags ?? []).flatMap(({ tagType, ...tag }) => {
    const tagValues = (tag.tagValues ?? []).filter(({ deleted }) => !deleted);
    return tagType && !tagType.deleted && tagValues.length
      ? {
          budgetId: budget?.id,
          budgetName: budget?.name ?? allBudgets,
          tagTypeId: tagType.id,
          tagTypeName: tagType.name ?? "",
          tagValueIds: tagValues.map(({ id }) => id),
          tagValues: tagValues.map(({ value }) => value ?? ""),
        }
      : [];
  });

/** What the backend is told. */
export const inputOf = (selections: Selections) =>
  selections.map(({ tagTypeId, tagValueIds }) => ({ tagTypeId, tagValueIds: [...tagValueIds] }));
export const inputWithBudgets = (selections: Selections) =>
  selections.map(({ budgetId, ...selection }) => ({
    budgetId: budgetId ?? null,
    ...inputOf([{ budgetId, ...selection }])[0]!,
  }));
