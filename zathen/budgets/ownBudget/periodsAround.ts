import { entryFor } from "~/app/core/schemaEnums";
import type { BudgetPeriodActivationOptions } from "~/generated/api";

type Part = {
  id: string;
  budgetPeriod: { activationState: BudgetPeriodActivationOptions | null } | null;
};

/** Where the shown period lies among those that somebody can turn to: always towards the one that runs. */
const places = {
  budget_activation_past: [0, 2],
  budget_activation_current: [-1, 1],
  budget_activation_future: [-2, 0],
  editable: [0, 0],
} as const satisfies { [state in BudgetPeriodActivationOptions]: readonly [from: number, to: number] };

type Neighbours<Around> = { preceding: Around[]; subsequent: Around[] };

/** What somebody has in one period, between what they have in the nearest others. Both lists begin with the nearest. */
export function periodsAround<Around extends Part>(
  shown: Around,
  { preceding, subsequent }: Neighbours<Around>,
  hasFuture: boolean,
): Around[] {
  const later = subsequent.filter(
    ({ budgetPeriod }) => hasFuture || budgetPeriod?.activationState !== "budget_activation_future",
  );
  const [from, to] = entryFor(places, shown.budgetPeriod?.activationState, "editable");
  return [...preceding.slice(0, -from).reverse(), shown, ...later.slice(0, to)];
}
