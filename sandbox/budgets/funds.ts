/*
 * Sends, transfers and resets what the members of a budget may spend. The mutations take one path:
 * check the user and the input, work out new limits as pairs of an allocation and its changed
 * fields, hand all pairs to changeFunds in one call, and then write the history. The history comes
 * last because it reads the balances afresh to report the result. A refusal is a thrown
 * GraphQLError, so nothing after it runs.
 */
import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";
import type { Context, Fields } from "../features";
import type { Entity, Store } from "../store";
import { activeAllocation } from "./allocations";
import { allocationsIn, balanceOf } from "./amounts";
import { record, snakeCase } from "./events";
import { changeFunds, changesTo, limitFor, refuseFrozen } from "./money";
import { budgetPermissions, mayManage } from "./rights";
import { changeRoles } from "./roles";

type Allocation = Entity<"UserAllocation">;

const refuse = (reason = "not_authorized"): never => {
  throw new GraphQLError(reason);
};

/** The allocation of a member, or of a vendor card by the allocation's own id. Others become members. */
function recipient(context: Context, budget: Entity<"Budget">, id: string): Allocation {
  const { store, user } = context;
  // The id is tried as that of an allocation in the active period first, and only then as a
  // user's.
  const ofCard = allocationsIn(store, budget.activeBudgetPeriod).find((allocation) => allocation.id === id);
  if (ofCard) return ofCard;
  const person = store.find("User", id);
  if (person.company !== user.company) refuse();
  // Whoever has no active allocation joins with the role NONE. The allocation is looked up again
  // afterwards, since there was none to keep from before.
  if (!activeAllocation(store, budget, person)) changeRoles(context, budget, [{ userId: id, role: "NONE" }]);
  return activeAllocation(store, budget, person)!;
}

/**
 * Only works out the change; changeFunds writes it. With a balance of 20_000 and an amount of
 * 5_000, limitFor is asked for the limit that leaves 25_000. A negative amount takes away. An
 * allocation must not appear twice in one batch, as both pairs would start from the same old
 * balance.
 */
const add = (store: Store, allocation: Allocation, amount: number): [Allocation, Types["UserAllocation"]] => [
  allocation,
  { limit: limitFor(store, allocation, balanceOf(store, allocation) + amount) },
];

const datesOf = ({ budgetPeriod }: Types["UserAllocation"]) => ({
  periodStartDate: budgetPeriod?.displayStartDate,
  periodEndDate: budgetPeriod?.displayEndDate,
});

type Actor = Pick<Context, "store" | "user">;

/** Writes into the budget's history what somebody gave to these. */
export function tellSent({ store, user }: Actor, to: Allocation[], amount: number, note?: string | null) {
  // There must be at least one allocation, and all must be of one budget, since the first one's
  // budget gets the event. Call this after changeFunds, or resultingBalance shows the old balance.
  const budget = to[0]!.budget!;
  const deed = { budget, by: user, about: to.flatMap((allocation) => [allocation.user, allocation.card]) };
  const [only, ...others] = to.map((allocation) => ({
    amount,
    resultingBalance: balanceOf(store, allocation),
    ...datesOf(allocation),
    user: allocation.user,
  }));
  // Several recipients make one event with a list of updates. A single one makes an event with the
  // same values laid flat, where user becomes allocationUser.
  if (others.length) record(store, "FundsSentToUsers", deed, { note, updates: [only!, ...others] });
  else {
    const { user: allocationUser, ...sent } = only!;
    record(store, "FundsSentToUser", deed, { ...sent, note, allocationUser });
  }
}

/**
 * Takes field names as the input spells them, so recurringAmount is written down as
 * recurring_amount. The balance is read here, so the change must already be made.
 */
export function tellUpdated({ store, user: by }: Actor, allocation: Allocation, updated: string[]) {
  const { budget, user, card, recurringAmount, isVendorCard } = allocation;
  record(
    store,
    "UserAllocationUpdated",
    { budget: budget!, by, about: [user, card] },
    {
      updatedFields: updated.map(snakeCase),
      balance: balanceOf(store, allocation),
      recurringAmount,
      forSubscriptionCard: isVendorCard,
      allocationUser: user,
      card,
      ...datesOf(allocation),
    },
  );
}

