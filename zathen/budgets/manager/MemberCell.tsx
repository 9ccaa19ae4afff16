/*
 * Draws one row of a budget's people list, for a person or a vendor card. The subtitle starts as
 * the given description or, without one, as the funds line, and may then be replaced by a tag for
 * the state of the card or member. Whether the row can be pressed, ticked or held long depends on
 * the selection and on whether its member is retired.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { hasExpired } from "~/app/core/cards";
import type { BudgetPeriodActivationOptions, MemberRowFragment } from "~/generated/api";
import { Avatar, ListItem, NavArrowMode, OrvaneIcons, StyledText, Tag, useTheme } from "~/lumbrel/src";
import { MemberFunds } from "./MemberFunds";

type MemberCellProps = {
  row: MemberRowFragment;
  /**
   * Handed in beside the row because it depends on the budget as well, as fundsOf shows.
   */
  available: number;
  isLimitless?: boolean | null;
  /** Of the period that it is shown in. */
  activationState?: BudgetPeriodActivationOptions | null;
  hasFundsRequest?: boolean;
  /** Stands in place of what can be spent. */
  description?: ReactNode;
  isSelecting?: boolean;
  isSelected?: boolean;
  onToggle(): void;
  /** Left out where nothing can be selected. */
  onLongPress?(): void;
  onPress(): void;
};

/** A member or a vendor card of a budget, with what they can spend. */
export function MemberCell({
  row,
  available,
  isLimitless,
  activationState,
  hasFundsRequest,
  description,
  isSelecting,
  isSelected,
  onToggle,
  onLongPress,
  onPress,
}: MemberCellProps) {
  const { colors } = useTheme();
  const { displayName, isVendorCard, isOwner, retired, shareBudgetFunds, totalSpendForPeriod, user, card } = row;
  // Undefined leaves the name in its usual colour.
  const muted = retired ? colors.neutralSubNeutral : undefined;

  // A null description counts as none, so the funds line takes its place.
  let subtitle = description ?? (
    <MemberFunds
      available={available}
      spent={totalSpendForPeriod}
      {...{ shareBudgetFunds, isLimitless, activationState }}
    />
  );
  // What was spent in a period that is over stays true.
  if (activationState !== "budget_activation_past") {
    // The order of these three is their rank, since a later one overwrites an earlier one. A card
    // that is expired and frozen shows "Frozen"; once retired as well, it shows "Retired".
    if (isVendorCard && card && hasExpired(card)) subtitle = <StateTag text="Expired" />;
    if (isVendorCard && card?.frozen) subtitle = <StateTag text="Frozen" />;
    if (retired) subtitle = <StateTag text="Retired" />;
  }
  // While selecting, a retired row is disabled and has no tick box, so it can't join the
  // selection. Its long press is dropped at any time, which keeps a selection from beginning with
  // it.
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
      subtitle={subtitle}
      navArrowMode={NavArrowMode.Visible}
      onPressColor={colors.actionHover}
      disabled={isSelecting && !!retired}
      multiSelect={isSelecting && !retired}
      checked={isSelected}
      onChecked={onToggle}
      handleLongPress={retired ? undefined : onLongPress}
      onPress={onPress}
    />
  );
}

/** As wide as its text. */
const StateTag = ({ text }: { text: string }) => (
  <View style={styles.tag}>
    <Tag.Inactive text={text} />
  </View>
);

const CardAvatar = () => (
  <View style={styles.card}>
    <OrvaneIcons.CreditCard />
  </View>
);

/**
 * The name shrinks so that a long one leaves room for the icons beside it. The tag's alignment
 * keeps it from stretching across the row.
 */
const styles = StyleSheet.create({
  title: { flexDirection: "row", alignItems: "center", gap: 10 },
  name: { flexShrink: 1 },
  tag: { alignItems: "flex-start" },
  card: { alignItems: "center", justifyContent: "center", width: 40, height: 40 },
});
