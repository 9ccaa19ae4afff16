/*
 * Holds what is typed for a budget that doesn't exist yet, judges whether it can be created, and
 * turns it into the input that creates it. canCreate asks fitsIntoGroup once a group is chosen,
 * and createInput asks monthOf for the month of the first reset. Both work on the same draft and
 * the same terms of the group. createInput checks nothing itself, so it counts on canCreate having
 * agreed before.
 */
import dayjs from "dayjs";
import { largestAmount } from "~/app/core/formatting";
import type {
  BudgetShareFundsOptions,
  BudgetTransferFundsOptions,
  CreateBudgetInput,
  PeriodInterval,
  RoleType,
} from "~/generated/api";
import { isDailyOrWeekly, nextResetMonth, resetsByCalendar } from "./intervals";
import type { ParentChoice, ParentGroup } from "./parentGroup";

export type BudgetPerson = { id: string; displayName: string | null; role?: RoleType };

/** What somebody has filled in for a new budget. Amounts are cents. */
export type NewBudget = {
  name: string;
  limit: number;
  /**
   * Comes on top of limit: both the group's room and the largest amount are compared with the sum
   * of the two.
   */
  buffer: number;
  interval: PeriodInterval;
  /** The chosen month of the next reset, 0 for January. */
  month?: number;
  /**
   * 0 means that it doesn't expire, and is sent as null.
   */
  expiresAt: number;
  shareFunds: BudgetShareFundsOptions;
  transferFunds: BudgetTransferFundsOptions;
  autoAddUsers: boolean;
  parent: ParentChoice;
  owners: readonly BudgetPerson[];
  members: readonly BudgetPerson[];
};

/**
 * Can't be created as it stands: the name is empty and the limit is 0.
 */
export const emptyBudget: NewBudget = {
  name: "",
  limit: 0,
  buffer: 0,
  interval: "MONTHLY",
  expiresAt: 0,
  shareFunds: "DO_NOT_SHARE",
  transferFunds: "DO_NOT_TRANSFER",
  autoAddUsers: false,
  parent: { id: "", name: "" },
  owners: [],
  members: [],
};

/** A group's month rules what lies in it. */
export const monthOf = ({ interval, month, parent }: NewBudget, group?: ParentGroup, lastDay?: string | null) =>
  parent.id ? nextResetMonth(interval, group?.lastDay) : (month ?? nextResetMonth(interval, lastDay));

/** What a budget takes of its group. Only one that begins anew takes something of the group's next periods, too. */
export const fitsIntoGroup = ({ limit, buffer, interval }: NewBudget, { room }: ParentGroup) =>
  limit + buffer <= room.now && (interval === "NONE" || limit + buffer <= room.later);

type Terms = { companyId: string | undefined; group: ParentGroup | undefined };
type Kind = {
  isGroup: boolean;
  isCopy?: boolean;
  /** Of the copied budget's period. */
  lastDay?: string | null;
};

/** Who copies a budget without choosing owners owns the copy. */
export function canCreate(budget: NewBudget, { companyId, group }: Terms, { isCopy }: Kind): boolean {
  const { name, owners, limit, buffer, parent } = budget;
  // A chosen group whose terms aren't known yet blocks the creation, because nobody can tell what
  // room it has.
  const isPlaced = !parent.id || (!!group && fitsIntoGroup(budget, group));
  return (
    !!companyId &&
    !!name.trim() &&
    (isCopy || owners.length > 0) &&
    limit > 0 &&
    limit + buffer <= largestAmount &&
    isPlaced
  );
}

export function createInput(budget: NewBudget, { companyId, group }: Terms, kind: Kind): CreateBudgetInput {
  const { name, interval, limit, parent, owners, members, shareFunds, transferFunds, autoAddUsers } = budget;
  // With a limit of 50000 and a buffer of 5000, softGoal is 50000 and hardLimit 55000.
  const hardLimit = limit + budget.buffer;
  // Only a budget in a group that never resets is a carry-over. It is sent without recurring
  // amounts, while one outside a group sends them even if its interval is NONE.
  const isCarryOver = !!parent.id && interval === "NONE";
  // Counted from 0, while the input counts from 1: January is 0 here and sent as 1. That is why it
  // is compared with undefined below; a check for truth would drop January.
  const month = monthOf(budget, group, kind.lastDay);
  const idsOf = (people: readonly BudgetPerson[]) => people.map(({ id }) => id);
  // Observers stay among the owners and are named a second time on their own. A group's type goes
  // before the one that the interval would give.
  return {
    companyId: companyId ?? "",
    name,
    softGoal: limit,
    hardLimit,
    ...(isCarryOver ? { isCarryOver } : { recurringGoal: limit, recurringLimit: hardLimit }),
    ...(isDailyOrWeekly(interval) && { funderAmount: limit }),
    expiresAt: budget.expiresAt || null,
    type: group?.type ?? (resetsByCalendar(interval) ? "RECURRING" : "ONE_TIME"),
    owners: idsOf(owners),
    observers: idsOf(owners.filter(({ role }) => role === "OBSERVER")),
    members: idsOf(members),
    startsAt: dayjs().unix(),
    shareFunds,
    transferFundsOptions: transferFunds,
    autoAddUsers,
    periodInterval: interval,
    ...(month !== undefined && { nextPeriodStartMonth: month + 1 }),
    isBudgetGroup: kind.isGroup,
    ...(parent.id && { parentBudgetId: parent.id }),
  };
}
