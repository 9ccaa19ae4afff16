import type { BudgetAvailableAmountFragment, BudgetPeriodActivationOptions } from "~/generated/api";
import { gql } from "../graphql/gql";

/**
 * All that is needed to say what is left of a budget. The functions below answer in cents. Infinity stands for what
 * nothing but the company's credit limits: it can be compared, but not be shown.
 */
export const BUDGET_AVAILABLE_AMOUNT_FRAGMENT = gql<"BudgetAvailableAmountFragment">`
  fragment BudgetAvailableAmountFragment on Budget {
    id
    isBudgetGroup
    limitless
    limitlessGoal
    retired
    minimumFutureUnassigned
    bufferForNextBudgetPeriod
    activeBudgetPeriod {
      id
      availableLimitAmount
      availableGoalAmount
      totalSpent
      totalAssigned
    }
    myUserAllocations(active: true, first: 1) {
      edges {
        node {
          id
          availableFunds
          reimbursementsPendingTotal
          shareBudgetFunds
        }
      }
    }
    permittedActions {
      updateAllocations
      budgetManager
    }
  }
`;

type Budget = BudgetAvailableAmountFragment;
type Allocation = NonNullable<NonNullable<Budget["myUserAllocations"]>["edges"][number]["node"]>;
/** The part of it that tells of the budget's own money. */
export type BudgetFunds = Omit<Budget, "id" | "retired" | "myUserAllocations" | "permittedActions">;
type Period = Omit<NonNullable<Budget["activeBudgetPeriod"]>, "id"> & {
  activationState?: BudgetPeriodActivationOptions | null;
};

/** What the reader has of a budget. */
export const myAllocationOf = ({ myUserAllocations }: Pick<Budget, "myUserAllocations">) =>
  myUserAllocations?.edges[0]?.node;

/**
 * What people are told that a budget, or a group, can still give away: now, or in the period that is named. Its buffer
 * stays untouched. It stops nobody: what can be refused is beyond `mostToAssign`.
 */
export function leftToAssign(
  { isBudgetGroup, limitless, limitlessGoal, activeBudgetPeriod }: BudgetFunds,
  period: Period | null = activeBudgetPeriod,
): number {
  if (!limitless) return period?.availableGoalAmount ?? 0;
  if (isBudgetGroup || !limitlessGoal) return Infinity;
  return limitlessGoal - (period?.totalAssigned ?? 0) - (period?.totalSpent ?? 0);
}

/** The same with its buffer. That of a period to come is nobody's to give away yet. */
export function mostToAssign(
  { limitless, activeBudgetPeriod }: BudgetFunds,
  period: Period | null = activeBudgetPeriod,
): number {
  if (limitless) return Infinity;
  const isToCome = period?.activationState === "budget_activation_future";
  return (isToCome ? period?.availableGoalAmount : period?.availableLimitAmount) ?? 0;
}

/** How much of what is given away now comes out of the buffer. `left` is what there was to assign. */
export const takenFromBuffer = (amount: number, left: number): number => Math.max(0, Math.min(amount, amount - left));

/**
 * What it can still promise for each period to come. The buffer is there for purchases that cost more than was planned,
 * and nobody's to plan with.
 */
export const leftForLater = ({ limitless, minimumFutureUnassigned, bufferForNextBudgetPeriod }: BudgetFunds): number =>
  limitless ? Infinity : (minimumFutureUnassigned ?? 0) - (bufferForNextBudgetPeriod ?? 0);

/** What a member or a vendor card can spend of a budget: an amount of their own, or what they share. */
export const leftToSpend = (
  allocation: Pick<Allocation, "shareBudgetFunds" | "availableFunds"> | null | undefined,
  budget: Pick<Budget, "limitless"> | null | undefined,
): number => (budget?.limitless && allocation?.shareBudgetFunds ? Infinity : (allocation?.availableFunds ?? 0));
