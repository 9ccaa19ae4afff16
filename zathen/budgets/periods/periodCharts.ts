/*
 * Works out the bar and the legend for a budget's period and for one allocation in it. Both
 * functions are pure: they read nullable amounts as 0, settle the state (to come, over,
 * overspent), pick a name and colour for what is left, and build rows and segments from that. Rows
 * are found by their key later on, so a key must keep its meaning whatever the name says.
 */
import type { AllocationPeriodFragment, BudgetPeriodFragment } from "~/generated/api";
import type { useTheme } from "~/lumbrel/src";

type Color = keyof ReturnType<typeof useTheme>["colors"];

/** A part of a chart's bar. */
export type Segment = { name: "SPENT" | "ASSIGNED" | "AVAILABLE"; value: number; color: Color; isHashed?: boolean };

/** An amount below the bar. */
export type LegendRow = {
  key: "LIMIT" | "ASSIGNED" | "SPENT" | "AVAILABLE";
  name: string;
  value: number;
  dot?: Color | "hashed";
  amountColor?: Color;
  /** What may be spent beyond the amount. */
  buffer?: number;
};

/** Amounts are whole cents. */
export type PeriodChartData = { segments: Segment[]; legend: LegendRow[] };

/** What a budget's period has given, spent and left. A retired budget's period is over, whatever the calendar says. */
export function getPeriodBudgetData(period: BudgetPeriodFragment, isRetired = false): PeriodChartData {
  const { budget, totalSpent, totalAssigned, availableGoalAmount, availableLimitAmount } = period;
  const spent = totalSpent ?? 0;
  const assigned = totalAssigned ?? 0;
  const buffer = period.buffer ?? 0;
  // A limitless goal above 0 replaces the period's goal and limit, and what is left is then
  // counted here instead of read from the period. Null, 0 or less falls back to the period's own
  // amounts.
  const ownGoal = Math.max(0, budget?.limitlessGoal ?? 0);
  const goal = ownGoal || (period.goal ?? 0);
  const limit = ownGoal ? ownGoal + buffer : (period.limit ?? 0);
  const leftOfGoal = ownGoal ? ownGoal - spent - assigned : (availableGoalAmount ?? 0);

  const isCurrent = period.activationState === "budget_activation_current";
  const isFuture = period.activationState === "budget_activation_future";
  const isOver = isRetired || period.activationState === "budget_activation_past";
  // Only spending counts here, not what is assigned, and reaching the limit exactly isn't
  // overspent. The bar then is one segment: 1200 spent of 1000 fills it with 1200.
  const isOverspent = spent > limit;
  const isOverGoal = spent + assigned > goal;
  // Past the goal, what is left is measured against the limit: with a goal of 1000, a buffer of
  // 100, 300 spent and 750 assigned, it is 50 and not -50. A limitless budget stays with its goal
  // and may go below zero.
  const left = isOverGoal && !budget?.limitless ? (availableLimitAmount ?? 0) : leftOfGoal;

  let available: { name: string; color: Color } = {
    name: "Available to assign",
    color: isCurrent ? "dataVizSuccess" : "budgetColorFuture",
  };
  // The order of these three lines is their rank, as the last that applies wins: a period that is
  // over says "Unused" even if it was overspent. Without a buffer, passing the goal changes only
  // the colour.
  if (isOverGoal) available = { name: buffer ? "Remaining buffer" : available.name, color: "budgetColorExceededGoal" };
  if (isOverspent) available = { name: "Over spent", color: "budgetColorExceededLimit" };
  if (isOver) available = { name: "Unused", color: "budgetColorUnused" };
  const { color } = available;

  const legend: LegendRow[] = [
    { key: "LIMIT", name: budget?.limitless || buffer ? "Target" : "Limit", value: goal, buffer },
    { key: "ASSIGNED", name: isOver ? "Pending" : "Assigned", value: assigned, dot: "hashed" },
    { key: "SPENT", name: "Spent", value: spent, dot: "budgetColorSpent" },
    {
      key: "AVAILABLE",
      name: available.name,
      value: left,
      dot: color,
      // The charts' own green is too faint for words.
      amountColor: isOverspent ? "danger" : isOverGoal ? "basicSoft" : "textSuccess",
    },
  ];
  return {
    legend: isFuture ? legend.filter(({ key }) => key !== "SPENT") : legend,
    segments: isOverspent
      ? [{ name: "AVAILABLE", value: spent, color }]
      : [
          { name: "SPENT", value: spent, color: "budgetColorSpent" },
          { name: "ASSIGNED", value: assigned, color, isHashed: true },
          { name: "AVAILABLE", value: limit - spent - assigned, color },
        ],
  };
}

/** What one member or vendor card has spent of a period, and has left. */
export function getPeriodPersonBudgetData(allocation: AllocationPeriodFragment, isRetired = false): PeriodChartData {
  const { budgetPeriod: period, shareBudgetFunds: shares } = allocation;
  const spent = allocation.totalSpendForPeriod ?? 0;
  // For shared funds this is what the period has left, already less the spending. The available
  // segment below therefore subtracts spent only from an own limit: 500 - 200 gives 300, but a
  // shared 800 stays 800.
  const limit = (shares ? period?.availableLimitAmount : allocation.limit) ?? 0;
  const state = period?.activationState;
  const isFuture = state === "budget_activation_future";
  // Retirement doesn't end an allocation that is still to come; it keeps its future name and
  // colour.
  const isOver = state === "budget_activation_past" || (isRetired && !isFuture);
  // With shared funds one person's spending says nothing about the limit, so the whole period's
  // total is compared.
  const isOverspent = shares ? (period?.totalSpent ?? 0) > (period?.limit ?? 0) : spent > limit;

  let available: { name: string; color: Color } = {
    name: shares ? "Available" : "Assigned",
    color: state === "budget_activation_current" ? "budgetColorAvailable" : "budgetColorFuture",
  };
  if (isOverspent) available = { name: "Over spend", color: "budgetColorExceededLimit" };
  if (isOver) available = { name: "Left over", color: "budgetColorUnused" };
  const { name, color } = available;

  const limitRow: LegendRow = { key: "LIMIT", name: "Limit", value: limit };
  const spentRow: LegendRow = { key: "SPENT", name: "Spent", value: spent, dot: "budgetColorSpent" };
  const availableRow: LegendRow = {
    key: "AVAILABLE",
    name,
    value: allocation.availableFunds ?? 0,
    dot: color,
    amountColor: isOverspent ? "budgetColorExceededLimit" : color,
  };
  // A sharer has no limit of their own to show, and before the period starts there is no spending,
  // which leaves just the last row.
  return {
    legend: [...(shares || isFuture ? [] : [limitRow]), ...(isFuture ? [] : [spentRow]), availableRow],
    segments: [
      { name: "SPENT", value: spent, color: "budgetColorSpent" },
      { name: "AVAILABLE", value: isOverspent ? 0 : limit - (shares ? 0 : spent), color },
    ],
  };
}
