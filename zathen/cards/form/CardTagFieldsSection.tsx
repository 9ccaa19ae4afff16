/*
 * Lets somebody choose values that the card's later purchases begin with. The fields come from the
 * budget's answer, and chosen values go into the draft's tags. Those tags are variables of the
 * budget query in `CardFields`, so each choice can bring back a different set of fields, which is
 * then shown here.
 */
import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { isDefined } from "~/app/core/formatting";
import { TagFieldFragmentToModel, TagFields } from "~/app/core/tags";
import { withTags } from "~/app/core/tags/assignments";
import type { SetValuesForTransactionInput } from "~/generated/api";
import { StyledText, Text, ToggleInputField } from "~/lumbrel/src";
import type { CardFormBudget } from "./cardFormQueries";
import type { SectionProps } from "./cardTerms";

type CardTagFieldsSectionProps = SectionProps & { budget: CardFormBudget; currentUserId: string };

/** What the card's purchases are filled in with from the start. */
export function CardTagFieldsSection({ draft, terms, change, budget, currentUserId }: CardTagFieldsSectionProps) {
  // Changes with each answer of the budget query, and the fields below are rebuilt only then. If
  // it is null, the list of fields is empty.
  const { tagsForCreation } = budget;
  // The purchases will need them; the card itself goes without.
  const fields = useMemo(
    () =>
      (tagsForCreation ?? [])
        .filter(({ tagType }) => tagType?.isRequired)
        .map((tag) => TagFieldFragmentToModel({ ...tag, isRequired: false }))
        .filter(isDefined),
    [tagsForCreation],
  );
  // `TagFields` answers with the input for a transaction, though none exists here. Only its tag
  // values are used, combined with those that the draft already has.
  const fillIn = ({ tagValueAssignments }: SetValuesForTransactionInput) => {
    change({ tags: withTags(draft.tags, tagValueAssignments ?? []) });
    return true; // nothing is saved yet that one could be told of
  };
  // The receipt toggle appears only where the terms offer it. It writes its own field of the draft
  // and leaves the tags alone.
  return (
    <View>
      <View style={styles.heading}>
        <Text.SectionHeader accessibilityRole="header">Prefill transactions on this card</Text.SectionHeader>
        <StyledText.BodySmall>
          Fields that you select here will be applied to all transactions made on this card.
        </StyledText.BodySmall>
      </View>
      <TagFields
        isChild
        isModal
        detailsTitle="Prefill fields"
        tags={[[], fields]}
        tagCallback={fillIn}
        budgetId={budget.id}
        currentUserId={currentUserId}
        detailsChildren={
          terms.offersReceiptOverride && (
            <ToggleInputField
              label="Receipts not required"
              value={draft.receiptOverride}
              onToggle={(receiptOverride) => change({ receiptOverride })}
            />
          )
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({ heading: { gap: 4, marginTop: 48, paddingHorizontal: 24 } });
