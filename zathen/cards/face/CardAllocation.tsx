/*
 * Draws the row with the money a card can still spend and the budget it comes from. The caller
 * picks the allocation and may pass onPress, but the row also needs canChoose before it can be
 * pressed or shows its arrow. An amount of Infinity is put in words instead of a figure.
 */
import { StyleSheet, Text } from "react-native";
import { leftToSpend } from "~/app/core/budgets/whatIsLeft";
import type { CardAllocationFragment, CardFragment } from "~/generated/api";
import { formatCurrency, ListItemBlock, useTheme } from "~/lumbrel/src";
import { useFormatting } from "~/lumbrel/src/money/formatting";
import { useFittingText } from "~/platform/fittingText";
import { isPhysical } from "./cardState";

type CardAllocationProps = {
  card: CardFragment;
  allocation: CardAllocationFragment;
  /** Lets somebody choose another budget. */
  onPress?(): void;
};

/** What a card can spend, and from which budget. */
export function CardAllocation({ card, allocation, onPress }: CardAllocationProps) {
  const { colors, fonts } = useTheme();
  const formatting = useFormatting();
  const { budget } = allocation;
  const hasDefaultBudget = !!budget?.company?.defaultBudget?.id;
  // A physical card may change its budget, another card only while it has none. A default budget
  // of the company rules out both.
  const canChoose = (isPhysical(card) || !budget) && !hasDefaultBudget;
  const left = leftToSpend(allocation, budget);
  // Formatted even for Infinity, because the hook below has to run on each render.
  const amount = formatCurrency(formatting, left);
  const fitting = useFittingText(amount, 52);
  const color = card.frozen ? colors.neutralSubNeutral : colors.basic;

  // A virtual card without a budget reads "(unselected)" under "Active Budget"; a physical one
  // with a default budget has no name, under "Available funds".
  let name = budget ? budget.name : "(unselected)";
  if (hasDefaultBudget || card.userAllocation?.isSingleCardBudget) name = "";
  let label = "";
  if (isPhysical(card) || !budget) label = hasDefaultBudget ? "Available funds" : "Active Budget";
  return (
    <ListItemBlock.Base
      testID="card allocation"
      label={label}
      value={name}
      enforceSingleLineValue
      sub={
        left === Infinity ? (
          <Text style={[fonts.fieldValueMain, styles.amount, { color }]}>Spend from available line of credit</Text>
        ) : (
          <Text ref={fitting} numberOfLines={1} style={[fonts.titleHero, styles.amount, { color, lineHeight: 56 }]}>
            {amount}
          </Text>
        )
      }
      inactive={!!card.frozen}
      disabled={!canChoose || !onPress}
      hideNavArrow={!canChoose || !onPress}
      hideSeparator
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({ amount: { minHeight: 56 } });
