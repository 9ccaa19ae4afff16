/*
 * Stories that feed the period chart with made-up amounts, without the demo app around it. A
 * helper builds a budget period, chartedBudgetPeriod or chartedAllocation turns it into what the
 * chart takes, and a wrapper remembers which period is shown. The state of a period doubles as its
 * id, which is how the wrapper finds the current and the past one.
 */
import { useState } from "react";
import type { AllocationPeriodFragment, BudgetPeriodFragment } from "~/generated/api";
import { BudgetHeaderChart, type ChartedPeriod } from "../periods/BudgetHeaderChart";
import { chartedAllocation, chartedBudgetPeriod } from "../periods/chartedPeriods";
import { FundsButton } from "../periods/fundsButtons";
import { usePeriodBackgroundColor } from "../periods/usePeriodBackgroundColor";

export default { title: "Zathen/BudgetHeaderChart" };

type State = "past" | "current" | "future";

/**
 * What is available is the goal or limit less both spent and assigned funds: 30,000 spent and
 * 45,000 assigned leave 25,000 of the goal and 35,000 of the limit. Nothing stops it at zero, so
 * 130,000 spent gives -30,000 and -20,000. The last argument overrides fields of the nested
 * budget, and the cast allows other fields of the fragment to be left out.
 */
const period = (state: State, spent: number, assigned: number, budget: object = {}) =>
  ({
    id: state,
    activationState: `budget_activation_${state}`,
    goal: 100_000,
    limit: 110_000,
    buffer: 10_000,
    totalSpent: spent,
    totalAssigned: assigned,
    availableGoalAmount: 100_000 - spent - assigned,
    availableLimitAmount: 110_000 - spent - assigned,
    budget: { id: "1", periodInterval: "MONTHLY", ...budget },
  }) as BudgetPeriodFragment;

function Chart({ periods }: { periods: ChartedPeriod[] }) {
  // The periods passed in must include one with the id "current", since that one is shown first.
  const [shownId, setShownId] = useState("current");
  const backgroundColor = usePeriodBackgroundColor(shownId === "past");
  return (
    <BudgetHeaderChart
      title={shownId}
      periods={periods}
      shownId={shownId}
      onShow={setShownId}
      backgroundColor={backgroundColor}
      actions={shownId === "current" && <FundsButton.Edit onPress={() => {}} />}
    />
  );
}

/** Swipe through a period that is over, the current one and the next. */
export const Budget = () => (
  <Chart
    periods={[period("past", 91_000, 0), period("current", 30_000, 45_000), period("future", 0, 60_000)].map((shown) =>
      chartedBudgetPeriod(shown),
    )}
  />
);

/** More was given than the budget is meant to cost. */
export const Buffer = () => <Chart periods={[chartedBudgetPeriod(period("current", 30_000, 75_000))]} />;

/**
 * Spending alone goes past the limit of 110,000 here, by 20,000.
 */
export const Overspent = () => <Chart periods={[chartedBudgetPeriod(period("current", 130_000, 0))]} />;

/** Nothing limits it, so that there is no bar to fill. */
export const Boundless = () => (
  <Chart
    periods={(["past", "current"] as const).map((state) =>
      chartedBudgetPeriod(period(state, 30_000, 45_000, { limitless: true, limitlessGoal: 0 })),
    )}
  />
);

/**
 * A person has a limit of their own, 50,000. In the past and current periods 20,000 of it is spent
 * and 30,000 is left; in the future one nothing is spent, so the full 50,000 is available.
 */
export const Person = () => (
  <Chart
    periods={(["past", "current", "future"] as const).map((state) => ({
      ...chartedAllocation({
        id: state,
        limit: 50_000,
        totalSpendForPeriod: state === "future" ? 0 : 20_000,
        availableFunds: state === "future" ? 50_000 : 30_000,
        budgetPeriod: period(state, 30_000, 45_000),
      } as AllocationPeriodFragment),
    }))}
  />
);
