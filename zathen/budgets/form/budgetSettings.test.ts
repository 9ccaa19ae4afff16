/*
 * Checks the rules of the budget form without any screen: what changesOf sends for given edits,
 * and which settings canSaveSettings lets through. Each row starts from saved settings, applies
 * edits with withEdits, as one edit often changes other settings too, and compares the outcome.
 * The fixtures are variations of one monthly budget with a target of 70_000 now and 50_000 later.
 */
import { expect, test } from "vitest";
import { canSaveSettings, changesOf, type EditedBudget, type Edits, type Settings, withEdits } from "./budgetSettings";
import type { ParentGroup } from "./parentGroup";

/**
 * The two targets differ on purpose of the checks: if one were sent in place of the other, the
 * numbers would show it.
 */
const saved: Settings = {
  name: "Travel",
  description: "",
  hasTarget: true,
  option: "TARGET_OPTION_DECLINE",
  target: 70_000, // of this month alone
  buffer: 0,
  futureTarget: 50_000,
  futureBuffer: 0,
  interval: "MONTHLY",
  parent: { id: "", name: "" },
  expiresAt: 0,
  shareFunds: "SHARE_MANUALLY",
  transferFunds: "SAME_BUDGET",
  autoAddUsers: false,
};
/**
 * The 40_000 spent and assigned is the lowest target that can still be saved.
 */
const budget: EditedBudget = {
  budgetId: "budget",
  periodId: "period",
  isGroup: false,
  asksForMore: false,
  assignedAndSpent: 40_000,
  lastDay: "2026-05-31",
};
const unlimited: Settings = { ...saved, hasTarget: false, option: undefined, target: 0, futureTarget: 0 };
/**
 * Has a target that only alerts, so nobody shares its funds. The next one combines the two all the
 * same, to show that a change of name leaves such a budget as it is.
 */
const alerting: Settings = { ...saved, option: "TARGET_OPTION_ALLOW_OVERSPEND", shareFunds: "DO_NOT_SHARE" };
const sharing: Settings = { ...alerting, shareFunds: "SHARE_WITH_ALL_MEMBERS" };
const once: Settings = { ...saved, interval: "NONE", futureTarget: 0 };
/**
 * Room is what the group has left, in this period and in later ones; without a second number both
 * are the same.
 */
const group = (now: number, later = now, isLimitless = false): ParentGroup => ({
  interval: "MONTHLY",
  type: "RECURRING",
  isLimitless,
  lastDay: "2026-05-31",
  room: { now, later },
});
const productions = { id: "group", name: "Productions" };

/**
 * Goes with amounts of the running period. Rows that change just the name or later months don't
 * expect it.
 */
const thisPeriod = { budgetPeriodId: "period" };

// Limits are sent with the buffer included: 70_000 with a buffer of 500 gives a softGoal of 70_000
// and a hardLimit of 70_500. Months count from 0 in the form and from 1 in what is sent, so month
// 0 becomes nextPeriodStartMonth 1. Daily budgets send one funderAmount in place of the recurring
// pair. Where a setting already has the right value it isn't sent again, as with limitless at the
// end of an alerting target.
test.each<[about: string, Settings, Edits, sent: object]>([
  ["a name alone", saved, { name: "Trips" }, { name: "Trips" }],
  [
    "a name alone, though who shares the funds could spend without a limit",
    sharing,
    { name: "Trips" },
    { name: "Trips" },
  ],
  ["this month's target alone", saved, { target: 60_000 }, { ...thisPeriod, softGoal: 60_000, hardLimit: 60_000 }],
  ["what later months have alone", saved, { futureTarget: 1 }, { recurringGoal: 1, recurringLimit: 1 }],
  [
    "a buffer now and later",
    saved,
    { option: "TARGET_OPTION_ALLOW_OVERSPEND_TO_AN_EXTENT", buffer: 500 },
    { ...thisPeriod, softGoal: 70_000, hardLimit: 70_500, recurringGoal: 50_000, recurringLimit: 50_500 },
  ],
  ["a target that was taken away and came back", saved, { hasTarget: true }, {}],
  [
    "no target",
    saved,
    { hasTarget: false },
    { ...thisPeriod, softGoal: 0, hardLimit: 0, limitless: true, limitlessGoal: 0 },
  ],
  [
    "a first target, which later months have, too",
    unlimited,
    { hasTarget: true, option: "TARGET_OPTION_DECLINE", target: 900 },
    {
      ...thisPeriod,
      softGoal: 900,
      hardLimit: 900,
      recurringGoal: 900,
      recurringLimit: 900,
      limitless: false,
    },
  ],
  [
    "a target that only raises alerts, with which nobody shares funds",
    saved,
    { option: "TARGET_OPTION_ALLOW_OVERSPEND" },
    {
      ...thisPeriod,
      softGoal: 70_000,
      hardLimit: 70_000,
      limitless: true,
      limitlessGoal: 70_000,
      shareFunds: "DO_NOT_SHARE",
    },
  ],
  [
    "the end of such a target",
    alerting,
    { hasTarget: false },
    { ...thisPeriod, softGoal: 0, hardLimit: 0, limitlessGoal: 0 },
  ],
  [
    "a budget that begins to reset",
    once,
    { interval: "QUARTERLY", month: 0, resetsFunds: true },
    {
      recurringGoal: 70_000,
      recurringLimit: 70_000,
      periodInterval: "QUARTERLY",
      nextPeriodStartMonth: 1,
      setUserFundsRecurring: true,
    },
  ],
  ["days have one amount", { ...saved, interval: "DAILY" }, { futureTarget: 900 }, { funderAmount: 900 }],
  [
    "the way out of a group",
    { ...saved, parent: productions },
    { parent: { id: "", name: "None" } },
    { parentBudgetId: null },
  ],
  [
    "a budget in a group that no longer resets",
    { ...saved, parent: productions },
    { interval: "NONE" },
    { isCarryOver: true },
  ],
])("sends %s", (_, before, edits, sent) => {
  // toEqual compares the whole object, so a field sent without need fails the row just as a
  // missing one does.
  expect(changesOf(withEdits(before, edits, budget), before, budget)).toEqual(sent);
});

