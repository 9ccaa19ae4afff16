/*
 * Carries out decisions on reimbursements and tells callers which of them are open. A mutation
 * goes through decideOne, which refuses frozen users and reimbursements they may not see; decide
 * then works out the roles, asks the deed's isOpen and runs it. A run changes the money or the
 * status first and writes the step to the history afterwards. rightsOn asks the same isOpen, so a
 * new condition belongs there and not in a mutation.
 */
import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";
import { record } from "../budgets/events";
import { refuseFrozen } from "../budgets/money";
import { visibilityFor } from "../company/visibility";
import type { Context, Fields } from "../features";
import type { Entity, Store } from "../store";
import { addStep, rolesOn } from "./approvers";
import { type Decision, returnFunds, takeFunds } from "./funds";
import { canBePaidByBank, orderPayment, stopPayment } from "./payouts";
import { isAwaitingApproval, stageOf } from "./stages";

type Reimbursement = Entity<"Reimbursement">;
type Roles = ReturnType<typeof rolesOn>;

type Deed = {
  /** Whether somebody with these roles can do it now. */
  isOpen(reimbursement: Reimbursement, roles: Roles): boolean;
  run(store: Store, reimbursement: Reimbursement, decision: Decision, roles: Roles): void;
};

const isDecider = ({ canApprove, canApproveTierTwo }: Roles) => canApprove || canApproveTierTwo;

/**
 * Somebody with both roles is judged as an administrator, here and in approve, so their one
 * approval is the final one and needs no earlier approval for the budget.
 */
const isAwaited = (reimbursement: Reimbursement, { canApprove, canApproveTierTwo }: Roles) =>
  canApproveTierTwo ? isAwaitingApproval(reimbursement) : canApprove && stageOf(reimbursement) === "BUDGET_APPROVAL";

function tell(
  store: Store,
  type: "ReimbursementRequestApproved" | "ReimbursementRequestDenied",
  { budget, user, amount }: Reimbursement,
  { actor, at, note }: Decision,
) {
  const told = type === "ReimbursementRequestApproved" ? { approvalNote: note } : { denialNote: note };
  record(store, type, { budget: budget!, by: actor, at, about: [user] }, { amount, forUser: user, ...told });
}

/** All that can become of a reimbursement by somebody's decision. */
const deeds = {
  approve: {
    isOpen: isAwaited,
    run(store, reimbursement, decision, { canApproveTierTwo }) {
      // The money is dealt with before the step and the event are written. If one of these calls
      // throws, the history doesn't tell of an approval that failed.
      if (canApproveTierTwo) {
        takeFunds(store, reimbursement, decision);
        orderPayment(store, reimbursement);
      } else reimbursement.status = "AWAITING_TIER2_APPROVAL";
      // Takes over the status that the branch above has left, so it has to come after it. From a
      // budget's approver that is AWAITING_TIER2_APPROVAL, by which reviewersOf knows that the
      // first slot is filled.
      addStep(store, reimbursement, { ...decision, status: reimbursement.status });
      tell(store, "ReimbursementRequestApproved", reimbursement, decision);
    },
  },
  deny: {
    isOpen: isAwaited,
    run(store, reimbursement, decision) {
      reimbursement.status = "DENIED";
      addStep(store, reimbursement, { ...decision, status: "DENIED" });
      tell(store, "ReimbursementRequestDenied", reimbursement, decision);
    },
  },
  undoApproval: {
    // The first approval can be undone by either role, the final one by an administrator and only
    // while the stage is READY_TO_PAY.
    isOpen: (reimbursement, roles) =>
      stageOf(reimbursement) === "ADMIN_APPROVAL"
        ? isDecider(roles)
        : roles.canApproveTierTwo && stageOf(reimbursement) === "READY_TO_PAY",
    run(store, reimbursement, decision) {
      // Has to be read before the status is overwritten below, or a final approval would be
      // written down as APPROVAL_UNDONE. Either way the reimbursement goes back to the very
      // beginning: a status ending in _UNDONE starts a new round, in which both slots are empty.
      const isFinal = reimbursement.status === "APPROVED";
      returnFunds(store, reimbursement, decision);
      Object.assign(reimbursement, { status: "AWAITING_APPROVAL", fulfillmentType: null });
      addStep(store, reimbursement, { ...decision, status: isFinal ? "TIER2_APPROVAL_UNDONE" : "APPROVAL_UNDONE" });
    },
  },
  undoDenial: {
    // It needn't be the person who denied it: anybody who could decide on it may take the denial
    // back.
    isOpen: (reimbursement, roles) => reimbursement.status === "DENIED" && isDecider(roles),
    run(store, reimbursement, decision) {
      reimbursement.status = "AWAITING_APPROVAL";
      addStep(store, reimbursement, { ...decision, status: "DENIAL_UNDONE" });
    },
  },
  markPaid: {
    isOpen: (reimbursement, { canApproveTierTwo }) => canApproveTierTwo && stageOf(reimbursement) === "READY_TO_PAY",
    run(store, reimbursement, decision) {
      reimbursement.status = "PAID";
      addStep(store, reimbursement, { ...decision, status: "PAID" });
    },
  },
  cancelPayment: {
    isOpen: (reimbursement, { canApproveTierTwo }) =>
      canApproveTierTwo && ["PAYMENT_PENDING", "PAYMENT_FAILED"].includes(stageOf(reimbursement)),
    run(store, reimbursement, decision) {
      stopPayment(reimbursement);
      addStep(store, reimbursement, { ...decision, status: "CANCEL_PAYMENT" });
    },
  },
  payAgain: {
    isOpen: (reimbursement, { canApproveTierTwo }) =>
      canApproveTierTwo && reimbursement.status === "PAYMENT_FAILED" && canBePaidByBank(reimbursement),
    run(store, reimbursement, decision) {
      orderPayment(store, reimbursement);
      // This becomes the newest APPROVED step, so reviewersOf names whoever ordered the payment
      // again in the ADMIN slot, and the submitter's alert takes its date from here.
      addStep(store, reimbursement, { ...decision, status: "APPROVED" });
    },
  },
} satisfies { [name: string]: Deed };

