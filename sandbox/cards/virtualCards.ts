/*
 * Creates virtual cards and changes them. New vendor cards get an allocation of their own, which
 * `setFunds` then fills, while member cards get none and need their holder's active allocation in
 * the budget to be spendable. Both kinds are made by `addCard`, which counts them against a daily
 * limit. Someone without the right to create cards in a budget can still replace their own vendor
 * card, within the limits that `checkHeir` sets. Additions and moves are recorded as budget events
 * at the end, once the card is complete.
 */
import { GraphQLError } from "graphql";
import type { Arguments, TagValueAssignment, Types } from "~/generated/api";
import { activeAllocation, addAllocations, isSpendable, seriesWith } from "../budgets/allocations";
import { balanceOf } from "../budgets/amounts";
import { record } from "../budgets/events";
import { refuseFrozen, retireAllocation, setFunds } from "../budgets/money";
import { budgetPermissions } from "../budgets/rights";
import { dayText } from "../clock";
import { connection, nodesOf } from "../connection";
import type { Context, Fields } from "../features";
import { type Entity, perSandbox, type Store } from "../store";
import { changeTags } from "../tags/assignments";
import { addTags } from "../tags/tags";
import { allocationOf, cardPermissions, isVendorCard, stateOfNew } from "./cards";
import { cardKinds, expirationDates } from "./demo";
import { seenCard } from "./use";

type Allocation = Entity<"UserAllocation">;
type NewCard = Arguments["Mutation.createVirtualCardForBudget"]["input"];

/**
 * The return type `never` lets it stand where a value is expected, as in `replacedCard`.
 */
const refuse = (reason = "not_authorized"): never => {
  throw new GraphQLError(reason);
};

const cardsADay = 20;

/** How many cards somebody was given on a day. */
const madeOf = perSandbox(() => new Map<string, number>());

/** Refuses what looks like somebody who makes cards for strangers. The app looks for these words. */
function countCard(store: Store, user: Types["User"]) {
  // Counts by user and local day, so a new day starts at zero under a new key.
  const key = `${user.id} ${dayText(new Date())}`;
  const made = (madeOf(store).get(key) ?? 0) + 1;
  // The 20th card passes and the 21st is refused. The refusal comes before the count is stored, so
  // that stays at 20.
  if (made > cardsADay) refuse("daily virtual card limit reached");
  madeOf(store).set(key, made);
}

/** What fills in the card's purchases from the start. Whoever changes it names all of it. */
function prefilledTags(
  store: Store,
  { tags, budget }: Types["Card"],
  assignments?: readonly TagValueAssignment[] | null,
) {
  // Null leaves the tags as they are, but an empty list is a change: it gives a fresh set from the
  // budget with nothing assigned.
  if (!assignments) return tags;
  const prefilled = addTags(store, budget);
  changeTags(store, prefilled, assignments, "CARD_DEFAULT");
  return prefilled;
}

function addCard(context: Context, fields: Types["Card"], selectedTags: readonly TagValueAssignment[]): Entity<"Card"> {
  const { store, user } = context;
  // The limit goes by the future holder, who may be somebody other than the caller.
  countCard(store, fields.user!);
  if (!fields.name?.trim()) refuse("Validation Error: the card has no name");
  const tags = prefilledTags(store, fields, selectedTags);
  // Later entries win: the given fields beat the defaults, and the prepared tags beat any in the
  // fields.
  const card = store.add("Card", {
    company: user.company,
    brand: "visa",
    activationStatus: "ACTIVATED",
    ...stateOfNew(user),
    ...expirationDates(store, 3 * 365),
    ...fields,
    tags,
  });
  // The number after the colon in the decoded id exists only once the store has added the card, so
  // token and last digits follow in a second step.
  const number = Number(atob(card.id).split(":")[1]);
  // The remainder keeps this between 1000 and 9999: card 7 gives 9659 and card 8 gives 1896. As
  // 1237 and 9000 share no factor, digits repeat only after 9000 numbers.
  return Object.assign(card, { token: `card-${number}`, lastFour: String(1000 + ((number * 1237) % 9000)) });
}