// A budget that moves into a group needs room for its whole target, 70_000 now and 50_000 later,
// and one cent less in either is refused. One that is already inside needs room just for the
// increase: from 70_000 to 80_000 takes the 10_000 left, and 80_001 is too much. Old trouble
// doesn't block a new name: a target below what was spent, or a full group, matters once the
// amounts change.
test.each<[about: string, boolean, Edits, Settings?, ParentGroup?]>([
  ["nothing changed", false, {}],
  ["a blank name", false, { name: " " }],
  ["a target below what is spent and assigned", false, { target: 39_999 }],
  ["all that is spent and assigned", true, { target: 40_000 }],
  ["a new name for a budget that has cost too much", true, { name: "Trips" }, { ...saved, target: 1 }],
  ["a first target without a word on what happens then", false, { hasTarget: true, target: 50_000 }, unlimited],
  ["a group with too little", false, { parent: productions }, saved, group(69_999)],
  ["a group with too little next month", false, { parent: productions }, saved, group(70_000, 49_999)],
  ["a group with enough", true, { parent: productions }, saved, group(70_000, 50_000)],
  ["a group whose figures aren't there", false, { parent: productions }],
  ["no limit in a group that has one", false, { parent: productions }, unlimited, group(900_000)],
  ["a new name for one in there", true, { name: "Trips" }, { ...unlimited, parent: productions }, group(0)],
  ["no limit in a group without", true, { parent: productions }, unlimited, group(Infinity, Infinity, true)],
  ["more of what its group has left", true, { target: 80_000 }, { ...saved, parent: productions }, group(10_000)],
  ["more than that", false, { target: 80_001 }, { ...saved, parent: productions }, group(10_000)],
])("%s can be saved: %s", (_, expected, edits, before = saved, parent = undefined) => {
  // Rows may leave out the last two values; they then start from saved and have no figures of a
  // group.
  expect(canSaveSettings(withEdits(before, edits, budget), before, budget, parent)).toBe(expected);
});

// For later periods it is the amount in a year that counts: 50_000 a month is 600_000, but 50_000
// a week is 2_600_000, so resetting more often is a raise. A buffer counts together with the
// target: 60_000 and 10_000 make the 70_000 there was before, which may be saved. Giving up the
// target is refused, as it would lift the limit.
test.each<[about: string, boolean, Edits]>([
  ["a higher target", false, { target: 70_001 }],
  ["a higher target for later months", false, { futureTarget: 50_001 }],
  ["the same amount more often", false, { interval: "WEEKLY" }],
  ["a buffer", false, { option: "TARGET_OPTION_ALLOW_OVERSPEND_TO_AN_EXTENT", buffer: 1 }],
  ["no target", false, { hasTarget: false }],
  ["a buffer in place of a part of the target", true, { target: 60_000, futureTarget: 40_000, buffer: 10_000 }],
  ["a lower target", true, { target: 60_000 }],
])("who has to ask for a higher limit can save %s: %s", (_, expected, edits) => {
  // The same budget for a person who has to ask; it goes to both functions, so that edits and
  // check work from the same facts.
  const own = { ...budget, asksForMore: true };
  expect(canSaveSettings(withEdits(saved, edits, own), saved, own)).toBe(expected);
});
