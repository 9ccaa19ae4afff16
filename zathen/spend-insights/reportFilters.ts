import { compact, union } from "es-toolkit";
import type {
  BudgetFilterNode,
  InsightsCardOption,
  InsightsCustomCategoryItem,
  InsightsCustomCategoryOption,
  InsightsMerchantOption,
  InsightsUserOption,
} from "~/app/core/filters";
import { TopSpendReportAggregateType } from "~/app/core/schemaEnums";
import type { CarouselCard, CarouselCardRow } from "./topLists/cards";

/** What the page is filtered by, as it is kept for each company. */
export type InsightsFilterSet = {
  budgetFilters: readonly BudgetFilterNode[];
  cardFilters: readonly InsightsCardOption[];
  userFilters: readonly InsightsUserOption[];
  merchantFilters: readonly InsightsMerchantOption[];
  customCategory: InsightsCustomCategoryOption | null;
  /** What was chosen for the category. */
  customCategoryItems: readonly InsightsCustomCategoryItem[];
};

export const noFilters: InsightsFilterSet = {
  budgetFilters: [],
  cardFilters: [],
  userFilters: [],
  merchantFilters: [],
  customCategory: null,
  customCategoryItems: [],
};

export type FilterChip = {
  id: string;
  value: string;
  /** The filters without it. */
  rest: InsightsFilterSet;
};

type ListKey = Exclude<keyof InsightsFilterSet, "customCategory">;

const texts: { [key in ListKey]: (entry: never) => string | null } = {
  budgetFilters: ({ name }: BudgetFilterNode) => name,
  cardFilters: ({ lastFour, name }: InsightsCardOption) => `${lastFour} – ${name}`,
  userFilters: ({ displayName }: InsightsUserOption) => displayName,
  merchantFilters: ({ name }: InsightsMerchantOption) => name,
  customCategoryItems: ({ value }: InsightsCustomCategoryItem) => value,
};

function chipsOf(filters: InsightsFilterSet, key: ListKey): FilterChip[] {
  const entries: readonly { id: string }[] = filters[key];
  return entries.map((entry) => ({
    id: entry.id,
    value: texts[key](entry as never) ?? "",
    rest: { ...filters, [key]: entries.filter((other) => other !== entry) },
  }));
}

/** What of one kind is filtered by, in words. */
export const textOf = (filters: InsightsFilterSet, key: ListKey): string =>
  chipsOf(filters, key)
    .map(({ value }) => value)
    .join(", ");

/** What the page is filtered by, in words. A category takes its items along. */
export function getFilterChips(filters: InsightsFilterSet): FilterChip[] {
  const { customCategory: category } = filters;
  return [
    ...chipsOf(filters, "budgetFilters"),
    ...chipsOf(filters, "cardFilters"),
    ...chipsOf(filters, "userFilters"),
    ...chipsOf(filters, "merchantFilters"),
    ...compact([
      category && {
        id: category.id,
        value: category.name,
        rest: { ...filters, customCategory: null, customCategoryItems: [] },
      },
    ]),
    ...chipsOf(filters, "customCategoryItems"),
  ];
}

/** Which purchases a report counts. What is left out restricts nothing. */
export type ReportFilters = {
  budgetIds?: string[];
  cardIds?: string[];
  merchants?: string[];
  tagTypeIds?: string[];
  tagValueIds?: string[];
  userIds?: string[];
};

const idsOf = (entries: readonly { id: string }[]) => (entries.length ? entries.map(({ id }) => id) : undefined);

/** Whoever may not see all purchases reads of their own alone, whatever is filtered by. */
export const reportFilters = (filters: InsightsFilterSet, ownId?: string): ReportFilters => ({
  budgetIds: idsOf(filters.budgetFilters),
  cardIds: idsOf(filters.cardFilters),
  merchants: idsOf(filters.merchantFilters),
  tagTypeIds: idsOf(compact([filters.customCategory])),
  tagValueIds: idsOf(filters.customCategoryItems),
  userIds: ownId ? [ownId] : idsOf(filters.userFilters),
});

/**
 * What the row of a top list counts: what the page does, and of that the row's own. A value of a field joins those of
 * other fields, and takes the place of the page's values of the same field.
 */
export function narrowedTo(page: ReportFilters, card: CarouselCard, { reportId, aggregateName }: CarouselCardRow) {
  const id = reportId ?? "";
  switch (card.aggregateType) {
    case TopSpendReportAggregateType.BUDGET:
      return { ...page, budgetIds: [id] };
    case TopSpendReportAggregateType.MERCHANT:
      return { ...page, merchants: [aggregateName] };
    case TopSpendReportAggregateType.USER:
      return { ...page, userIds: [id] };
    default: {
      const isSameField = page.tagTypeIds?.includes(card.id);
      const others = isSameField ? [] : (page.tagValueIds ?? []);
      return { ...page, tagTypeIds: union(page.tagTypeIds ?? [], [card.id]), tagValueIds: [...others, id] };
    }
  }
}
