/*
 * Takes a funds request from asking to its end: it is created as PENDING and then withdrawn,
 * decided by somebody with the right to, or denied by `settle` once it can't be granted. Decisions
 * of both kinds go through `close`, which marks the request and records the event; an approval
 * passes through `give` first. Requests are the store's own objects, changed in place, so an error
 * has to come before the first assignment to leave them untouched.
 */
import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";
import { activeAllocation, seriesWith } from "../budgets/allocations";
import { balanceOf } from "../budgets/amounts";
import { record } from "../budgets/events";
import { changeFunds, limitFor, refuseFrozen } from "../budgets/money";
import { budgetPermissions, mayManage } from "../budgets/rights";
import { now } from "../clock";
import type { Fields } from "../features";
import type { Entity, Store } from "../store";

type Request = Entity<"UserAllocationRequest">;

const refuse = (reason = "not_authorized"): never => {
  throw new GraphQLError(reason);
};

/** Moves the money. It goes to what the person has of the budget today: their part of a former period is closed. */
function give(store: Store, { sendingAccount, requester, amount }: Request) {
  const allocation = activeAllocation(store, sendingAccount, requester)!;
  // Works back from the balance that is wanted to the limit: with 20,000 left and 5,000 asked for,
  // `limitFor` is asked for the limit that goes with 25,000.
  changeFunds(store, [
    [allocation, { limit: limitFor(store, allocation, balanceOf(store, allocation) + (amount ?? 0)) }],
  ]);
  return allocation;
}

type Decision = Pick<Types["UserAllocationRequest"], "resolution" | "resolutionNote" | "resolver">;

/**
 * Changes the stored request itself, so nothing has to be saved afterwards. The resolver is also
 * the one named in the event, and may be null when `settle` runs without a person.
 */
function close(store: Store, request: Request, decision: Decision) {
  const { sendingAccount: budget, requester, amount } = Object.assign(request, decision, { resolvedAt: now() });
  const told = { ...decision, amount, allocationUser: requester, requester };
  record(store, "AllocationRequestResolved", { budget: budget!, by: decision.resolver, about: [requester] }, told);
}

/** Why nobody can give somebody the funds any more for which they have asked. */
function obstacleTo(store: Store, { sendingAccount: budget, requester }: Request): string | undefined {
  // The first reason that holds becomes the note, so a retired budget is named even if the person
  // has no part in it either.
  if (budget?.retired) return "The budget was retired.";
  const part = activeAllocation(store, budget, requester);
  if (!part) return "No longer in this budget.";
  return part.shareBudgetFunds ? "Has full access to the budget's funds now." : undefined;
}

/** Denies what can't be granted any more. */
export function settle(store: Store, resolver: Entity<"User"> | null) {
  for (const request of store.all("UserAllocationRequest")) {
    // Gives false for a request that was decided, which keeps its earlier note, resolver and time
    // from being overwritten.
    const resolutionNote = request.resolution === "PENDING" && obstacleTo(store, request);
    if (resolutionNote) close(store, request, { resolution: "DENIED", resolutionNote, resolver });
  }
}

export const fields: Fields = {
  UserAllocationRequest: {
    // While a request waits, this follows the person's present part in the budget, which can
    // change with a new period. Once decided, or if there is no such part, the stored one is
    // shown.
    receivingAccount: ({ resolution, sendingAccount, requester, receivingAccount }, _, { store }) =>
      (resolution === "PENDING" && activeAllocation(store, sendingAccount, requester)) || receivingAccount,
  },
  Mutation: {
    createUserAllocationRequest(_, { input }, context) {
      const { store, user } = context;
      refuseFrozen(user);
      const budget = store.find("Budget", input.sendingAccountId);
      const receivingAccount = activeAllocation(store, budget, user);
      // The defaults stand in for absent arguments only; a null for `requesterId` isn't replaced
      // and is refused below.
      const { amount, note, requesterId = user.id, receivingAccountId = receivingAccount?.id } = input;
      // Who names their part may have seen it before the present period began.
      const isOwn = receivingAccount && seriesWith(store, receivingAccount).some(({ id }) => id === receivingAccountId);
      // Somebody with no active part in the budget ends here too, since `isOwn` is then undefined.
      if (requesterId !== user.id || !isOwn) refuse();
      if (budget.company !== user.company || !budgetPermissions(budget, context).requestFunds) refuse();
      if (amount <= 0 || !note) refuse("Validation Error: an amount and a reason are needed");
      store.add("UserAllocationRequest", {
        requester: user,
        sendingAccount: budget,
        receivingAccount,
        amount,
        note,
        requestedAt: now(),
        resolution: "PENDING",
      });
      record(store, "AllocationRequested", { budget, by: user, about: [user] }, { amount, note, allocationUser: user });
      return { user };
    },

    deleteUserAllocationRequest(_, { input: { id } }, { store, user }) {
      const { requester, resolution, sendingAccount, amount } = store.find("UserAllocationRequest", id);
      // Only a pending request can go: an approved one has moved money, and the record of why must
      // stay.
      if (requester !== user || resolution !== "PENDING") refuse();
      store.remove("UserAllocationRequest", id);
      const deed = { budget: sendingAccount!, by: user, about: [user] };
      record(store, "AllocationRequestWithdrawn", deed, { amount, allocationUser: user });
      return { deletedUserAllocationRequestId: id, user };
    },

    resolveUserAllocationRequest(_, { input: { id, resolution, resolutionNote } }, context) {
      const { store, user: resolver } = context;
      refuseFrozen(resolver);
      const request = store.find("UserAllocationRequest", id);
      const { sendingAccount: budget, requester } = request;
      // Rights come before the state of the request, so a caller without them gets the same answer
      // whether or not it was decided.
      if (budget?.company !== resolver.company || requester === resolver || !mayManage(context, budget!)) refuse();
      // PENDING is no answer either: it would leave the request open, yet marked with a resolver
      // and a time.
      if (request.resolution !== "PENDING" || resolution === "PENDING") refuse("This request was decided already");
      // Must come before `close`: if the budget lacks the funds, `give` throws and the request
      // stays pending, to be approved another day.
      if (resolution === "APPROVED") request.receivingAccount = give(store, request);
      close(store, request, { resolution, resolutionNote, resolver });
      return { userAllocationRequest: request };
    },
  },
};
