/*
 * Holds the rules for stopping, releasing, deleting and activating cards, and for choosing the
 * allocation a user spends from. The mutations that take a card's id fetch it through `seenCard`,
 * then check the right that their own step needs, and change the card only after that. Deleting a
 * card and replacing it by a newly activated one both end in `retireCard`, so money and flags are
 * handled alike.
 */
import { GraphQLError } from "graphql";
import type { FrozenReason, Types } from "~/generated/api";
import { isSpendable } from "../budgets/allocations";
import { record } from "../budgets/events";
import { refuseFrozen, retireAllocation } from "../budgets/money";
import { now } from "../clock";
import { visibilityFor } from "../company/visibility";
import type { Context, Fields } from "../features";
import type { Entity, Store } from "../store";
import { allocationOf, cardPermissions, isPhysical, isVendorCard, mayToggle } from "./cards";

/** The card with this id, when the caller may see it and do something with cards at all. */
export function seenCard(context: Context, id: string): Entity<"Card"> {
  // A frozen user is refused before the card is even looked up.
  refuseFrozen(context.user);
  const card = context.store.find("Card", id);
  // A deleted card and one out of the caller's sight give the same error, so the answer doesn't
  // tell which it was.
  if (card.deleted || !visibilityFor(context)(card)) throw new GraphQLError("not_authorized");
  return card;
}

/** Who stopped a card that nobody gave a reason for. */
function freezer({ user }: Context, card: Entity<"Card">): FrozenReason {
  // Comes first, so an admin who stops somebody else's card replaces even a suspicion as the
  // reason.
  if (card.user !== user && user.companyAdmin) return "FROZEN_BY_ADMIN";
  if (card.frozenReason === "SUSPICIOUS_ACTIVITY") return card.frozenReason; // or it would pay again without the question
  return card.user === user ? "FROZEN_BY_OWNER" : "FROZEN_BY_BUDGET_OWNER";
}

export function freeze(context: Context, card: Entity<"Card">, reason?: FrozenReason | null) {
  // A reason that was given wins; `freezer` is asked only when it is null or left out.
  Object.assign(card, { frozen: true, frozenReason: reason ?? freezer(context, card), frozenAt: now() });
}

/** Takes a card out of use. What a vendor card had left returns to its budget. */
export function retireCard(store: Store, card: Entity<"Card">) {
  // Only a vendor card's allocation is retired; that of any other card is left as it is.
  const allocation = isVendorCard(card) && allocationOf(store, card);
  if (allocation) retireAllocation(store, allocation as Entity<"UserAllocation">);
  // The card stays in the store with a mark, so whoever lists cards has to leave out the deleted
  // ones, as `seenCard` and the activation below do.
  Object.assign(card, { deleted: true, activationStatus: "NOT_ACTIVATED" });
}

/** A physical card that was stopped for fraud can go, and so can one that its holder reports now. */
const isLostToFraud = (card: Types["Card"], reason: string | null | undefined) =>
  isPhysical(card) && (reason === "FRAUD_CONFIRMED" || card.frozenReason === "CONFIRMED_FRAUD");

export const fields: Fields = {
  Mutation: {
    freezeUnfreezeCard(_, { input: { cardId, shouldFreeze, reason } }, context) {
      const card = seenCard(context, cardId);
      // Whoever stopped it, its holder can say that it was stolen.
      const isReport = shouldFreeze && reason === "CONFIRMED_FRAUD" && card.user === context.user;
      if (!isReport && !mayToggle(context, card)) throw new GraphQLError("not_authorized");
      // Reason and time are cleared together with the flag; a reason left behind would still count
      // in `freezer` and `isLostToFraud`.
      if (shouldFreeze) freeze(context, card, reason);
      else Object.assign(card, { frozen: false, frozenReason: null, frozenAt: null });
      return { card };
    },
    unblockCard(_, { input }, context) {
      const card = seenCard(context, input.cardId);
      // Being able to see the card isn't enough here: only its holder may lift the block. Whether
      // it is frozen stays unchanged.
      if (card.user !== context.user) throw new GraphQLError("not_authorized");
      card.blocked = false;
      return { card };
    },
    deleteCard(_, { input: { cardId, reason } }, context) {
      const card = seenCard(context, cardId);
      const { delete: isAllowed, requestPhysical } = cardPermissions(card, context);
      // There are two ways in: the plain right to delete, or a physical card lost to fraud whose
      // holder may request another.
      if (!isAllowed && !(isLostToFraud(card, reason) && requestPhysical)) throw new GraphQLError("not_authorized");
      retireCard(context.store, card);
      const deed = { budget: card.budget!, by: context.user, about: [card, card.user] };
      if (card.budget) record(context.store, "BudgetCardRemoved", deed, { deleted: true, card });
      return { deletedCardId: card.id };
    },
    activateCardByUserId(_, { input: { userId, lastFour } }, context) {
      const { store, user } = context;
      refuseFrozen(user);
      if (userId !== user.id) throw new GraphQLError("not_authorized");
      // The list is made before anything changes, so it holds both the new card and those it
      // replaces.
      const own = store.all("Card").filter((card) => card.user === user && isPhysical(card) && !card.deleted);
      const card = own.find((one) => one.activationStatus === "NOT_ACTIVATED" && one.lastFour === lastFour);
      if (!card) return null;
      // Must run before the new card is marked as activated, or the loop would retire that one
      // too.
      for (const former of own) if (former.activationStatus === "ACTIVATED") retireCard(store, former);
      card.activationStatus = "ACTIVATED";
      // An order marked like this is passed over by `settle`, even if the card is deleted later.
      for (const order of store.all("CardOrder")) if (order.card === card) order.status = "ACTIVATED";
      return { card };
    },
    activateUserAllocation(_, { input: { userId, userAllocationId } }, { store, user }) {
      refuseFrozen(user);
      const allocation = store.find("UserAllocation", userAllocationId);
      // An allocation of an earlier budget period can't be made the active one.
      const isCurrent = allocation.budgetPeriod === allocation.budget?.activeBudgetPeriod;
      const isUsable = isCurrent && !allocation.isVendorCard && isSpendable(allocation);
      if (userId !== user.id || allocation.user !== user || !isUsable) throw new GraphQLError("not_authorized");
      user.activeUserAllocation = allocation;
      return { user };
    },
  },
};
