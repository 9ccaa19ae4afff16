import dayjs from "dayjs";
import { isEqual, omit, omitBy } from "es-toolkit";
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

type Key = keyof TransactionFilters;

const isOff = (value: unknown) => value == null || (Array.isArray(value) && value.length === 0);

/** The filters with these changes. What restricts nothing isn't there, so that equal filters are equal records. */
export const changed = (filters: TransactionFilters, changes: TransactionFilters): TransactionFilters =>
  omitBy({ ...filters, ...changes }, isOff);

type Option = { text: string; value: boolean | ("AUTHORIZATION" | "CLEAR")[]; onChip: string };

/** Filters of which one option holds, or none. */
export const singleFilters = {
  managedUsers: { chip: "Teams", options: [{ text: "My team", value: true, onChip: "My team" }] },
  hasAllRequiredFieldsCompleted: {
    chip: "Completed",
    options: [
      { text: "Completed", value: true, onChip: "Yes" },
      { text: "Incomplete", value: false, onChip: "No" },
    ],
  },
  isReviewed: {
    chip: "Reviewed",
    options: [
      { text: "Reviewed", value: true, onChip: "Yes" },
      { text: "Unreviewed", value: false, onChip: "No" },
    ],
  },
  isLocked: {
    chip: "Locked",
    options: [
      { text: "Locked", value: true, onChip: "Yes" },
      { text: "Unlocked", value: false, onChip: "No" },
    ],
  },
  types: {
    chip: "Type",
    options: [
      { text: "Pending", value: ["AUTHORIZATION"], onChip: "Pending" },
      { text: "Cleared", value: ["CLEAR"], onChip: "Cleared" },
    ],
  },
} satisfies { [key in Key]?: { chip: string; options: Option[] } };

export type SingleKey = keyof typeof singleFilters;

export const singleKeys = Object.keys(singleFilters) as SingleKey[];

export const optionsOf = (key: SingleKey): readonly Option[] => singleFilters[key].options;

export const optionIn = (filters: TransactionFilters, key: SingleKey): Option | undefined =>
  optionsOf(key).find(({ value }) => isEqual(value, filters[key]));

/** The words for the statuses that can be filtered by. One without words here filters all the same. */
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

type Status = { status: string; label: string };

export const statusesIn = (filters: TransactionFilters, key: StatusKey): Status[] => {
  const labels: { [status: string]: string } = statusLabels[key];
  return (filters[key] ?? []).flatMap((status) => (labels[status] ? { status, label: labels[status] } : []));
};

export const cardText = ({ lastFour, name }: InsightsCardOption) => `${lastFour}-${name}`;

const nameOf = ({ name }: { name: string | null }) => name ?? "";

/** Filters by records of which any number is chosen. */
const recordFilters = {
  budgets: { title: "Budget", key: "budgetId", textOf: nameOf },
  groups: { title: "Group", key: "budgetGroupIds", textOf: nameOf },
  names: { title: "Name", key: "userId", textOf: ({ displayName }) => displayName },
  cards: { title: "Card", key: "cardId", textOf: cardText },
  merchants: { title: "Merchant", key: "cleanedMerchantName", textOf: nameOf },
} as const satisfies {
  [kind in keyof FilterChoices]: { title: string; key: Key; textOf(record: FilterChoices[kind][number]): string };
};

export type RecordKind = keyof typeof recordFilters;

const recordKinds = Object.keys(recordFilters) as RecordKind[];

/** The records of one kind that are filtered by. A list may be opened with the id of one whose name nobody has told. */
export function recordsIn(filters: TransactionFilters, choices: FilterChoices, kind: RecordKind) {
  const { key, textOf } = recordFilters[kind];
  return (filters[key] ?? []).map((id) => {
    const record = choices[kind].find((choice) => choice.id === id);
    return { id, text: record ? textOf(record as never) : "" };
  });
}

