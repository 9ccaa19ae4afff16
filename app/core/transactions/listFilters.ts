import dayjs from "dayjs";
import { omit } from "es-toolkit";
import type { TransactionFilters } from "~/generated/api";
import { centsToDecimal } from "~/lumbrel/src/money/cents";
import type {
  BudgetFilterNode,
  InsightsCardOption,
  InsightsMerchantOption,
  InsightsUserOption,
} from "../filters/filterOptions";

/** What was chosen to filter by, for its names: the filters themselves hold ids alone. */
export type FilterChoices = {
  budgets: readonly BudgetFilterNode[];
  groups: readonly BudgetFilterNode[];
  names: readonly InsightsUserOption[];
  cards: readonly InsightsCardOption[];
  merchants: readonly InsightsMerchantOption[];
};

/** Names one of the filters that a list is opened with. */
export type FilterChip = { title: string; value: string; id?: string };

type ShownChip = FilterChip & {
  /** The filters without this one. */
  rest: TransactionFilters;
};

type Key = keyof TransactionFilters;

/** The words for the statuses that can be filtered by, in the order in which they are offered. */
export const statusLabels = {
  reviewStatuses: {
    AWAITING_BUDGET_OWNER_APPROVAL: "Needs approval",
    NEEDS_MY_APPROVAL: "Needs your approval",
    UPCOMING_APPROVAL: "Upcoming approval",
    PENDING_APPROVAL: "Pending approval",
    AWAITING_ADMIN_APPROVAL: "Admin approval",
    APPROVED: "Approved",
    DENIED: "Denied",
  },
  receiptStatuses: { ATTACHED: "Attached", MISSING: "Lost/Missing", NOT_ATTACHED: "Not attached" },
  syncStatus: { SYNCED: "Synced", ERROR: "Sync error", NOT_SYNCED: "Not synced", PENDING: "Sync pending" },
} satisfies { [key in Key]?: { [status: string]: string } };

export type StatusKey = keyof typeof statusLabels;

/** A status that has no words here filters all the same. */
export const labelsOf = (key: StatusKey, statuses: readonly string[] | null | undefined): string[] =>
  (statuses ?? []).flatMap((status) => (statusLabels[key] as { [status: string]: string })[status] ?? []);

const dollars = (cents: number) => `$${centsToDecimal(cents)}`;

/** The bounds of the amount, of which 0 is none. */
export function amountRange({ amountMin, amountMax }: TransactionFilters): FilterChip | undefined {
  if (amountMin && amountMax) return { title: "Amount range", value: `${dollars(amountMin)} - ${dollars(amountMax)}` };
  if (amountMin) return { title: "Min", value: dollars(amountMin) };
  return amountMax ? { title: "Max", value: dollars(amountMax) } : undefined;
}

/** The first and the last day, or one day when they are the same. */
export const datesOf = ({ dateStart, dateEnd }: TransactionFilters): string[] =>
  dateStart && dateEnd
    ? [...new Set([dateStart, dateEnd].map((seconds) => dayjs.unix(seconds).format("MM/DD/YYYY")))]
    : [];

export const cardText = ({ lastFour, name }: InsightsCardOption) => `${lastFour}-${name}`;

const nameOf = ({ name }: { name: string | null }) => name ?? "";

const chosen = [
  { title: "Budget", key: "budgetId", choices: "budgets", textOf: nameOf },
  { title: "Group", key: "budgetGroupIds", choices: "groups", textOf: nameOf },
  { title: "Name", key: "userId", choices: "names", textOf: ({ displayName }: InsightsUserOption) => displayName },
  { title: "Card", key: "cardId", choices: "cards", textOf: cardText },
  { title: "Merchant", key: "cleanedMerchantName", choices: "merchants", textOf: nameOf },
] as const satisfies { title: string; key: Key; choices: keyof FilterChoices; textOf(entry: never): string }[];

const yesOrNo = (value: boolean | null | undefined) => value != null && (value ? "Yes" : "No");

/** The filters with fewer entries in one of their lists. A list that would be empty goes as a whole. */
function withoutEntry(filters: TransactionFilters, key: Key, entry: string): TransactionFilters {
  const left = (filters[key] as string[]).filter((other) => other !== entry);
  return left.length ? { ...filters, [key]: left } : omit(filters, [key]);
}

/** What a list is filtered by, in words. What the user can't choose, such as the people whom they assist, has none. */
export function chipsOf(filters: TransactionFilters, choices: FilterChoices): ShownChip[] {
  const chip = (title: string, value: string | false, ...keys: Key[]): ShownChip[] =>
    value ? [{ title, value, id: title, rest: omit(filters, keys) }] : [];
  const statusChips = (title: string, key: StatusKey) =>
    (filters[key] ?? []).flatMap((status): ShownChip[] =>
      labelsOf(key, [status]).map((value) => ({ title, value, id: status, rest: withoutEntry(filters, key, status) })),
    );

  const amount = amountRange(filters);
  const syncChips = statusChips("Sync status", "syncStatus");
  const isAnySync = syncChips.length === Object.keys(statusLabels.syncStatus).length;
  const type =
    (filters.types?.includes("AUTHORIZATION") && "Pending") || (filters.types?.includes("CLEAR") && "Cleared");
  return [
    ...(amount ? chip(amount.title, amount.value, "amountMin", "amountMax") : []),
    ...chip("Date range", datesOf(filters).join("-"), "dateStart", "dateEnd"),
    ...chip("Teams", !!filters.managedUsers && "My team", "managedUsers"),
    ...chip("Completed", yesOrNo(filters.hasAllRequiredFieldsCompleted), "hasAllRequiredFieldsCompleted"),
    ...chip("Reviewed", yesOrNo(filters.isReviewed), "isReviewed"),
    ...chip("Locked", yesOrNo(filters.isLocked), "isLocked"),
    ...chip("Type", type ?? false, "types"),
    ...chosen.flatMap(({ title, key, choices: kind, textOf }) =>
      (filters[key] ?? []).map((id): ShownChip => {
        const entry = choices[kind].find((choice) => choice.id === id);
        return { title, value: entry ? textOf(entry as never) : "", id, rest: withoutEntry(filters, key, id) };
      }),
    ),
    ...statusChips("Approval status", "reviewStatuses"),
    ...statusChips("Receipt status", "receiptStatuses"),
    ...(isAnySync ? chip("Sync status", "Any", "syncStatus") : syncChips),
  ];
}

/** The names that a list is opened with. */
export function choicesOf(chips: readonly FilterChip[] = []): FilterChoices {
  const named = (title: string) =>
    chips.flatMap(({ title: kind, id, value }) => (kind === title && id ? { id, name: value } : []));
  const budget = { isBudgetGroup: null, lineage: null };
  return {
    budgets: named("Budget").map((entry) => ({ ...entry, ...budget })),
    groups: named("Group").map((entry) => ({ ...entry, ...budget })),
    names: named("Name").map(({ id, name }) => ({ id, displayName: name })),
    cards: [],
    merchants: named("Merchant"),
  };
}
