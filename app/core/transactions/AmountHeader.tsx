/*
 * Draws the centred top of a page about one amount, from props alone and without state of its own.
 * The type of a prop decides how it is drawn: a string title or date and a numeric amount get the
 * header's own styling, while other nodes are placed unchanged. The lines about pending, points,
 * fees and the receipt each appear under their own condition. The one screen opened from here
 * explains what pending means; a press on the title is left to the caller.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { PageAmount } from "~/lumbrel/src/money/PageAmount";
import { InstantTransferSolidIcon } from "~/lumbrel/src/orvane/foundation/icon/icons/InstantTransferSolidIcon";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { openScreen } from "../navigation/openScreen";

type AmountHeaderProps = {
  /** A text, or an element that is shown as it is. The same holds for the amount, in cents, and the date. */
  title?: ReactNode;
  /**
   * The check is for a number, not for truthiness, so an amount of 0 is still drawn by
   * `PageAmount`.
   */
  amount?: ReactNode;
  date?: ReactNode;
  avatar?: ReactNode;
  /**
   * Attached to a string title alone. A title given as an element has to handle presses itself.
   */
  onPress?(): void;
  isPending?: boolean;
  /**
   * Null or undefined leaves the line out, while 0 shows as "+0 rewards points".
   */
  rewardsPoints?: number | null;
  /** What a purchase abroad cost, in cents. */
  fees?: number | null;
  isReceiptValidated?: boolean;
};

/** The top of a page about one amount: what it was for, how much, and when. */
export function AmountHeader(props: AmountHeaderProps) {
  const { title, amount, date, avatar, onPress, isPending, rewardsPoints, fees, isReceiptValidated } = props;
  const { colors } = useTheme();
  // Kept apart from the digits so that gains get an explicit plus: 250 reads "+250 rewards
  // points". The line about a foreign transaction uses the same sign.
  const sign = (rewardsPoints ?? 0) < 0 ? "-" : "+";
  // Without its sign, the number also picks the singular for both directions: -1 reads "-1 rewards
  // point".
  const points = Math.abs(rewardsPoints ?? 0);
  return (
    <View style={styles.header}>
      <View style={styles.line}>
        {avatar}
        {typeof title === "string" ? (
          <StyledText.BodyMediumEmphasis onPress={onPress}>{title}</StyledText.BodyMediumEmphasis>
        ) : (
          title
        )}
      </View>
      {typeof amount === "number" ? <PageAmount value={amount} font="amountHero" /> : amount}
      <View style={styles.line}>
        {typeof date === "string" ? (
          <StyledText.BodySmall testID="transaction date">{date}</StyledText.BodySmall>
        ) : (
          date
        )}
        {isPending && (
          <StyledText.BodySmall>
            {" (Pending) "}
            <StyledText.BodySmall
              accessibilityRole="button"
              color={colors.action}
              onPress={() => openScreen("PendingInfoBottomSheet")}
            >
              What's this?
            </StyledText.BodySmall>
          </StyledText.BodySmall>
        )}
      </View>
      {typeof rewardsPoints === "number" && (
        <StyledText.BodySmallEmphasis testID="rewards points">
          {`${sign}${points} `}
          <StyledText.BodySmall>{points === 1 ? "rewards point" : "rewards points"}</StyledText.BodySmall>
        </StyledText.BodySmallEmphasis>
      )}
      {(fees ?? 0) > 0 && (
        <StyledText.BodySmall>{`Foreign transaction | ${sign}0 rewards points`}</StyledText.BodySmall>
      )}
      {isReceiptValidated && (
        <View style={[styles.line, styles.apart]}>
          <InstantTransferSolidIcon fill={colors.iconSuccess} />
          <StyledText.BodySmall>Receipt validated</StyledText.BodySmall>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { alignItems: "center", gap: 4 },
  line: { flexDirection: "row", alignItems: "center", gap: 8 },
  apart: { marginTop: 12 },
});
