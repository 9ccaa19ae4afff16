/*
 * Turns fetched periods and allocations into the one shape that the header chart takes, so that it
 * needn't know which it shows. The numbers for the bar come from periodCharts, and the plain
 * amounts are added only for a boundless budget; elsewhere they are undefined.
 */
import type { AllocationPeriodFragment, BudgetPeriodFragment } from "~/generated/api";
import type { ChartedPeriod } from "./BudgetHeaderChart";
import { getPeriodBudgetData, getPeriodPersonBudgetData } from "./periodCharts";

/** Without a limit and without a goal there is nothing that a bar could fill. */
const isBoundless = ({ budget }: Pick<BudgetPeriodFragment, "budget">) => !!budget?.limitless && !budget.limitlessGoal;

const isOver = ({ activationState }: BudgetPeriodFragment, isRetired: boolean) =>
  isRetired || activationState === "budget_activation_past";

/**
 * A null amount counts as 0.
 */
const amount = (name: string, value: number | null) => ({ name, value: value ?? 0 });

/** A period of a budget as its chart shows it. */
export function chartedBudgetPeriod(period: BudgetPeriodFragment, isRetired = false): ChartedPeriod {
  const { id, budget, totalSpent, totalAssigned } = period;
  // Where all members share the funds, nothing is assigned to anybody and that amount is left out.
  // A missing budget counts as one that assigns.
  const hasMembersFunds = budget?.shareFunds !== "SHARE_WITH_ALL_MEMBERS";
  const amounts = [amount("Spent", totalSpent), ...(hasMembersFunds ? [amount("Assigned", totalAssigned)] : [])];
  return {
    id,
    amounts: isBoundless(period) ? amounts : undefined,
    chart: {
      data: getPeriodBudgetData(period, isRetired),
      interval: budget?.periodInterval,
      isLimitless: budget?.limitless,
      isOver: isOver(period, isRetired),
    },
  };
}

/** What somebody has of a period, as its chart shows it. */
export function chartedAllocation(allocation: AllocationPeriodFragment, isRetired = false): ChartedPeriod {
  // The id is the allocation's and not its period's, so whoever picks a page must compare it with
  // allocation ids.
  const { id, budgetPeriod: period, shareBudgetFunds, totalSpendForPeriod, limit } = allocation;
  const amounts = [amount("Spent", totalSpendForPeriod), ...(shareBudgetFunds ? [] : [amount("Assigned", limit)])];
  return {
    id,
    amounts: period && isBoundless(period) ? amounts : undefined,
    chart: {
      data: getPeriodPersonBudgetData(allocation, isRetired),
      interval: period?.budget?.periodInterval,
      isLimitless: period?.budget?.limitless,
      isShared: shareBudgetFunds,
      isOver: !!period && isOver(period, isRetired),
    },
  };
}
