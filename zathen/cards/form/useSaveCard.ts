import { useUpdateVendorCard } from "~/app/core/cards";
import type { RequestError } from "~/app/core/graphql";
import { TermsOfServiceEntity } from "~/app/core/schemaEnums";
import { useCardFailure } from "../useCardFailure";
import { type CardDraft, draftOf, notesOf } from "./cardDraft";
import {
  useAcceptTermsOfService,
  useCreateBudgetCard,
  useCreateMemberCard,
  useUpdateMemberCard,
} from "./cardFormMutations";
import { memberCardInput, vendorCardInput } from "./cardInputs";
import { type CardTerms, changedFunds, type FormMode } from "./cardTerms";

/** A card that was just made. */
export type NewCard = { id: string; userAllocation?: { id: string; isVendorCard: boolean | null } | null };

/** Makes the card of the form, or changes it. */
export function useSaveCard({ original, isEdited }: FormMode, onSaved: (newCard?: NewCard | null) => void) {
  const [createBudgetCard] = useCreateBudgetCard();
  const [createMemberCard] = useCreateMemberCard();
  const [updateVendorCard] = useUpdateVendorCard();
  const [updateMemberCard] = useUpdateMemberCard();
  const [acceptTerms] = useAcceptTermsOfService();
  const tellFailure = useCardFailure();

  function onFailure(error: RequestError) {
    const title = isEdited ? "Error editing card" : "Error creating card";
    tellFailure(error, { title, message: "Please try again later." });
  }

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

  function update(card: NonNullable<typeof original>, draft: CardDraft, terms: CardTerms) {
    const { name, holder, budgetId, receiptOverride } = draft;
    const changed = { cardId: card.id, name, tagValueAssignments: [...draft.tags, ...notesOf(card)] };
    const callbacks = { onSuccess: () => onSaved(), onFailure };
    if (!terms.isVendorCard) return updateMemberCard(changed, callbacks);
    const funds = changedFunds(draft, terms, draftOf(card));
    const expiresAt = draft.expiresAt || null;
    const input = { ...changed, ...funds, ownerId: holder?.id, budgetId, expiresAt, receiptOverride };
    if (holder?.id === card.user?.id) return updateVendorCard(input, callbacks);
    const onSuccess = () => updateVendorCard(input, callbacks);
    acceptTerms({ entity: TermsOfServiceEntity.REASSIGN_VIRTUAL_CARDS }, { onSuccess, onFailure });
  }

  return (draft: CardDraft, terms: CardTerms) => {
    if (isEdited && original) update(original, draft, terms);
    else create(draft, terms);
  };
}
