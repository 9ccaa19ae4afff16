import dayjs from "dayjs";
import { nameWithin, textWithin } from "~/app/core/formatting";
import type { BudgetEventsFragment, PeriodInterval } from "~/generated/api";
import { formatUsCurrency } from "~/lumbrel/src";

type Node = NonNullable<NonNullable<BudgetEventsFragment["events"]>["edges"][number]["node"]>;
type KeyOf<Kinds> = Kinds extends unknown ? keyof Kinds : never;
/** All fields that one of several kinds has, each of which may be missing. */
type Any<Kinds> = { [Key in KeyOf<Kinds>]?: Kinds extends { [key in Key]: infer Value } ? Value : never };

export type BudgetEvent = Omit<Any<Node>, "updates" | "users"> & {
  updates?: readonly Update[] | null;
  users?: readonly Any<NonNullable<Any<Node>["users"]>[number]>[] | null;
};

/** What an event about several people tells of one of them. */
export type Update = Any<NonNullable<Any<Node>["updates"]>[number]>;

export type EventsBudget = { name: string; periodInterval: PeriodInterval | null | undefined };

type Named = { displayName: string | null } | null | undefined;

export const nameOf = (person: Named) => nameWithin(person?.displayName);

/** Whom an amount is for: a vendor card has one of its own. */
export const receiverOf = ({ forSubscriptionCard, card, allocationUser, user }: Update) =>
  forSubscriptionCard ? nameWithin(card?.name) : nameOf(allocationUser ?? user);

export const dollars = formatUsCurrency;

/** A budget without a target has no amounts. */
const limitText = (cents: number | null | undefined) => (cents ? dollars(cents) : "none");

const dayText = (day: string) => dayjs(day).format("M/D/YYYY");

export const expiryText = (expiresAt: number | null | undefined) =>
  expiresAt ? dayjs.unix(expiresAt).format("M/D/YYYY") : "never";

const sharingTexts: { [option: string]: string } = {
  share_with_all_owners: "Owners",
  share_with_all_members: "Members",
  share_manually: "Some members",
  share_all_owners_but_members_manually: "Owners and some members",
};

export const sharingText = (shareBudgetFunds: string | null | undefined) =>
  sharingTexts[shareBudgetFunds ?? ""] ?? "Off";

/** The settings of which a budget's history tells, with what each has become. */
export const settingTexts: {
  [field: string]: [name: string, value: (event: BudgetEvent, budgetName: string) => string];
} = {
  buffer: ["Buffer", ({ buffer }) => dollars(buffer)],
  expires_at: ["Expiration date", ({ expiresAt }) => expiryText(expiresAt)],
  hard_limit: ["Maximum limit", ({ hardLimit }) => limitText(hardLimit)],
  // What it was called then, not what it is called now.
  name: ["Name", ({ name }, budgetName) => name || budgetName],
  recurring_amount: ["Recurring maximum limit", ({ recurringAmount }) => limitText(recurringAmount)],
  recurring_buffer: ["Recurring buffer", ({ recurringBuffer }) => dollars(recurringBuffer)],
  recurring_goal: ["Recurring limit", ({ recurringGoal }) => limitText(recurringGoal)],
  share_budget_funds: ["Share budget funds", ({ shareBudgetFunds }) => sharingText(shareBudgetFunds)],
  soft_goal: ["Limit", ({ softGoal }) => limitText(softGoal)],
};

type Dated = { periodStartDate?: string | null; periodEndDate?: string | null } | null | undefined;

/** " for 3/1/2024 – 3/31/2024"; nothing for budgets whose days or weeks would only confuse, and where no day is known. */
export function forPeriod(dated: Dated, { periodInterval }: EventsBudget): string {
  const isLong = ["MONTHLY", "QUARTERLY", "YEARLY"].includes(periodInterval ?? "");
  if (!isLong || !dated?.periodStartDate || !dated.periodEndDate) return "";
  return ` for ${dayText(dated.periodStartDate)} – ${dayText(dated.periodEndDate)}`;
}

/** What happens by itself has nobody who did it. */
export const byActor = ({ user }: BudgetEvent) => (nameOf(user) ? ` by ${nameOf(user)}` : "");

export const noteClause = (note: string | null | undefined, comma = ",") =>
  note?.trim() ? ` with the note${comma} “${textWithin(note.trim())}”` : "";
