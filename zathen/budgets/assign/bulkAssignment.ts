import { leftForLater, leftToAssign, mostToAssign, takenFromBuffer } from "~/app/core/budgets/whatIsLeft";
import type { BulkAssignFundsQuery } from "~/generated/api";
import type { SelectedMember } from "../manager/memberRow";

export type AssignedPeriod = Extract<BulkAssignFundsQuery["period"], { __typename: "BudgetPeriod" }>;

/** Everybody gets a new amount, or so much more than they have. */
export type BulkAssignMode = "set" | "add";

/** In cents, for each of them. What nobody has typed changes nothing. */
export type TypedAmounts = { current?: number; future?: number };

type Members = readonly Pick<SelectedMember, "available" | "repeated">[];

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

/** What the budget can give, and what would be left of that. */
export function bulkAssignment(
  { budget, ...period }: AssignedPeriod,
  members: Members,
  mode: BulkAssignMode | undefined,
  { current, future }: TypedAmounts,
) {
  // A new amount takes the place of what people have; more of it comes from the budget alone.
  const isSet = mode === "set";
  const held = isSet ? sum(members.map(({ available }) => Math.max(0, available))) : 0;
  const futureHeld = sum(members.map(({ repeated }) => repeated));
  const assigned = (current ?? 0) * members.length;
  const futureAssigned = (future ?? 0) * members.length;
  const [left, most] = budget ? [leftToAssign(budget, period), mostToAssign(budget, period)] : [0, 0];
  const pool = left + held;
  const futurePool = (budget ? leftForLater(budget) : 0) + futureHeld;
  const remaining = pool - assigned;
  const futureRemaining = futurePool - futureAssigned;

  const isTyped = isSet ? current !== undefined || future !== undefined : !!current;
  // A budget that lacks money can still get some back.
  const isTooMuch =
    assigned - held > Math.max(0, most) || (isSet && futureRemaining < 0 && futureAssigned > futureHeld);
  return {
    pool,
    remaining,
    fromBuffer: isTooMuch ? 0 : takenFromBuffer(assigned - held, left),
    futurePool,
    futureRemaining,
    canSave: !!mode && members.length > 0 && isTyped && (!isTooMuch || !!budget?.limitless),
  };
}

/** What is sent for each of them. */
export function newAmounts({ budget }: AssignedPeriod, { current, future }: TypedAmounts) {
  const isDailyOrWeekly = budget?.periodInterval === "DAILY" || budget?.periodInterval === "WEEKLY";
  return {
    ...(current !== undefined && { amount: current }),
    ...(future !== undefined && isDailyOrWeekly && { funderAmount: future }),
    ...(future !== undefined && budget?.type === "RECURRING" && { recurringAmount: future }),
  };
}

/**
 * What new amounts take the place of. Meanwhile a colleague may have given more, or have taken somebody out, who would
 * be let in again by getting funds; what the members spend is no change.
 */
export const replacedBy = (
  members: readonly SelectedMember[],
  mode: BulkAssignMode | undefined,
  { current, future }: TypedAmounts,
) =>
  members.map(({ allocationId, isSharingFunds, given, repeated }) => [
    allocationId,
    isSharingFunds,
    mode === "set" && current !== undefined && given,
    mode === "set" && future !== undefined && repeated,
  ]);