export const changedRecords = (filters: TransactionFilters, kind: RecordKind, records: readonly { id: string }[]) =>
  changed(filters, { [recordFilters[kind].key]: records.map(({ id }) => id) });

const dollars = (cents: number) => `$${centsToDecimal(cents)}`;

/** The bounds of the amount, of which 0 is none. */
export function amountRange({ amountMin, amountMax }: TransactionFilters): FilterChip | undefined {
  if (amountMin && amountMax) return { title: "Amount range", value: `${dollars(amountMin)} - ${dollars(amountMax)}` };
  if (amountMin) return { title: "Min", value: dollars(amountMin) };
  return amountMax ? { title: "Max", value: dollars(amountMax) } : undefined;
}

/** The first and the last day, or one day when they are the same. */
export const daysOf = ({ dateStart, dateEnd }: TransactionFilters): string[] =>
  dateStart && dateEnd
    ? [...new Set([dateStart, dateEnd].map((seconds) => dayjs.unix(seconds).format("MM/DD/YYYY")))]
    : [];

/** What people can filter by. Whatever else a list is restricted to, such as the people whom one assists, is its own. */
export const formKeys: Key[] = [
  "amountMin",
  "amountMax",
  "dateStart",
  "dateEnd",
  ...singleKeys,
  ...(Object.keys(statusLabels) as StatusKey[]),
  ...recordKinds.map((kind) => recordFilters[kind].key),
];

type ShownChip = FilterChip & {
  /** The filters without this one. */
  rest: TransactionFilters;
};

const withoutEntry = (filters: TransactionFilters, key: Key, entry: string) =>
  changed(filters, { [key]: (filters[key] as string[]).filter((other) => other !== entry) });

/** What a list is filtered by, in words. */
export function chipsOf(filters: TransactionFilters, choices: FilterChoices): ShownChip[] {
  const chip = (title: string, value: string | undefined, ...keys: Key[]): ShownChip[] =>
    value ? [{ title, value, rest: omit(filters, keys) }] : [];
  const statusChips = (title: string, key: StatusKey) =>
    statusesIn(filters, key).map(
      ({ status, label }): ShownChip => ({
        title,
        value: label,
        id: status,
        rest: withoutEntry(filters, key, status),
      }),
    );
  const amount = amountRange(filters);
  const syncChips = statusChips("Sync status", "syncStatus");
  const isAnySync = syncChips.length === Object.keys(statusLabels.syncStatus).length;
  return [
    ...chip(amount?.title ?? "", amount?.value, "amountMin", "amountMax"),
    ...chip("Date range", daysOf(filters).join("-"), "dateStart", "dateEnd"),
    ...singleKeys.flatMap((key) => chip(singleFilters[key].chip, optionIn(filters, key)?.onChip, key)),
    ...recordKinds.flatMap((kind) => {
      const { title, key } = recordFilters[kind];
      return recordsIn(filters, choices, kind).map(
        ({ id, text }): ShownChip => ({ title, value: text, id, rest: withoutEntry(filters, key, id) }),
      );
    }),
    ...statusChips("Approval status", "reviewStatuses"),
    ...statusChips("Receipt status", "receiptStatuses"),
    ...(isAnySync ? chip("Sync status", "Any", "syncStatus") : syncChips),
  ];
}

/** The names that a list is opened with. */
export function choicesOf(chips: readonly FilterChip[] = []): FilterChoices {
  const named = ({ title }: { title: string }) =>
    chips.flatMap((chip) => (chip.title === title && chip.id ? { id: chip.id, name: chip.value } : []));
  const asBudget = (named: { id: string; name: string }) => ({ ...named, isBudgetGroup: null, lineage: null });
  return {
    budgets: named(recordFilters.budgets).map(asBudget),
    groups: named(recordFilters.groups).map(asBudget),
    names: named(recordFilters.names).map(({ id, name }) => ({ id, displayName: name })),
    cards: [],
    merchants: named(recordFilters.merchants),
  };
}
