/*
 * Draws the spending part of the card face: the amount left, the budget's name, a meter and what
 * was spent. All of it is derived from the holder's active allocation on each render, without
 * state of its own. Two special numbers steer the layout: Infinity for what is left means a line
 * of credit, and NaN for what was spent means that the sum isn't known.
 */
import { StyleSheet, View } from "react-native";
import { formatCurrency, useFormatting } from "~/lumbrel/src/money/formatting";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { Meter } from "~/lumbrel/src/vessra/charts/Meter";
import { leftToSpend } from "../../core/budgets/whatIsLeft";
import type { CardHolder } from "./cardWidgetQuery";

type AllocationDetailsProps = { holder: CardHolder; isDimmed: boolean; width: number };

/** What the card can spend, and from which budget. */
export function AllocationDetails({ holder, isDimmed, width }: AllocationDetailsProps) {
  const { colors } = useTheme();
  const formatting = useFormatting();
  // Without an allocation, budget is undefined and leftToSpend gets undefined twice.
  const { budget } = holder.activeUserAllocation ?? {};
  const available = leftToSpend(holder.activeUserAllocation, budget);
  // On credit there is no sum to show, and total below becomes Infinity too, so the meter and the
  // "spent / total" caption are left out.
  const isOnCredit = available === Infinity;
  const spent = holder.activeUserAllocation?.totalSpendForPeriod ?? 0;
  // The ?? above replaces null and undefined but lets NaN through, which would make total NaN as
  // well.
  const isSpentKnown = !Number.isNaN(spent);
  // With 30000 cents left and 20000 spent, total is 50000: the meter's greatest value, and the
  // second amount in the caption.
  const total = available + spent;
  // Undefined leaves the texts their default colour, and lets the meter fall back to its own two.
  const dimmed = isDimmed ? colors.neutralSubNeutral : undefined;
  const dollars = (cents: number) => formatCurrency(formatting, cents);
  return (
    <View style={styles.details}>
      <StyledText.BodySmall color={dimmed}>Available to spend</StyledText.BodySmall>
      {isOnCredit ? (
        <StyledText.BodyMediumEmphasis>Spend from available line of credit</StyledText.BodyMediumEmphasis>
      ) : (
        <StyledText.CardDataLarge color={dimmed}>{dollars(available)}</StyledText.CardDataLarge>
      )}
      {Boolean(holder.budgetCount) && (
        <>
          <StyledText.BodySmall color={dimmed} numberOfLines={2}>
            Budget: {budget?.name}
          </StyledText.BodySmall>
          {!isOnCredit && isSpentKnown && (
            <View style={styles.meter}>
              <Meter
                collapse
                totalViewWidth={width}
                greatestVal={total}
                mainValues={[
                  { value: spent, color: dimmed ?? colors.basic },
                  { value: total, color: dimmed ?? colors.dataVizSuccess },
                ]}
              />
            </View>
          )}
          {(isOnCredit || available !== 0) && (
            <View style={styles.spent}>
              <StyledText.CaptionLarge color={dimmed}>Spent</StyledText.CaptionLarge>
              <StyledText.CaptionLarge color={dimmed}>
                {isOnCredit || !isSpentKnown ? dollars(spent) : `${dollars(spent)} / ${dollars(total)}`}
              </StyledText.CaptionLarge>
            </View>
          )}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  details: { gap: 4 },
  meter: { height: 16, marginVertical: 4, alignItems: "center" },
  spent: { flexDirection: "row", flexWrap: "wrap", justifyContent: "space-between", columnGap: 8 },
});