function ownerOf({ store, user }: Context, id: string): Entity<"User"> {
  const owner = store.find("User", id);
  // A holder has to belong to the caller's company and must not be inactive.
  if (owner.company !== user.company || owner.state === "inactive") refuse();
  return owner;
}

/** Moves a vendor card to another budget: what it had left stays behind. */
function moveToBudget(context: Context, card: Entity<"Card">, budget: Entity<"Budget">): Allocation {
  const { store } = context;
  // The right is asked for in the target budget; the caller has already checked the right to
  // update the card.
  if (!budgetPermissions(budget, context).createCards) refuse();
  const former = allocationOf(store, card) as Allocation;
  retireAllocation(store, former);
  card.budget = budget;
  // The new allocation starts without an amount here; `updateCard` passes it on to `setFunds`.
  return addAllocations(store, budget, { isVendorCard: true, card, user: card.user });
}

/** The card whose place a new one takes. */
function replacedCard(context: Context, cardId: string): Entity<"Card"> {
  const card = seenCard(context, cardId);
  // Seeing a card isn't enough to replace it; the caller must be allowed to delete it as well.
  return cardPermissions(card, context).delete ? card : refuse();
}

/** Empties a vendor card that is about to go. One without money of its own keeps its holder's. */
function takeMoneyBack({ store }: Context, card: Entity<"Card">) {
  const allocation = isVendorCard(card) && allocationOf(store, card);
  // Only the allocation is retired. Unlike `retireCard`, this doesn't mark the card as deleted.
  if (allocation) retireAllocation(store, allocation as Allocation);
}

/** Who only holds a vendor card gets another for it: their own, in the same budget, with no more than it had left. */
function checkHeir({ store, user }: Context, { budgetId, ownerId, ...funds }: NewCard, former?: Entity<"Card">) {
  const left = former && isVendorCard(former) ? allocationOf(store, former) : undefined;
  const isOwn = former?.user === user && ownerId === user.id && former.budget?.id === budgetId;
  // A missing card, one that isn't a vendor card, another holder or budget, and a retired budget
  // all end here.
  if (!left || !isOwn || former.budget?.retired) return refuse();
  // A card that shared the budget's funds had no amount of its own to compare with.
  if (left.shareBudgetFunds) return;
  // Each amount is held against its counterpart, and a missing one counts as 0. With 5,000 left,
  // 6,000 is refused, and so is sharing the whole budget.
  const isMore =
    funds.shareBudgetFunds ||
    (funds.amount ?? 0) > balanceOf(store, left) ||
    (funds.recurringAmount ?? 0) > (left.recurringAmount ?? 0) ||
    (funds.funderAmount ?? 0) > (left.funderAmount ?? 0);
  if (isMore) refuse("Insufficient funds on the card that is replaced");
}

function tellNew({ store, user }: Context, card: Entity<"Card">) {
  const deed = { budget: card.budget!, by: user, about: [card, card.user] };
  record(store, "BudgetCardAdded", deed, { new: true, card });
  return { newCardEdge: { cursor: "", node: card } };
}

function tellMoved({ store, user: by }: Context, card: Entity<"Card">, from: Types["Budget"]) {
  const budget = card.budget!;
  const about = [card, card.user];
  // A move is told twice, once in each budget. `deleted: false` sets it apart from a card that is
  // gone, and `new: false` from one just made.
  record(store, "BudgetCardRemoved", { budget: from, by, about }, { deleted: false, toBudgetName: budget.name, card });
  record(store, "BudgetCardAdded", { budget, by, about }, { new: false, fromBudgetName: from.name, card });
}

