/*
 * Turns a draft and its terms into the inputs of the two mutations that make cards. The draft
 * supplies what was entered, the terms what follows from the budget, such as whether the card
 * recurs.
 */
import { AllocationInterval, CardType } from "~/app/core/schemaEnums";
import type { CreateCardInput, CreateVirtualCardForBudgetInput } from "~/generated/api";
import type { CardDraft } from "./cardDraft";
import { type CardTerms, fundsOf } from "./cardTerms";

// What the backend is told of a new card. Before the form is complete, the ids may be empty.

export const vendorCardInput = (draft: CardDraft, terms: CardTerms): CreateVirtualCardForBudgetInput => ({
  name: draft.name,
  budgetId: draft.budgetId,
  ownerId: draft.holder?.id ?? "",
  type: terms.isRecurring ? CardType.RECURRING : CardType.ONE_TIME,
  allocationInterval: terms.isRecurring ? AllocationInterval.MONTHLY : null,
  ...fundsOf(draft, terms),
  expiresAt: draft.expiresAt,
  receiptOverride: draft.receiptOverride,
  selectedTags: draft.tags,
});

/**
 * Sends neither owner nor amount: the allocation named here stands for both the person and the
 * money.
 */
export const memberCardInput = (draft: CardDraft, terms: CardTerms): CreateCardInput => ({
  name: draft.name,
  userAllocationId: terms.allocationId ?? "",
  receiptOverride: draft.receiptOverride,
  selectedTags: draft.tags,
});
