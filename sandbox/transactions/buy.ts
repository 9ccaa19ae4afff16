/*
 * Records a card's purchase as a transaction, with its merchant, its payer and pre-filled tags.
 * buy puts the fields together first, since prefilledTags works on the unfinished transaction,
 * then stores them and hands the stored entity to beginReview if it has settled. It doesn't check
 * whether the card may pay.
 */
import type { Types } from "~/generated/api";
import { allocationsIn } from "../budgets/amounts";
import { periodAt } from "../budgets/periods";
import { isVendorCard } from "../cards/cards";
import { now } from "../clock";
import { programOf } from "../company/programs";
import { connection } from "../connection";
import { type MerchantKey, merchantFields, merchants } from "../merchants/merchants";
import { ruleFor } from "../rules/rules";
import type { Entity, Store } from "../store";
import { defaultOf } from "../tags/defaults";
import { addTags, isCompleted } from "../tags/tags";
import { beginReview } from "./review";

/** What pays for a card's purchase on a day. */
const payerOf = (store: Store, card: Entity<"Card">, budget: Types["Card"]["budget"], at: number) =>
  allocationsIn(store, periodAt(store, budget, at)).find((allocation) =>
    isVendorCard(card) ? allocation.card === card : allocation.user === card.user && !allocation.isVendorCard,
  );

/** The card fills in what it was told to, then the company's rules what is still empty, and then its holder's defaults. */
function prefilledTags(store: Store, card: Entity<"Card">, purchase: Types["Transaction"]) {
  const tags = addTags(store, purchase.budget);
  for (const tag of tags) {
    const ofCard = card.tags?.find(({ tagType }) => tagType === tag.tagType);
    const ofHolder = defaultOf(store, card.user!, tag.tagType!).tagValues ?? [];
    // A card's tag that isn't completed is passed over, and the rule or the holder's default gets
    // its turn.
    if (ofCard && isCompleted(ofCard)) {
      const { selectedTagValues, selectedUsers, note } = ofCard;
      Object.assign(tag, { selectedTagValues, selectedUsers, note, updateMethod: "CARD_DEFAULT" });
      continue;
    }
    // A matching rule wins over the holder's defaults, which are used only where no rule is found.
    const ofRule = ruleFor(store, purchase, tag.tagType);
    if (ofRule) {
      const { tagValues, updateMethod } = ofRule;
      Object.assign(tag, { selectedTagValues: connection(tagValues), updateMethod });
    } else if (ofHolder.length) {
      Object.assign(tag, { selectedTagValues: connection(ofHolder), updateMethod: "USER_DEFAULT" });
    }
  }
  return tags;
}

/**
 * number and merchant only steer buy. They are taken out of the input before the rest is spread
 * into the fields.
 */
export type Purchase = Types["Transaction"] & { number?: number; merchant?: MerchantKey; amount: number };

/** Pays with a card, as the card network would report it. Once it has settled it goes to its approvers. */
export function buy(
  store: Store,
  card: Entity<"Card">,
  { number, merchant = "stationery", occurredAt = now(), clearedAt = null, ...others }: Purchase,
): Entity<"Transaction"> {
  // A physical card draws on its holder's active allocation and falls back to its own budget.
  // Other cards use their own budget.
  const budget = card.type === "PHYSICAL" ? (card.user?.activeUserAllocation?.budget ?? card.budget) : card.budget;
  // The remaining input is spread last, so a caller can override any default above it. decline
  // relies on this to turn the purchase into a DECLINE.
  const fields: Types["Transaction"] = {
    company: card.company,
    companyProgram: programOf(card),
    user: card.user,
    card,
    budget,
    userAllocation: payerOf(store, card, budget, clearedAt ?? occurredAt ?? 0),
    ...merchantFields(store, merchant),
    type: clearedAt ? "CLEAR" : "AUTHORIZATION",
    subtype: clearedAt ? "CLEARED" : "AUTHORIZATION",
    occurredAt,
    authorizedAt: occurredAt,
    clearedAt,
    threeDsStatus: "place" in merchants[merchant] ? null : "ACCEPTED",
    isLocked: false,
    isBillable: false,
    syncStatus: "NOT_SYNCED",
    receipts: [],
    ...others,
  };
  // Tags from the caller, even an empty list, keep the pre-filling from running.
  fields.tags ??= prefilledTags(store, card, fields);
  const purchase = number ? store.entity("Transaction", number, fields) : store.add("Transaction", fields);
  // Looks at the stored type and not at clearedAt, so a purchase overridden to DECLINE starts no
  // review even if it has a clearing date.
  if (purchase.type === "CLEAR") beginReview(store, purchase, null, clearedAt ?? undefined);
  return purchase;
}
