/**
 * Reduces a company's balance figures to a single caption state, with the first check that matches
 * deciding.
 */
export type CaptionState = "pastDue" | "balanceDue" | "noBalance" | "noBalanceAuto" | "autodraftPending";

type Balance = { balancePastDue: number; hasPendingPayment: boolean; balanceDue: number; isAutodraft: boolean };

/** What matters most of a company's balance. */
export function getCaptionState({ balancePastDue, hasPendingPayment, balanceDue, isAutodraft }: Balance): CaptionState {
  if (balancePastDue > 0) return "pastDue";
  // A pending payment hides a balance that is due, but not one past due.
  if (hasPendingPayment) return "autodraftPending";
  if (balanceDue > 0) return "balanceDue";
  return isAutodraft ? "noBalanceAuto" : "noBalance";
}
