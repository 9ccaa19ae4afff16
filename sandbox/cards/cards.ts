/*
 * Works out what pays for a card, when it stops paying, and who may see or change it, and offers
 * the answers as GraphQL fields. Funds depend on the kind of card: a physical one follows its
 * holder's active allocation, a vendor card has an allocation of its own, and other virtual cards
 * use what the holder has in the card's budget. Rights are worked out for each caller, and lists
 * are filtered by visibility before they are paged.
 */
import type { Types } from "~/generated/api";
import { activeAllocation } from "../budgets/allocations";
import { allocationsIn, withInner } from "../budgets/amounts";
import { mayManage } from "../budgets/rights";
import { now, toSeconds } from "../clock";
import { visibilityFor } from "../company/visibility";
import { connection, type Rank } from "../connection";
import type { Context, Feature, Fields } from "../features";
import { isStoppedForFraud } from "../fraud/suspicion";
import type { Entity, Store } from "../store";

type Card = Types["Card"];

export const isPhysical = ({ type }: Card): boolean => type === "PHYSICAL";
export const isVendorCard = ({ fundType }: Card): boolean => fundType === "BUDGET";

/** The first second on which a card doesn't pay any more. */
export function expiryOf({ fullExpirationDate }: Card): number {
  // The day after the last one is taken, at midnight, so a card pays throughout its last day: 31
  // 01 2024 becomes day 32 of month 0, which Date turns into 1 February.
  const [day, month, year] = (fullExpirationDate ?? "").split(" ").map(Number);
  return toSeconds(new Date(year!, month! - 1, day! + 1));
}

/** Whether it pays no more: its own last day is over, or that of its money. */
export function hasExpired(store: Store, card: Card): boolean {
  // A card without an allocation is judged by its own date alone.
  const { expiresAt } = allocationOf(store, card) ?? {};
  return expiryOf(card) <= now() || Boolean(expiresAt && expiresAt <= now());
}

/** A new card of a frozen company waits with the others. */
export const stateOfNew = ({ company }: Types["User"]): Card =>
  company?.status === "frozen"
    ? { frozen: true, frozenReason: "COMPANY_FROZEN", frozenAt: now() }
    : { frozen: false, blocked: false };

/** What pays for a card: a vendor card's own funds, else its holder's. */
export function allocationOf(store: Store, card: Card): Types["UserAllocation"] | null | undefined {
  // The card's own budget isn't looked at here, so a physical card moves along when its holder's
  // active allocation changes.
  if (isPhysical(card)) return card.user?.activeUserAllocation;
  if (!isVendorCard(card)) return activeAllocation(store, card.budget, card.user);
  // Searched in the active period, so a vendor card's funds change with the period. Retired
  // allocations are passed over.
  return allocationsIn(store, card.budget?.activeBudgetPeriod).find(
    (allocation) => allocation.card === card && !allocation.retired,
  );
}

/**
 * A stop for fraud is for good, and a frozen company's card waits for the company. What an administrator has stopped,
 * administrators alone set free.
 */
export function mayToggle(context: Context, card: Card): boolean {
  const { frozen, frozenReason: reason } = card;
  // Comes before the administrator's check, since these two stops bind administrators as well.
  if (isStoppedForFraud(card) || (frozen && reason === "COMPANY_FROZEN")) return false;
  if (context.user.companyAdmin) return true;
  // Any other reason, such as FROZEN_BY_ADMIN, ends it here even for someone who manages the
  // budget.
  if (frozen && reason && !["FROZEN_BY_OWNER", "FROZEN_BY_BUDGET_OWNER", "SUSPICIOUS_ACTIVITY"].includes(reason)) {
    return false;
  }
  if (isVendorCard(card) && mayManage(context, card.budget!)) return true;
  // A holder whose vendor card was stopped by the budget's owner passes the list above and is
  // refused here, while the owner has already been let through.
  return card.user === context.user && reason !== "FROZEN_BY_BUDGET_OWNER";
}

