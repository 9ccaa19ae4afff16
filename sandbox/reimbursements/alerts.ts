/*
 * Works out from the reimbursements who is to be told what. For one that isn't retired, the latest
 * decision in its history is looked up in news for the submitter's alert, and the first slot that
 * still waits gives the approvers to ask. Both kinds carry the same info, and one reimbursement
 * can yield both, as after an undone approval.
 */
import type { AlertType, ReimbursementStatus } from "~/generated/api";
import { alertOf } from "../alerts/alerts";
import { nodesOf } from "../connection";
import type { Feature } from "../features";
import type { Entity, Store } from "../store";
import { reviewersOf } from "./approvers";
import { isAwaitingApproval } from "./stages";

/** What the submitter hears of. */
const news: { [status in ReimbursementStatus]?: AlertType } = {
  APPROVED: "REIMBURSEMENT_APPROVED",
  DENIED: "REIMBURSEMENT_DENIED",
  APPROVAL_UNDONE: "REIMBURSEMENT_UNDO_APPROVAL",
  TIER2_APPROVAL_UNDONE: "REIMBURSEMENT_UNDO_APPROVAL",
  DENIAL_UNDONE: "REIMBURSEMENT_UNDO_DENIAL",
  CANCEL_PAYMENT: "REIMBURSEMENT_CANCEL_PAYMENT",
};

/** What was decided last. The payment that follows an approval takes nothing of it back, whether it arrives or not. */
function lastDecision({ statusHistory }: Entity<"Reimbursement">) {
  const steps = nodesOf(statusHistory);
  // With PAID, APPROVED, AWAITING_TIER2_APPROVAL, the newest first, the result is APPROVED, so the
  // submitter's alert stays.
  const isAfterPayment = steps[0]?.status === "PAID" || steps[0]?.status === "PAYMENT_FAILED";
  return isAfterPayment ? steps.find(({ status }) => status === "APPROVED") : steps[0];
}

function alertsOf(store: Store, reimbursement: Entity<"Reimbursement">) {
  const { id, amount, mileage, budget, user, insertedAt } = reimbursement;
  const info = { id, external_reimbursement_id: id, amount, mileage, budget_name: budget?.name };
  const latest = lastDecision(reimbursement);
  // An empty history counts as CREATED, which news doesn't list, so the submitter gets no alert.
  const type = news[latest?.status ?? "CREATED"];
  const told = type && alertOf(type, reimbursement, { user, at: latest?.insertedAt, info, initiator: latest?.actor });
  // reviewersOf can still show the budget's slot as WAITING when an administrator approved without
  // it, so the slots alone don't tell whether to ask anybody.
  if (!isAwaitingApproval(reimbursement)) return told ? [told] : [];
  const next = reviewersOf(store, reimbursement).find(({ status }) => status === "WAITING");
  const asked = (next?.eligibleReviewers ?? []).map((approver) =>
    alertOf("REIMBURSEMENT_REQUEST", reimbursement, { user: approver, at: insertedAt, info, initiator: user }),
  );
  return told ? [...asked, told] : asked;
}

/** Whoever is to decide hears of a reimbursement, and its submitter what became of it last. */
export const derived: Feature["derived"] = {
  Alert: (store) =>
    store
      .all("Reimbursement")
      .filter(({ retiredAt }) => !retiredAt)
      .flatMap((reimbursement) => alertsOf(store, reimbursement)),
};
