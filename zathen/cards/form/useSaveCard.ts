/*
 * Saves the card form, either by creating a card or by updating the one being edited. The returned
 * function picks the path. Creating goes straight to the vendor or member mutation, while an
 * update first works out what was edited, fetches the card again and stops if a colleague has
 * touched the same fields. A vendor card that gets another holder needs one more step, the
 * acceptance of terms, before its update is sent. Failures of the mutations all end in the same
 * message.
 */
import { isEqual, pick, pickBy } from "es-toolkit";
import { useUpdateVendorCard } from "~/app/core/cards";
import { type RequestError, useLazyQuery, useStillSo } from "~/app/core/graphql";
import { useCoreNavigation } from "~/app/core/navigation";
import { TermsOfServiceEntity } from "~/app/core/schemaEnums";
import { useCardFailure } from "../useCardFailure";
import { type CardDraft, draftOf, notesOf } from "./cardDraft";
import {
  useAcceptTermsOfService,
  useCreateBudgetCard,
  useCreateMemberCard,
  useUpdateMemberCard,
} from "./cardFormMutations";
import { CARD_FORM_CARD_EDIT_QUERY, type OriginalCard } from "./cardFormQueries";
import { memberCardInput, vendorCardInput } from "./cardInputs";
import { type CardTerms, changedFunds, type FormMode } from "./cardTerms";

/** A card that was just made. */
export type NewCard = { id: string; userAllocation?: { id: string; isVendorCard: boolean | null } | null };

/**
 * What can be edited, as a colleague leaves it. What the card itself spends meanwhile changes nothing about its limit. A
 * switch takes its amount away, so that it goes by this.
 */
function editableOf(card: OriginalCard) {
  // The switches hold amounts here, not booleans. Say somebody turns isLimited off while a
  // colleague raises the limit from 500 to 800: only isLimited counts as edited, and comparing 500
  // with 800 reveals the change, where true against true would hide it.
  const draft = draftOf(card);
  const limit = draft.isLimited ? card.userAllocation?.limit : undefined;
  return { ...draft, limit, isLimited: limit, repeats: draft.repeatedLimit };
}

/** Makes the card of the form, or changes it. */
export function useSaveCard({ original, isEdited }: FormMode, onSaved: (newCard?: NewCard | null) => void) {
  const [createBudgetCard] = useCreateBudgetCard();
  const [createMemberCard] = useCreateMemberCard();
  const [updateVendorCard] = useUpdateVendorCard();
  const [updateMemberCard] = useUpdateMemberCard();
  const [acceptTerms] = useAcceptTermsOfService();
  const tellFailure = useCardFailure();
  const { goBack } = useCoreNavigation();
  const isStillSo = useStillSo();
  const [askAnew] = useLazyQuery(CARD_FORM_CARD_EDIT_QUERY, { errorPolicy: "all" });

  function onFailure(error: RequestError) {
    const title = isEdited ? "Error editing card" : "Error creating card";
    tellFailure(error, { title, message: "Please try again later." });
  }

  // When the form replaces a card instead of editing it, original is set although isEdited is
  // false, and its id goes along as replacedCardId. Only the vendor branch passes it on.
  function create(draft: CardDraft, terms: CardTerms) {
    if (terms.isVendorCard) {
      const input = { ...vendorCardInput(draft, terms), replacedCardId: original?.id };
      createBudgetCard(input, {
        onSuccess: ({ data }) => onSaved(data?.createVirtualCardForBudget?.newCardEdge?.node),
        onFailure,
      });
    } else {
      createMemberCard(memberCardInput(draft, terms), {
        onSuccess: ({ data }) => onSaved(data?.createCard?.newCardEdge?.node),
        onFailure,
      });
    }
  }

  /** Sends only what somebody has edited, and that only if no colleague has changed it meanwhile. */
  async function update(card: OriginalCard, saved: CardDraft, draft: CardDraft, terms: CardTerms) {
    // Compares by content, so tags rebuilt with equal entries don't count as edited. Fields left
    // out here are undefined in the destructuring below.
    const edited = pickBy(draft, (value, name) => !isEqual(value, saved[name]));
    const names = Object.keys(edited) as (keyof CardDraft)[];
    // Replaced by the notes of the freshly fetched card during the check, so that sending tags
    // doesn't bring back outdated notes.
    let notes = notesOf(card);
    const isAsSeen = await isStillSo({
      ask: () => askAnew({ variables: { cardId: card.id } }),
      isSo({ card: now }) {
        if (now?.__typename !== "Card") return false;
        notes = notesOf(now);
        return isEqual(pick(editableOf(now), names), pick(editableOf(card), names));
      },
      title: "This card has changed",
      leave: goBack,
    });
    if (!isAsSeen) return;

    const { name, tags, holder, budgetId, receiptOverride } = edited;
    // An emptied tag list is still truthy, so clearing all tags sends the notes alone; tags nobody
    // edited send nothing.
    const changed = { cardId: card.id, name, tagValueAssignments: tags && [...tags, ...notes] };
    const callbacks = { onSuccess: () => onSaved(), onFailure };
    if (!terms.isVendorCard) return updateMemberCard(changed, callbacks);
    const input = {
      ...changed,
      ...changedFunds(draft, terms, saved),
      // In another budget nothing is left of what the card had.
      ...((budgetId || "expiresAt" in edited) && { expiresAt: draft.expiresAt || null }),
      ownerId: holder?.id,
      budgetId,
      receiptOverride,
    };
    // Without a new holder there is nothing to accept. Otherwise the update waits in onSuccess, so
    // a failed acceptance leaves the card unchanged.
    if (!holder || holder.id === saved.holder?.id) return updateVendorCard(input, callbacks);
    const onSuccess = () => updateVendorCard(input, callbacks);
    acceptTerms({ entity: TermsOfServiceEntity.REASSIGN_VIRTUAL_CARDS }, { onSuccess, onFailure });
  }

  /** `saved` is what the form began with. */
  return (draft: CardDraft, terms: CardTerms, saved: CardDraft) => {
    if (isEdited && original) void update(original, saved, draft, terms);
    else create(draft, terms);
  };
}