export function cardPermissions(card: Card, context: Context): Types["CardPermittedActions"] {
  const { user } = context;
  const isOwn = card.user === user;
  // Managing a budget counts for vendor cards only; it gives no say over the cards on which
  // members spend their own funds.
  const manages = Boolean(user.companyAdmin) || (isVendorCard(card) && mayManage(context, card.budget!));
  const isVirtual = !isPhysical(card);
  return {
    activateForUser: isOwn && !isVirtual,
    addToDigitalWallet: isOwn && card.activationStatus === "ACTIVATED" && !card.frozen,
    delete: isVirtual && (isOwn || manages),
    reassignVirtualCard: isVirtual && manages,
    requestPhysical: !isVirtual && (isOwn || Boolean(user.companyAdmin)),
    toggleFrozen: mayToggle(context, card),
    update: isVendorCard(card) && manages,
    updateMember: isVirtual && !isVendorCard(card) && (isOwn || Boolean(user.companyAdmin)),
    view: visibilityFor(context)(card),
    viewSensitive: isOwn,
  };
}

/** Physical cards first, for every caller alike. */
const inOrder = (card: Entity<"Card">): Rank => [isPhysical(card) ? 0 : 1, card.name ?? "", card.id];

/**
 * Name and digits are searched as one text, so "rope 47" finds a card named Rope that ends in
 * 4711. An empty search finds every card.
 */
export function isCardFound({ name, lastFour }: Card, search: string | null | undefined): boolean {
  return `${name} ${lastFour}`.toLowerCase().includes((search ?? "").trim().toLowerCase());
}

/** An empty list restricts nothing. */
const holds = <T>(list: readonly T[] | null | undefined, value: T | null | undefined) =>
  !list?.length || (value != null && list.includes(value));

/**
 * Physical cards count towards the budget their holder is using now, the same one allocationOf
 * draws on.
 */
const budgetOf = (card: Card) => (isPhysical(card) ? card.user?.activeUserAllocation?.budget : card.budget);

/** Whoever meets a card in a colleague's purchase doesn't learn what its holder has. */
function seenFunds(card: Card, _: unknown, context: Context) {
  const funds = allocationOf(context.store, card);
  // Null instead of an error, so the rest of the card can still be shown.
  return funds && visibilityFor(context)(funds) ? funds : null;
}

export const fields: Fields = {
  User: {
    allCards(user, { search, materialTypes, types, budgets, deleted, excludeFrozen, ...page }, context) {
      const canSee = visibilityFor(context);
      // Deleted cards are listed only on request, and then without the others; a missing argument
      // counts as false.
      const found = context.store
        .all("Card")
        .filter(
          (card) =>
            card.user === user &&
            canSee(card) &&
            Boolean(card.deleted) === Boolean(deleted) &&
            !(excludeFrozen && card.frozen) &&
            isCardFound(card, search) &&
            holds(materialTypes, card.materialType) &&
            holds(types, card.cardType) &&
            holds(budgets, budgetOf(card)?.id),
        );
      return connection(found, page, inOrder);
    },
    cardsFrozenByPolicy: (user, _, context) =>
      context.store
        .all("Card")
        .filter((card) => card.user === user && card.frozenReason === "OUT_OF_POLICY_COMPLIANCE")
        .filter(visibilityFor(context)),
  },
  Budget: {
    allCards(budget, { search, ...page }, context) {
      const inside = withInner(context.store, budget as Entity<"Budget">);
      // Physical cards are left out, though their records may name a budget.
      const cards = context.store
        .all("Card")
        .filter((card) => inside.includes(card.budget as Entity<"Budget">))
        .filter((card) => !isPhysical(card) && !card.deleted && isCardFound(card, search))
        .filter(visibilityFor(context));
      return connection(cards, page, inOrder);
    },
  },
  Card: {
    budget: budgetOf,
    userAllocation: seenFunds,
    // Goes through seenFunds, so the limit is hidden from the same people as the allocation.
    limit: (card, _, context) => seenFunds(card, _, context)?.limit,
    // The record may keep an old reason after the card is set free.
    frozenReason: ({ frozen, frozenReason }) => (frozen ? frozenReason : null),
    permittedActions: (card, _, context) => cardPermissions(card, context),
  },
};

export const visible: Feature["visible"] = {
  // Uses budgetOf, so for a physical card the right to manage is checked against its holder's
  // active budget.
  Card: (card, viewer) => viewer.seesAll || card.user === viewer.user || viewer.mayManage(budgetOf(card)),
};