export const fields: Fields = {
  Card: {
    tags: ({ tags }) => tags ?? [],
    assignedTagValues({ tags }, page) {
      // One entry for each pair of tag and value. Both ids go into the entry's id, so the same
      // value under two tags stays distinct.
      const values = (tags ?? []).flatMap((tag) =>
        nodesOf(tag.selectedTagValues).map((tagValue) => ({
          id: btoa(`CardTagValueAssignment:${tag.id}:${tagValue.id}`),
          note: tag.note,
          tagValue,
        })),
      );
      return connection(values, page);
    },
  },
  Mutation: {
    createVirtualCardForBudget(_, { input }, context) {
      const { store, user } = context;
      refuseFrozen(user);
      const { budgetId, ownerId, name, type, receiptOverride, selectedTags, allocationInterval, ...others } = input;
      // After both steps only the money settings are left in `funds`, which goes to `setFunds` as
      // it is.
      const { replacedCardId, ...funds } = others;
      const budget = store.find("Budget", budgetId);
      const former = replacedCardId ? replacedCard(context, replacedCardId) : undefined;
      const manages = budgetPermissions(budget, context).createCards;
      // Has to come before the money is taken back, because it reads what the former card has
      // left.
      if (!manages) checkHeir(context, input, former);
      if (former) takeMoneyBack(context, former);
      const owner = ownerOf(context, ownerId);
      const kind = type === "ONE_TIME" ? cardKinds.oneTimeVendor : cardKinds.vendor;
      // Someone who doesn't manage the budget can't choose the receipt rule; it is carried over
      // from the former card.
      const settings = {
        name,
        budget,
        user: owner,
        receiptOverride: manages ? receiptOverride : former?.receiptOverride,
      };
      const card = addCard(context, { ...kind, ...settings }, selectedTags ?? []);
      const allocation = addAllocations(store, budget, { isVendorCard: true, card, user: owner });
      setFunds(store, allocation, funds);
      return tellNew(context, card);
    },
    createCard(_, { input: { userAllocationId, name, receiptOverride, selectedTags } }, context) {
      const { store, user } = context;
      refuseFrozen(user);
      const { budget, user: holder } = store.find("UserAllocation", userAllocationId);
      const own = activeAllocation(store, budget, user);
      // The allocation that was named supplies the budget and must be the caller's, but the one
      // tested for spending is the caller's active one there.
      if (holder !== user || !own || !isSpendable(own)) refuse();
      const fields = { ...cardKinds.member, name, budget, user, receiptOverride };
      return tellNew(context, addCard(context, fields, selectedTags ?? []));
    },
    updateCard(_, { input }, context) {
      const { store } = context;
      const { cardId, budgetId, ownerId, name, receiptOverride, tagValueAssignments, ...funds } = input;
      const card = seenCard(context, cardId);
      if (!cardPermissions(card, context).update) refuse();
      const owner = ownerId ? ownerOf(context, ownerId) : card.user;
      const formerBudget = card.budget!;
      const budget = budgetId ? store.find("Budget", budgetId) : formerBudget;
      // Within the same budget the allocation is kept; a move retires it and continues with a new
      // one.
      const allocation =
        budget === formerBudget
          ? (allocationOf(store, card) as Allocation)
          : moveToBudget(context, card, budget as Entity<"Budget">);
      setFunds(store, allocation, funds);
      // Comes after the move, since new tags are built from the budget that the card has by then.
      Object.assign(card, {
        tags: prefilledTags(store, card, tagValueAssignments),
        user: owner,
        name: name ?? card.name,
        receiptOverride: receiptOverride ?? card.receiptOverride,
      });
      // The allocation was made for the former holder, so this card's parts of the series are
      // handed to the new one.
      for (const part of seriesWith(store, allocation)) if (part.card === card) part.user = owner;
      // `tellMoved` reads the target from the card, so the former budget had to be remembered
      // before the move.
      if (budget !== formerBudget) tellMoved(context, card, formerBudget);
      return { card };
    },
    updateMemberCard(_, { input: { cardId, name, tagValueAssignments } }, context) {
      const card = seenCard(context, cardId);
      if (!cardPermissions(card, context).updateMember) refuse();
      const tags = prefilledTags(context.store, card, tagValueAssignments);
      // Only tags and name change here; budget, holder and funds aren't touched.
      Object.assign(card, { tags, name: name ?? card.name });
      return { card };
    },
  },
};
