/*
 * Creates budgets and changes their settings through two mutations that share the helpers above
 * them. Both check the caller's rights first, then do their work on money and dates inside
 * withinLimits: amounts go onto a period and onto the budget, the next reset is moved, the parent
 * is set, and what lies in a group takes over the group's dates. The steps write straight to the
 * budget and its periods and read what earlier steps left there, so their order matters. An update
 * also compares the budget before and after, to refuse an owner's raise and to note what changed.
 */
import { GraphQLError } from "graphql";
import type { PeriodInterval, Types, UpdateBudgetInput } from "~/generated/api";
import { monthsOf, now } from "../clock";
import { permittedActions } from "../company/permissions";
import type { Context, Fields } from "../features";
import type { Entity, Store } from "../store";
import { allowanceOf, isHigher } from "./allowance";
import { allocationsIn, withInner } from "./amounts";
import { record, snakeCase } from "./events";
import { ownersOf } from "./members";
import { refuseFrozen, setFunds, withinLimits } from "./money";
import { addPeriods } from "./periods";
import { asksForHigherLimit, budgetPermissions } from "./rights";
import { addMember, changeRoles, sharesFunds } from "./roles";
import { followGroup, reschedule } from "./schedule";
import { rollsOver } from "./turning";

type Budget = Entity<"Budget">;

const refuse = (reason = "not_authorized"): never => {
  throw new GraphQLError(reason);
};

/** Groups reset together with what lies in them. */
function resetTogether(store: Store, budget: Budget) {
  // A budget that carries over is exempt, because followGroup leaves its dates alone too. For the
  // others followGroup would silently replace a different interval with the group's, so that is
  // refused first.
  const { parentBudget: group, isCarryOver, periodInterval } = budget;
  if (group && !isCarryOver && group.periodInterval !== periodInterval) {
    refuse("Validation Error: the group resets at other times");
  }
  for (const inner of withInner(store, budget)) followGroup(store, inner);
}

/** Puts a budget into a group, whose money it then spends, or out of any. */
function putInto(context: Context, budget: Budget, group: Budget | null) {
  const { store } = context;
  const isOwn = group?.company === budget.company;
  if (group && !(isOwn && budgetPermissions(group, context).createBudgetWithinBudgetGroup)) refuse();
  // Without this the parent chain would become a ring, and the lineage could not be worked out.
  if (group && withInner(store, budget).includes(group)) refuse("Validation Error: a group can't lie in itself");
  Object.assign(budget, { parentBudgetId: group?.id ?? null, parentBudget: group });
  // A lineage is the parent's lineage plus the parent, outermost first, so moving a group changes
  // the lineage of what lies in it as well. The loop needs parents to come before their children,
  // or a child would copy a lineage that is out of date.
  for (const inner of withInner(store, budget)) {
    const around = inner.parentBudget as Budget | null;
    inner.lineage = around ? [...(around.lineage ?? []), around] : [];
  }
}

type Limits = Pick<UpdateBudgetInput, "softGoal" | "hardLimit" | "recurringGoal" | "recurringLimit" | "funderAmount">;

const isShort = (interval: PeriodInterval) => interval === "DAILY" || interval === "WEEKLY";

/** Sets the limits of one period, and those with which the next ones begin. */
function setLimits(budget: Budget, period: Types["BudgetPeriod"], interval: PeriodInterval, limits: Limits) {
  const { softGoal, hardLimit, recurringGoal, recurringLimit } = limits;
  // A funderAmount counts for daily and weekly budgets alone; with other intervals it is ignored
  // and the recurring amounts decide.
  const funderAmount = isShort(interval) ? limits.funderAmount : null;
  if (Object.values(limits).some((amount) => (amount ?? 0) < 0)) refuse("Validation Error: an amount is below zero");
  if (softGoal != null || hardLimit != null) {
    // A hard limit alone pulls the goal down if need be: goal 50 with hardLimit 40 becomes 40 and
    // 40. A soft goal alone keeps the buffer: goal 50 and buffer 10 with softGoal 70 gives a limit
    // of 80. The limit never ends up below the goal.
    const goal = softGoal ?? Math.min(period.goal ?? 0, hardLimit ?? 0);
    const limit = Math.max(goal, hardLimit ?? goal + (period.buffer ?? 0));
    Object.assign(period, { goal, limit, buffer: limit - goal });
  }
  // A funderAmount that counts stands for both goal and limit, so such periods begin without a
  // buffer.
  const goalAnew = funderAmount ?? recurringGoal;
  const limitAnew = funderAmount ?? recurringLimit;
  if (goalAnew == null && limitAnew == null) return;
  const goal = goalAnew ?? budget.recurringGoal ?? 0;
  // A goal sent without a limit becomes the limit too; the recurringLimit that the budget had is
  // not consulted.
  const limit = Math.max(goal, limitAnew ?? 0);
  Object.assign(budget, {
    recurringGoal: goal,
    recurringLimit: limit,
    funderAmount: funderAmount ?? budget.funderAmount,
  });
  // The next period exists already and has its amounts, so it has to be brought into line here. If
  // it is itself the period being changed, it keeps what was set on it above.
  const next = budget.activeBudgetPeriod?.nextPeriod;
  if (next && next !== period) Object.assign(next, { goal, limit, buffer: limit - goal });
}

