/*
 * Shows who holds the card and opens a page on which to choose somebody else. The choice reaches
 * the draft only after any agreement that is needed.
 */
import { customText } from "~/app/configuration/registries";
import { openScreen } from "~/app/core/navigation";
import { FieldSection, SelectionField, StyledText } from "~/lumbrel/src";
import type { FormMode, SectionProps } from "./cardTerms";

/** Resolves when somebody has agreed to what giving away a card in use means. */
const agreeToTerms = () =>
  new Promise<void>((onComplete, onCancel) =>
    openScreen("changeCardOwnerTermsAndConditionsBottomSheet", { onComplete, onCancel }),
  );

/** Who pays with the card. */
export function CardHolderSelectSection({ draft, terms, change, mode }: SectionProps & { mode: FormMode }) {
  const { viewer, original, isEdited } = mode;
  // The holder of a card that replaces another is fixed. Other new cards can be assigned freely,
  // edited ones only if the company's settings allow it.
  const canAssign = !terms.isHeir && (!isEdited || !!viewer.company?.settings?.canReassignVirtualCards);
  // True only while the draft still names the stored holder: going from A to B asks for agreement,
  // going on from B to C doesn't.
  const isInUse = isEdited && draft.holder?.id === original?.user?.id;
  return (
    <FieldSection>
      <SelectionField
        label="Card owner"
        required={!draft.holder}
        value={draft.holder?.displayName}
        locked={!canAssign}
        hideSeparator
        onPress={() =>
          openScreen("budgetSelectPerson", {
            budgetId: draft.budgetId,
            title: "Card owner",
            selectedPerson: draft.holder,
            async onComplete(holder) {
              // Cancelling rejects the promise, which skips the change below and makes the
              // selection page stay open with its former choice.
              if (isInUse && holder.id !== draft.holder?.id) await agreeToTerms();
              change({ holder: { id: holder.id, displayName: holder.displayName } });
            },
          })
        }
      />
      {canAssign && (
        <StyledText.BodySmall style={{ paddingHorizontal: 24, paddingBottom: 16 }}>
          {customText.card.cardCreateEdit.cardholderCaption}
        </StyledText.BodySmall>
      )}
    </FieldSection>
  );
}