export const fields: Fields = {
  Mutation: {
    addUsersSendFunds(_, { input: { id, users, amount, note } }, context) {
      const { store, user } = context;
      refuseFrozen(user);
      const budget = store.find("Budget", id);
      if (budget.company !== user.company || !budgetPermissions(budget, context).sendFunds) refuse();
      if (amount <= 0 || !users.length) refuse("Validation Error: nothing is sent");
      // The set keeps an id given twice from being paid twice. Each recipient gets the full
      // amount: 5_000 for three people adds 15_000 in all.
      const to = [...new Set(users)].map((one) => recipient(context, budget, one));
      if (to.some(({ shareBudgetFunds }) => shareBudgetFunds)) refuse("Validation Error: somebody shares the funds");
      changeFunds(
        store,
        to.map((allocation) => add(store, allocation, amount)),
      );
      tellSent(context, to, amount, note);
      return { actingOnCompany: user.company?.id };
    },

    transferFunds(_, { input: { userAllocationId, recipientUserIds, amount, note } }, context) {
      const { store, user } = context;
      refuseFrozen(user);
      const from = store.find("UserAllocation", userAllocationId);
      const budget = from.budget as Entity<"Budget">;
      // Users can give away only from their own active allocation, even if they manage the budget.
      const isOpen = from === activeAllocation(store, budget, user) && !budget.retired;
      if (!isOpen || budget.transferFundsOptions !== "SAME_BUDGET") refuse();
      const to = [...new Set(recipientUserIds)].map((id) => activeAllocation(store, budget, store.find("User", id)));
      // Nobody joins the budget through a transfer: a recipient without an active allocation stops
      // the whole of it. So does the sender among the recipients, whose balance would otherwise be
      // set twice in one batch.
      if (!to.length || to.some((one) => !one || one === from || one.shareBudgetFunds)) refuse();
      if (amount <= 0) refuse("Validation Error: nothing is sent");
      // The amount is per recipient, so 5_000 for three people needs a balance of at least 15_000.
      if (from.shareBudgetFunds || balanceOf(store, from) < amount * to.length) refuse("Insufficient funds");
      changeFunds(store, [
        add(store, from, -amount * to.length),
        ...to.map((allocation) => add(store, allocation!, amount)),
      ]);
      tellSent(context, to as Allocation[], amount, note);
      return { actingOnCompany: user.company?.id };
    },

    updateUserAllocations(_, { input: { userAllocationUpdates } }, context) {
      const { store, user } = context;
      refuseFrozen(user);
      // All updates are checked before any is written, because one refusal throws out of the whole
      // map.
      const updates = userAllocationUpdates.map(({ userAllocationId, ...funds }) => {
        const allocation = store.find("UserAllocation", userAllocationId);
        const { budget, budgetPeriod, retired } = allocation;
        if (budget?.company !== user.company || !budgetPermissions(budget!, context).updateAllocations) refuse();
        if (retired || budgetPeriod?.activationState === "budget_activation_past") refuse("The period is over");
        return { allocation, funds };
      });
      // All at once: what some give back can go to others.
      changeFunds(
        store,
        updates.flatMap(({ allocation, funds }) => changesTo(store, allocation, funds)),
      );
      // Names just the fields that the input carried for each allocation.
      for (const { allocation, funds } of updates) tellUpdated(context, allocation, Object.keys(funds));
      // With an empty list there is no first update, and the budget comes back undefined.
      return { budget: updates[0]?.allocation.budget };
    },

    zeroOutUserAllocation(_, { input }, context) {
      const { store, user } = context;
      const userAllocation = store.find("UserAllocation", input.userAllocationId);
      const { budget, budgetPeriod } = userAllocation;
      const isOwn = userAllocation.user === user;
      // The check for a frozen user is left out for one's own allocation, so giving up one's own
      // funds does not depend on it.
      if (!isOwn) refuseFrozen(user);
      if (budget?.company !== user.company || !(isOwn || mayManage(context, budget!))) refuse();
      if (budgetPeriod?.activationState === "budget_activation_past") refuse("The period is over");
      // A balance of zero or below stays as it is, with no entry in the history.
      if (balanceOf(store, userAllocation) > 0) {
        changeFunds(store, [[userAllocation, { limit: limitFor(store, userAllocation, 0) }]]);
        tellUpdated(context, userAllocation, ["amount"]);
      }
      return { userAllocation };
    },
  },
};
