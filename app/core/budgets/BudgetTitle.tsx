import { StyleSheet, View, type ViewStyle } from "react-native";
import { GroupBudgetIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/GroupBudgetIcon";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { Tag } from "~/lumbrel/src/vessra/misc/Tag";
import { Path, Svg } from "~/platform/svg";

type BudgetTitleProps = {
  budget: { name: string | null; isBudgetGroup: boolean | null; isDefault: boolean | null };
  /** The groups around the budget, for a list that doesn't name them in another way. */
  lineage?: string;
};

type Nested = { parentBudgetId: string | null; isBudgetGroup: boolean | null };

/** A budget's name, and what kind of budget it is. */
export function BudgetTitle({ budget: { name, isBudgetGroup, isDefault }, lineage }: BudgetTitleProps) {
  return (
    <View>
      {!!lineage && <StyledText.BodySmall numberOfLines={1}>{lineage}</StyledText.BodySmall>}
      <View style={styles.line}>
        {!!lineage && <ArrowReturnRight />}
        {isBudgetGroup && <GroupBudgetIcon size={20} />}
        <StyledText.BodyMediumEmphasis numberOfLines={1} style={styles.name}>
          {name}
        </StyledText.BodyMediumEmphasis>
        {isDefault && !isBudgetGroup && <Tag.Neutral text="Default" />}
      </View>
    </View>
  );
}

/** Hangs a row's texts under the group in whose section it stands: `<ListItem customTitleStyles={...} />`. */
export function useNesting({ parentBudgetId, isBudgetGroup }: Nested): ViewStyle | undefined {
  const { colors, spacing } = useTheme();
  if (!parentBudgetId) return;
  const marginLeft = spacing.spacing3x + spacing.spacingHalf;
  if (isBudgetGroup) return { marginLeft };
  return { marginLeft, paddingLeft: spacing.spacing2x, borderLeftWidth: 1, borderColor: colors.neutralSoft };
}

/** Leads from the groups to the budget below them. */
const ArrowReturnRight = () => (
  <Svg width={20} height={24} viewBox="0 0 20 24" fill="none" stroke="#C8C6CA" strokeWidth={1.5}>
    <Path d="M4 0V8A6 6 0 0 0 10 14H17M13 10L17 14L13 18" />
  </Svg>
);

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 4 },
  name: { flexShrink: 1 },
});
