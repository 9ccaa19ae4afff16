/*
 * Lists a period's amounts by name in US currency, with a caret at either side to reach the
 * neighbouring periods. It keeps no state: the caller decides which amounts are shown, whether the
 * view is collapsed and which neighbours exist. Names serve as React keys, so they must differ
 * within one period.
 */
import { Pressable, StyleSheet, View } from "react-native";
import { formatUsCurrency, ItemSeparator, OrvaneIcons, StyledText, Text, useTheme } from "~/lumbrel/src";

export type PeriodAmountsProps = {
  amounts: { name: string; value: number }[];
  isCollapsed: boolean;
  /** Lead to the neighbouring periods, where there are some. */
  onBack?(): void;
  onForward?(): void;
};

/** The amounts of a period that nothing limits, so that there is no bar to fill. */
export function PeriodAmounts({ amounts, isCollapsed, onBack, onForward }: PeriodAmountsProps) {
  const { spacing } = useTheme();
  // Collapsed, the list gives up its credit line once there are two amounts: Spent and Assigned
  // push it out, Spent alone leaves it in. Expanded, it is there for any number.
  const hasRoomForCredit = !isCollapsed || amounts.length < 2;
  return (
    <View style={styles.line}>
      <Caret to="Previous" onPress={onBack} />
      <View style={styles.amounts}>
        {amounts.map(({ name, value }) => (
          <View key={name}>
            <View style={[styles.row, { paddingVertical: spacing.spacing1x }]}>
              <StyledText.LabelSmall>{name}</StyledText.LabelSmall>
              <Text.AmountStandard>{formatUsCurrency(value)}</Text.AmountStandard>
            </View>
            <ItemSeparator />
          </View>
        ))}
        {hasRoomForCredit && (
          <StyledText.BodySmall style={[styles.credit, { paddingVertical: spacing.spacing1x }]}>
            Spend from available line of credit
          </StyledText.BodySmall>
        )}
      </View>
      <Caret to="Next" onPress={onForward} />
    </View>
  );
}

/**
 * Without onPress the icon is left out and the button disabled, but its box stays 44 wide, so the
 * amounts don't shift sideways at the first or last period.
 */
function Caret({ to, onPress }: { to: "Previous" | "Next"; onPress?(): void }) {
  const { colors } = useTheme();
  const Icon = to === "Next" ? OrvaneIcons.CaretRight : OrvaneIcons.CaretLeft;
  return (
    <Pressable role="button" aria-label={`${to} period`} disabled={!onPress} onPress={onPress} style={styles.caret}>
      {onPress && <Icon size={20} fill={colors.iconSecondary} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center" },
  amounts: { flex: 1 },
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  credit: { textAlign: "right" },
  caret: { alignItems: "center", justifyContent: "center", width: 44, minHeight: 44 },
});
