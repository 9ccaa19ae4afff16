/*
 * Writes the history of a reimbursement and reads back from it which approvals are given and which
 * are still to come. addStep puts the newest step in front, and currentRound and reviewersOf
 * depend on that order. The role stored with a step is the one its actor had at that time, and it
 * later decides which slot a denial fills.
 */
import type { ReimbursementActorRole, Types } from "~/generated/api";
import { now } from "../clock";
import { connection, nodesOf } from "../connection";
import type { Entity, Store } from "../store";
import { eligibleFor } from "../transactions/approvers";

type Reimbursement = Types["Reimbursement"];
type Step = Types["ReimbursementStatusChange"];

const slots = ["BUDGET_OWNER", "ADMIN"] as const;

const eligible = (store: Store, { user, budget }: Reimbursement, slot: (typeof slots)[number]) =>
  eligibleFor(store, { user, budget, company: user?.company }, slot);

/** Who decides on it: for the budget, and finally. Nobody decides on their own where there is somebody else. */
export const rolesOn = (store: Store, reimbursement: Reimbursement, user: Entity<"User">) => ({
  canApprove: eligible(store, reimbursement, "BUDGET_OWNER").includes(user),
  canApproveTierTwo: eligible(store, reimbursement, "ADMIN").includes(user),
});

/**
 * Being the submitter goes before being eligible: an administrator's step on their own
 * reimbursement is stored as SUBMITTER. BUDGET_OWNER is what remains for other people who aren't
 * eligible as ADMIN.
 */
function roleOf(store: Store, reimbursement: Reimbursement, actor: Types["User"] | null): ReimbursementActorRole {
  if (!actor) return "SYSTEM";
  if (actor === reimbursement.user) return "SUBMITTER";
  return rolesOn(store, reimbursement, actor as Entity<"User">).canApproveTierTwo ? "ADMIN" : "BUDGET_OWNER";
}

type Told = { actor: Types["User"] | null; status: Step["status"]; note?: string | null; at?: number };

/** Writes down what became of a reimbursement. */
export function addStep(store: Store, reimbursement: Reimbursement, { actor, status, note, at = now() }: Told): void {
  const step = store.add("ReimbursementStatusChange", {
    actor,
    actorRole: roleOf(store, reimbursement, actor),
    status,
    note: note?.trim() || null,
    insertedAt: at,
    updatedAt: at,
  });
  reimbursement.statusHistory = connection([step, ...nodesOf(reimbursement.statusHistory)]);
}

/** What was decided since it last began to wait, the newest first. */
function currentRound({ statusHistory }: Reimbursement): Step[] {
  const steps = nodesOf(statusHistory);
  // With DENIED, AWAITING_TIER2_APPROVAL, AWAITING_APPROVAL, begin is 2 and the first two steps
  // are the round. Right after an undo begin is 0, so the round is empty and both slots wait
  // again. Without such a step the whole history counts.
  const begin = steps.findIndex(({ status }) => status === "AWAITING_APPROVAL" || status?.endsWith("_UNDONE"));
  return steps.slice(0, begin < 0 ? steps.length : begin);
}

/** Each slot with whoever has filled it. */
export function reviewersOf(store: Store, reimbursement: Reimbursement): Types["ReimbursementReviewer"][] {
  const round = currentRound(reimbursement);
  const approvals = {
    BUDGET_OWNER: round.find(({ status }) => status === "AWAITING_TIER2_APPROVAL"),
    ADMIN: round.find(({ status }) => status === "APPROVED"),
  };
  const denial = round.find(({ status }) => status === "DENIED");
  const denied = denial && (denial.actorRole === "ADMIN" ? "ADMIN" : "BUDGET_OWNER");
  return slots.map((approverType) => {
    // A denial goes before an approval in its slot and leaves the other alone: when an
    // administrator denies after the budget's approval, BUDGET_OWNER stays APPROVED and ADMIN is
    // DENIED.
    const decision = denied === approverType ? denial : approvals[approverType];
    if (!decision) {
      return { approverType, status: "WAITING", eligibleReviewers: eligible(store, reimbursement, approverType) };
    }
    return {
      approverType,
      status: decision === denial ? "DENIED" : "APPROVED",
      reviewedBy: decision.actor,
      reviewedAt: decision.insertedAt,
      eligibleReviewers: [],
    };
  });
}
