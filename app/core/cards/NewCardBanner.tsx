/*
 * Finds the newest order whose card isn't activated yet and words the banner by its status. The
 * order also supplies the date and what the shipping screen is opened with, while the button for
 * activating depends on the caller alone.
 */
import { StyleSheet, View } from "react-native";
import type { CardOrdersFragment } from "~/generated/api";
import { CommonButton } from "~/lumbrel/src/orvane/patterns/common-button/CommonButton";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { timeText } from "../formatting/timeText";
import { openScreen } from "../navigation/openScreen";
import { CardOrderStatus } from "../schemaEnums";
import { getMostRecentOrder, notActivated, shippingStatusOf } from "./cardOrders";

/**
 * Without activateCard the banner has no button.
 */
type NewCardBannerProps = { user: CardOrdersFragment; activateCard?(): void };

/** Tells somebody who has a card that another one comes, which will take its place. */
export function NewCardBanner({ user, activateCard }: NewCardBannerProps) {
  const { colors, mode } = useTheme();
  // Activated orders are left out, even newer ones. If none remains, order is undefined: the
  // banner still says that a card is on its way, but leaves out the date and the link.
  const order = getMostRecentOrder(user.cardOrders, notActivated);
  // Only a delivered order changes the headline. Pending, ordered and shipped ones all read as on
  // their way.
  const hasArrived = order?.status === CardOrderStatus.DELIVERED;
  // The ground is light in both themes.
  const color = colors.textBlack;
  // The usual link colour of the dark theme is meant for dark ground, so the inverted one is taken
  // there.
  const linkColor = mode === "dark" ? colors.invertedAction : colors.action;
  return (
    <View style={[styles.banner, { backgroundColor: colors.vorlTileInteractiveColorBackgroundDefault }]}>
      <StyledText.BodyMediumEmphasis color={color}>
        {hasArrived ? "Your new physical card has arrived!" : "A new physical card is on its way!"}
      </StyledText.BodyMediumEmphasis>
      {order?.shippingMethod?.orderCode && (
        <StyledText.BodySmall color={color}>
          A new physical card was ordered for you on {timeText(order.orderDate, "M/DD/YYYY")}. For more info,{" "}
          <StyledText.BodySmall
            color={linkColor}
            onPress={() => openScreen("shippingStatusScreen", shippingStatusOf(order))}
          >
            view card status.
          </StyledText.BodySmall>
        </StyledText.BodySmall>
      )}
      {activateCard && (
        <View style={styles.button}>
          <CommonButton.ActionEmphasis onPress={() => activateCard()}>Activate new card</CommonButton.ActionEmphasis>
        </View>
      )}
    </View>
  );
}

/**
 * flex-start keeps the button as wide as its text instead of stretching it across the banner.
 */
const styles = StyleSheet.create({
  banner: { gap: 8, padding: 16, borderRadius: 16 },
  button: { alignItems: "flex-start" },
});