/** Lets those share the funds, or stop sharing them, whom the new rule concerns. */
function applySharing(store: Store, budget: Budget) {
  // With manual sharing the choice made for a person stands, whatever their role.
  if (budget.shareFunds === "SHARE_MANUALLY") return;
  for (const allocation of allocationsIn(store, budget.activeBudgetPeriod)) {
    if (allocation.isVendorCard || allocation.retired) continue;
    const shares = sharesFunds(budget, allocation.budgetRole ?? "NONE");
    if (shares !== Boolean(allocation.shareBudgetFunds)) setFunds(store, allocation, { shareBudgetFunds: shares });
  }
}

/** Lets each new period give people and vendor cards what this one has given them. */
function repeatFunds(store: Store, { activeBudgetPeriod, periodInterval }: Budget) {
  for (const allocation of allocationsIn(store, activeBudgetPeriod)) {
    const { limit: recurringAmount, retired, shareBudgetFunds } = allocation;
    // Daily and weekly budgets repeat the amount as funderAmount as well; for the others it is
    // reset to 0. People who share the funds are passed over, having no amount of their own to
    // repeat.
    const funderAmount = isShort(periodInterval!) ? recurringAmount : 0;
    if (!retired && !shareBudgetFunds) setFunds(store, allocation, { recurringAmount, funderAmount });
  }
}

/**
 * These are copied as they come: undefined leaves a setting alone, null overwrites it. Settings
 * that touch periods, parents or people are left out because they need the steps in change.
 */
const plainSettings = [
  "name",
  "description",
  "type",
  "expiresAt",
  "limitless",
  "limitlessGoal",
  "shareFunds",
  "transferFundsOptions",
  "autoAddUsers",
  "isCarryOver",
] as const;

/** The settings of which a budget's history tells. */
const toldOf = ({ activeBudgetPeriod, ...budget }: Budget) => ({
  name: budget.name,
  softGoal: activeBudgetPeriod?.goal,
  hardLimit: activeBudgetPeriod?.limit,
  recurringGoal: budget.recurringGoal,
  recurringAmount: budget.recurringLimit,
  expiresAt: budget.expiresAt,
  shareBudgetFunds: budget.shareFunds?.toLowerCase(),
});

/**
 * Goes by the keys of the first object. That suffices for toldOf, which sets the same keys each
 * time, even where a value is undefined.
 */
const differences = <T extends object>(one: T, other: T) =>
  (Object.keys(one) as (keyof T & string)[]).filter((name) => one[name] !== other[name]).map(snakeCase);

/**
 * Plain settings come first, since later steps read isCarryOver, shareFunds and type. Limits
 * precede the rescheduling, because a next period added there begins with the budget's recurring
 * amounts. The parent is set before resetTogether, which takes the dates from it.
 */
function change(context: Context, budget: Budget, input: Omit<UpdateBudgetInput, "id">) {
  const { store } = context;
  const period = input.budgetPeriodId ? store.find("BudgetPeriod", input.budgetPeriodId) : budget.activeBudgetPeriod!;
  if (period.budget !== budget || period.activationState === "budget_activation_past") refuse("The period is over");
  if (input.name !== undefined && !input.name?.trim()) refuse("Validation Error: the budget has no name");
  for (const name of plainSettings) if (input[name] !== undefined) Object.assign(budget, { [name]: input[name] });
  const interval = input.periodInterval ?? budget.periodInterval ?? "NONE";
  // Unless the caller names a type, it follows from the interval: one that monthsOf counts in
  // months makes the budget RECURRING, any other ONE_TIME.
  if (input.periodInterval && !input.type) budget.type = monthsOf[interval] ? "RECURRING" : "ONE_TIME";
  setLimits(budget, period, interval, input);
  // The comparison has to come before reschedule, which writes the new interval to the budget. A
  // start month alone also moves the next reset.
  if (interval !== budget.periodInterval || input.nextPeriodStartMonth) {
    reschedule(store, budget, interval, input.nextPeriodStartMonth);
  }
  // Null takes the budget out of its group, undefined leaves it there. Naming the present parent
  // again does nothing, so it asks for no rights in that group.
  if (input.parentBudgetId !== undefined && input.parentBudgetId !== (budget.parentBudgetId ?? null)) {
    putInto(context, budget, input.parentBudgetId ? store.find("Budget", input.parentBudgetId) : null);
  }
  resetTogether(store, budget);
  if (input.shareFunds) applySharing(store, budget);
  if (input.setUserFundsRecurring) repeatFunds(store, budget);
  // Later entries win: somebody listed as member and owner ends as owner, and a removal beats
  // both. One call for all of them lets a sole owner be replaced, as changeRoles looks for an
  // owner after the last change.
  changeRoles(context, budget, [
    ...(input.members ?? []).map((userId) => ({ userId, role: "NONE" as const })),
    ...(input.owners ?? []).map((userId) => ({ userId, role: "MANAGER" as const })),
    ...(input.usersToRemove ?? []).map((userId) => ({ userId, role: "DELETE" as const })),
  ]);
  // Its only owners may have been those of the group that it has left.
  if (!ownersOf(store, budget).length) refuse("A budget needs an owner");
}

