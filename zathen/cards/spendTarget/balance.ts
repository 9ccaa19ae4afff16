import type { SingleCardBudgetQuery } from "~/generated/api";

type Card = Extract<NonNullable<SingleCardBudgetQuery["card"]>, { budget: unknown }>;
export type SingleCardBudget = NonNullable<Card["budget"]>;

/** What was spent of a card's own budget and what is left, and the amount that its bar stands for. All in cents. */
export function balanceOf({ activeBudgetPeriod, limitlessGoal }: SingleCardBudget) {
  const { limitless, totalSpent, availableLimitAmount, limit } = activeBudgetPeriod ?? {};
  const spent = totalSpent ?? 0;
  if (limitless) return { spent, available: limitlessGoal ?? 0, whole: limitlessGoal ?? 0, isOver: false };
  const available = availableLimitAmount ?? 0;
  const isOver = available < 0;
  return { spent, available, whole: isOver ? spent - available : (limit ?? 0), isOver };
}

/** The target with what may be spent beyond it, each in cents. */
export function targetOf({ activeBudgetPeriod, limitlessGoal }: SingleCardBudget): number[] {
  const { limitless, buffer, goal, limit } = activeBudgetPeriod ?? {};
  if (limitless) return [limitlessGoal ?? 0];
  return (buffer ?? 0) > 0 ? [goal ?? 0, buffer ?? 0] : [limit ?? 0];
}
