import { StyleSheet, View } from "react-native";
import { frozenReasonFlags } from "~/app/core/cards";
import { ActivationStatus, BudgetType, CardFundType } from "~/app/core/schemaEnums";
import type { CardFragment } from "~/generated/api";
import { CurrencyInputField, Divider, DividerVariant, Tag } from "~/lumbrel/src";
import { allocationOf, isAtRest, isPhysical, troubleOf } from "./cardState";

/** The lower edge of a card's face: how much a vendor card may spend, or that it shares its budget's funds. */
export function CardBottom({ card }: { card: CardFragment }) {
  const allocation = allocationOf(card);
  const { isFrozenByOwner } = frozenReasonFlags(card.frozenReason);
  const { frozen } = card;
  if (allocation?.shareBudgetFunds) {
    const isShown =
      card.activationStatus === ActivationStatus.ACTIVATED &&
      !troubleOf(card) &&
      !card.userAllocation?.isSingleCardBudget;
    const SharedTag = frozen ? Tag.Inactive : Tag.Success;
    return (
      isShown && (
        <View style={[styles.tag, isAtRest(card) && styles.dimmed]}>
          <SharedTag text="Shared funds: on" />
        </View>
      )
    );
  }
  const hasLimit = card.fundType === CardFundType.BUDGET && !isPhysical(card) && (!frozen || isFrozenByOwner);
  if (!hasLimit || !allocation) return null;
  // In a budget that begins anew each month, a card may still have its amount only once.
  const isRecurring = allocation.type === BudgetType.RECURRING && !!allocation.recurringAmount;
  return (
    <View style={isAtRest(card) && styles.dimmed}>
      <Divider variant={DividerVariant.INSET} />
      <CurrencyInputField.Inline
        title={isRecurring ? (allocation.budget?.periodInterval ?? "") : "card limit"}
        value={(isRecurring ? allocation.recurringAmount : allocation.limit) ?? undefined}
        locked
        inactive
        hideSeparator
      />
    </View>
  );
}

const styles = StyleSheet.create({
  tag: { flexDirection: "row", marginTop: -24, paddingHorizontal: 24, paddingBottom: 8 },
  dimmed: { opacity: 0.21 },
});