/**
 * The names stay literal because deeds is checked with satisfies. With a type annotation instead,
 * any string would pass as a name.
 */
type DeedName = keyof typeof deeds;

/** Does it, or refuses. */
export function decide(store: Store, name: DeedName, reimbursement: Reimbursement, decision: Decision): void {
  const deed: Deed = deeds[name];
  // Worked out once, before anything changes, and given to both isOpen and run, so that an
  // approval takes the branch for which it was let in.
  const roles = rolesOn(store, reimbursement, decision.actor);
  // A retired reimbursement, a wrong stage and a missing role get the same answer, so the caller
  // can't tell them apart.
  if (reimbursement.retiredAt || !deed.isOpen(reimbursement, roles)) {
    throw new GraphQLError("not_authorized");
  }
  deed.run(store, reimbursement, decision, roles);
}

/** What the caller may do with a reimbursement. */
export function rightsOn(
  { store, user }: Context,
  reimbursement: Reimbursement,
): Types["ReimbursementPermittedActions"] {
  const roles = rolesOn(store, reimbursement, user);
  const isOpen = (name: DeedName) => !reimbursement.retiredAt && (deeds[name] as Deed).isOpen(reimbursement, roles);
  const isOwn = reimbursement.user === user;
  // Goes by the status, not the stage: after the first approval it is AWAITING_TIER2_APPROVAL, and
  // nobody can edit or delete it until that approval is undone or the request is denied.
  const canChange = !reimbursement.retiredAt && ["AWAITING_APPROVAL", "DENIED"].includes(reimbursement.status!);
  return {
    ...roles,
    edit: canChange && (isOwn || roles.canApproveTierTwo),
    delete: canChange && isOwn,
    undoApproval: isOpen("undoApproval"),
    undoDenial: isOpen("undoDenial"),
    // A payment that has failed is given up by paying it by hand.
    cancelPayment: reimbursement.status === "APPROVED" && isOpen("cancelPayment"),
    markPaid: isOpen("markPaid"),
  };
}

/**
 * For ids that come from a caller. decide doesn't look at visibility itself, so whoever calls it
 * with such an id has to come through here first.
 */
export function seenReimbursement(context: Context, id: string): Reimbursement {
  const reimbursement = context.store.find("Reimbursement", id);
  if (!visibilityFor(context)(reimbursement)) throw new GraphQLError("not_authorized");
  return reimbursement;
}

function decideOne(context: Context, name: DeedName, id: string, note?: string | null) {
  refuseFrozen(context.user);
  const reimbursement = seenReimbursement(context, id);
  // No time is given, so addStep takes the present one. The demo data calls decide directly, with
  // dates in the past.
  decide(context.store, name, reimbursement, { actor: context.user, note });
  return { reimbursement };
}

/** Does it with each that it can be done with, and names those. */
function decideEach(context: Context, name: DeedName, ids: readonly string[], note?: string | null) {
  refuseFrozen(context.user);
  // An id that is named twice is tried once. For a, b, a with b refused, the answer names just a.
  const successReimbursements = [...new Set(ids)].flatMap((id) => {
    try {
      // Each id has its own change with the catch around it, so a refusal doesn't keep the
      // following ids from being tried.
      return context.store.change(() => decideOne(context, name, id, note).reimbursement);
    } catch (error) {
      // A refusal drops the reimbursement from the answer without giving a reason. Other errors
      // aren't about a single reimbursement's rights and end the whole call.
      if (error instanceof GraphQLError) return [];
      throw error;
    }
  });
  return { successReimbursements };
}

export const fields: Fields = {
  Reimbursement: {
    permittedActions: (reimbursement, _, context) => rightsOn(context, reimbursement as Reimbursement),
  },
  Mutation: {
    approveReimbursement: (_, { input }, context) => decideOne(context, "approve", input.id, input.note),
    denyReimbursement: (_, { input }, context) => decideOne(context, "deny", input.id, input.note),
    undoReimbursementApproval: (_, { input }, context) => decideOne(context, "undoApproval", input.id, input.note),
    undoReimbursementDenial: (_, { input }, context) => decideOne(context, "undoDenial", input.id, input.note),
    markReimbursementPaid: (_, { input }, context) => decideOne(context, "markPaid", input.id),
    cancelReimbursementsAch(_, { input }, context) {
      decideOne(context, "cancelPayment", input.reimbursementId, input.note);
      // There is no false to return: a refusal is thrown by decideOne.
      return { success: true };
    },
    resubmitReimbursementsAch(_, { input }, context) {
      decideOne(context, "payAgain", input.reimbursementId);
      return { success: true };
    },
    bulkApproveReimbursements: (_, { input }, context) => decideEach(context, "approve", input.ids, input.note),
    bulkDenyReimbursements: (_, { input }, context) => decideEach(context, "deny", input.ids, input.note),
    bulkMarkReimbursementsPaid: (_, { input }, context) => decideEach(context, "markPaid", input.reimbursementIds),
    // Runs cancelPayment and not markPaid, which is open in READY_TO_PAY only and so would refuse
    // a payment that is pending or has failed.
    bulkPayManually: (_, { input }, context) => decideEach(context, "cancelPayment", input.ids),
    bulkResubmitReimbursementsAch: (_, { input }, context) => decideEach(context, "payAgain", input.reimbursementIds),
  },
};
