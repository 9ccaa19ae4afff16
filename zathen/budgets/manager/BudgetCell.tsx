/*
 * Draws one row of a budget's list: picture, name, badges and a line about the money. The props
 * say which period the row is seen in and whether rows are being selected, and the cell keeps no
 * state of its own. Taps, long presses and ticks go back to the caller through callbacks.
 */
import { StyleSheet, View } from "react-native";
import type { BudgetPeriodActivationOptions, MemberRowFragment } from "~/generated/api";
import {
  Avatar,
  FormattedCurrency,
  formatUsCurrency,
  ListItem,
  NavArrowMode,
  OrvaneIcons,
  StyledText,
  Tag,
  useTheme,
} from "~/lumbrel/src";

type BudgetCellProps = {
  row: MemberRowFragment;
  available: number;
  isLimitless?: boolean | null;
  /** Of the period that it is shown in. */
  activationState?: BudgetPeriodActivationOptions | null;
  hasFundsRequest?: boolean;
  isSelecting?: boolean;
  isSelected?: boolean;
  onToggle(): void;
  /** Left out where nothing can be selected. */
  onLongPress?(): void;
  onPress(): void;
};

/** A member or a vendor card of a budget, with what they can spend. */
export function BudgetCell({
  row,
  available,
  isLimitless,
  activationState,
  hasFundsRequest,
  isSelecting,
  isSelected,
  onToggle,
  onLongPress,
  onPress,
}: BudgetCellProps) {
  const { colors } = useTheme();
  // `row` describes a person or a vendor card alike; `isVendorCard` decides which picture is drawn
  // and whether `card` is looked at.
  const { displayName, isVendorCard, isOwner, retired, shareBudgetFunds, totalSpendForPeriod, user, card } = row;
  const muted = retired ? colors.neutralSubNeutral : undefined;
  const isFuture = activationState === "budget_activation_future";
  // Planned money has another colour than money that can be spent now. A negative amount overrides
  // both further down.
  const amountColor = isFuture ? colors.action : colors.dataVizSuccess;

  // The first case that fits wins, so the order counts: a retired member in a past period reads
  // "Retired", not what they spent.
  const funds = () => {
    if (retired) return <Tag.Inactive text="Retired" />;
    if (isVendorCard && card?.frozen) return <Tag.Inactive text="Frozen" />;
    // What was left went back to the budget.
    if (activationState === "budget_activation_past") {
      // A missing total is shown as zero spent.
      return <StyledText.BodySmall>{formatUsCurrency(totalSpendForPeriod ?? 0)} spent</StyledText.BodySmall>;
    }
    // With funds of their own, someone at -5 in a future period sees the amount in the danger
    // colour, still followed by "planned to spend".
    if (!shareBudgetFunds) {
      return (
        <StyledText.BodySmall>
          <FormattedCurrency value={available} style={{ color: available < 0 ? colors.danger : amountColor }} />
          {` ${isFuture ? "planned" : "available"} to spend`}
        </StyledText.BodySmall>
      );
    }
    // Whoever shares the budget's funds has no amount of their own. A limitless budget has no sum
    // to name either, so the credit line is mentioned instead.
    return (
      <StyledText.BodySmall>
        {isLimitless ? "Spend from available line of credit" : `Full funds access (${formatUsCurrency(available)})`}
      </StyledText.BodySmall>
    );
  };
  // A retired row can be neither ticked nor long-pressed and loses its owner badge, but a tap
  // still opens it.
  return (
    <ListItem.Normal
      testID="person"
      avatar={isVendorCard ? <CardAvatar /> : <Avatar.UserAvatar user={user} />}
      title={
        <View style={styles.title}>
          <StyledText.BodyMediumEmphasis numberOfLines={1} color={muted} style={styles.name}>
            {displayName || "NO NAME"}
          </StyledText.BodyMediumEmphasis>
          {hasFundsRequest && <OrvaneIcons.Requests size={20} fill={colors.iconInfo} />}
          {isOwner && !retired && <OrvaneIcons.Owner size={20} />}
        </View>
      }
      subtitle={funds()}
      navArrowMode={NavArrowMode.Visible}
      onPressColor={colors.actionHover}
      multiSelect={isSelecting && !retired}
      checked={isSelected}
      onChecked={onToggle}
      handleLongPress={retired ? undefined : onLongPress}
      onPress={onPress}
    />
  );
}

const CardAvatar = () => (
  <View style={styles.card}>
    <OrvaneIcons.CreditCard />
  </View>
);

const styles = StyleSheet.create({
  title: { flexDirection: "row", alignItems: "center", gap: 10 },
  name: { flexShrink: 1 },
  card: { alignItems: "center", justifyContent: "center", width: 40, height: 40 },
});
