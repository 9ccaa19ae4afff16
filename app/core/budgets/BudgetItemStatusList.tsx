/*
 * Shows a title, a pressable row for each status with its amount, and a button that leads to all
 * of them, in a scroll view that can be pulled to refresh. It keeps no state: the amounts, the
 * refreshing flag and the handlers come from the caller. While `instead` is given it takes the
 * place of the rows and the button, but the title and the pull to refresh stay.
 */
import type { ReactElement } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { PressableHighlight } from "~/lumbrel/src/interaction/PressableHighlight";
import { FormattedCurrency } from "~/lumbrel/src/money/FormattedCurrency";
import { CaretRightIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/CaretRightIcon";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { PullToRefresh } from "~/platform/list/PullToRefresh";

type BudgetItemStatusListProps = {
  title: string;
  /**
   * Labels serve as React keys, so no two in a list may be the same. Rows keep the order of the
   * array.
   */
  budgetItemStatuses: readonly { label: string; total: number; onPress(): void }[];
  /** As long as the amounts aren't known: zeros would be a lie. */
  instead?: ReactElement;
  refreshing: boolean;
  onRefresh(): void;
  onViewAllPressed(): void;
};

/** How much money of a budget's period stands where, each amount a way to what it is made of. */
export function BudgetItemStatusList({
  title,
  budgetItemStatuses,
  instead,
  refreshing,
  onRefresh,
  onViewAllPressed,
}: BudgetItemStatusListProps) {
  const { colors, spacing } = useTheme();
  // Shared by the title and the rows, so that their texts start at the same left edge.
  const row = { paddingHorizontal: spacing.spacing3x, paddingVertical: spacing.spacing1nHalf };
  return (
    <PullToRefresh refreshing={refreshing} onRefresh={onRefresh}>
      <ScrollView style={styles.fill}>
        <Text.SectionHeader accessibilityRole="header" style={row}>
          {title}
        </Text.SectionHeader>
        {instead ??
          budgetItemStatuses.map(({ label, total, onPress }) => (
            <PressableHighlight
              key={label}
              underlayColor={colors.actionSoft}
              onPress={onPress}
              style={[styles.row, row]}
            >
              <View style={styles.fill}>
                <StyledText.LabelSmall>{label}</StyledText.LabelSmall>
                <StyledText.BodyMediumEmphasis>
                  <FormattedCurrency value={total} />
                </StyledText.BodyMediumEmphasis>
              </View>
              <CaretRightIcon size={20} fill={colors.iconSecondary} />
            </PressableHighlight>
          ))}
        {!instead && <SentenceButton.Action onPress={onViewAllPressed}>View all</SentenceButton.Action>}
      </ScrollView>
    </PullToRefresh>
  );
}

/**
 * `fill` serves twice: the scroll view takes the height there is, and in a row the texts take the
 * width that is left, which pushes the caret to the far edge.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: "row", alignItems: "center" },
});