export const fields: Fields = {
  Mutation: {
    createBudget(_, { input }, context) {
      const { store, user } = context;
      refuseFrozen(user);
      const { companyId, parentBudgetId, owners, observers, members, nextPeriodStartMonth, ...settings } = input;
      const group = parentBudgetId ? store.find("Budget", parentBudgetId) : null;
      const company = permittedActions(user);
      // Inside a group the rights in that group decide; outside, the caller's rights in the
      // company do.
      const isAllowed = group
        ? budgetPermissions(group, context).createBudgetWithinBudgetGroup
        : settings.isBudgetGroup
          ? company.budgetCreateBudgetGroup
          : company.budgetCreate;
      if (companyId !== user.company?.id || !isAllowed) refuse();
      if (!settings.name.trim()) refuse("Validation Error: the budget has no name");
      const { softGoal, hardLimit, recurringGoal, recurringLimit, funderAmount, ...plain } = settings;
      // A hard limit alone serves as the goal too: hardLimit 60,000 gives goal 60,000 and buffer
      // 0.
      const goal = softGoal ?? hardLimit ?? 0;
      const budget = store.add("Budget", {
        company: user.company,
        type: "RECURRING",
        periodInterval: "MONTHLY",
        shareFunds: "DO_NOT_SHARE",
        allowMissingReceipts: true,
        startsAt: now(),
        lineage: [],
        ...plain,
      });
      withinLimits(store, budget, () => {
        addPeriods(store, budget, { goal, buffer: Math.max(0, (hardLimit ?? goal) - goal) }, 0);
        // The first period's amounts repeat unless others are given. Without softGoal and
        // hardLimit in it, setLimits leaves the current period as addPeriods made it.
        const anew = {
          recurringGoal: recurringGoal ?? goal,
          recurringLimit: recurringLimit ?? hardLimit,
          funderAmount,
        };
        setLimits(budget, budget.activeBudgetPeriod!, budget.periodInterval!, anew);
        if (nextPeriodStartMonth) reschedule(store, budget, budget.periodInterval!, nextPeriodStartMonth);
        if (group) putInto(context, budget, group);
        // An interval left out is MONTHLY by now, so in a group that resets at other times the
        // budget is refused unless it carries over.
        resetTogether(store, budget);
      });
      for (const id of owners?.length ? owners : [user.id]) {
        addMember(store, budget, store.find("User", id), observers?.includes(id) ? "OBSERVER" : "MANAGER");
      }
      for (const id of members ?? []) {
        // For somebody already in the budget addMember overwrites the role, so a person listed
        // under owners as well must be skipped here.
        if (!owners?.includes(id)) addMember(store, budget, store.find("User", id), "NONE");
      }
      record(store, "BudgetCreated", { budget, by: user }, { name: budget.name, softGoal: goal });
      return { newBudgetEdge: { cursor: "", node: budget } };
    },

    updateBudget(_, { input: { id, ...settings } }, context) {
      const { store, user } = context;
      refuseFrozen(user);
      const budget = store.find("Budget", id);
      if (budget.company !== user.company || !budgetPermissions(budget, context).update) refuse();
      const former = toldOf(budget);
      // Taken before the change, which may alter the limits and the parent on which the answer
      // depends. It is false for callers who may raise the limit themselves.
      const allowance = asksForHigherLimit(store, user, budget) && allowanceOf(budget);
      withinLimits(store, budget, () => change(context, budget, settings));
      if (allowance && isHigher(allowanceOf(budget), allowance)) refuse();
      if (settings.setUserFundsRecurring != null) {
        // True takes the budget out of those that roll over, false puts it in, and leaving the
        // setting out changes nothing.
        rollsOver(store)[settings.setUserFundsRecurring ? "delete" : "add"](budget);
      }
      // Hides the clock's now for the rest of this method.
      const now = toldOf(budget);
      const updatedFields = differences(former, now);
      const deed = { budget, by: user };
      if (updatedFields.length) record(store, "BudgetUpdated", deed, { ...now, updatedFields });
      return { budget };
    },
  },
};
