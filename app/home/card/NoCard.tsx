/*
 * Fills the card's place on the home page for somebody without a physical card. Three cases share
 * one layout: an order is on its way, the holder may order a card, or an administrator has to be
 * asked. The title and text start out as the last case and are replaced when another applies. The
 * button below follows the same decision, ordering a card if that is possible and otherwise
 * leading to the virtual cards, if there is a point in going there.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CommonButton } from "~/lumbrel/src/orvane/patterns/common-button/CommonButton";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { ZeroState } from "~/lumbrel/src/vessra/zeroStates/ZeroState";
import { CardReorderType } from "../../core/appEnums";
import { getMostRecentOrder, onItsWay, shippingStatusOf } from "../../core/cards/cardOrders";
import { openScreen } from "../../core/navigation/openScreen";
import { useRestrictedPermissions } from "../../core/permissions/restrictedPermissions";
import { AdminsLink } from "../AdminsLink";
import type { CardHolder } from "./cardWidgetQuery";
import { meanwhile } from "./ShippingDetails";

/** How somebody without a physical card gets one. */
export function NoCard({ holder }: { holder: CardHolder }) {
  const { colors, images } = useTheme();
  const { onShowUserRestrictedPermissionsDialog: unlessRestricted } = useRestrictedPermissions();
  // Only orders that pass onItsWay count, so an older order of another kind doesn't hide the way
  // to a new one.
  const order = getMostRecentOrder(holder.cardOrders, onItsWay);
  // An order on its way rules out another, even where the permission is there. The two cases below
  // therefore can't both apply, and their order doesn't matter.
  const canOrder = !order && Boolean(holder.permittedActions?.cardOrderCanOrderOwnFirstPhysicalCard);
  // Who has no virtual card, and no budget to make one from, would find an empty page.
  const hasVirtualCards = Boolean(holder.virtualCards?.edges.length || holder.budgetCount);

  let title = "No card yet";
  // A node rather than a string, because it holds a link. The sentence about virtual cards is left
  // out when the button to them is too.
  let text: ReactNode = (
    <>
      For more convenient spending, request a physical card from your <AdminsLink />.
      {hasVirtualCards && " While you wait, you can use your virtual card."}
    </>
  );
  if (canOrder) {
    title = "Order your card";
    text = "A physical card allows you to spend more conveniently in-person. For now, you can use your virtual card.";
  }
  // The text ends with the hint that ShippingDetails gives as well, so both places advise the same
  // until the card arrives.
  if (order) {
    title = "Your card is on its way!";
    text = (
      <>
        For more information about your physical card,{" "}
        <StyledText.BodyMedium
          color={colors.action}
          onPress={() => openScreen("shippingStatusScreen", shippingStatusOf(order))}
        >
          view card status.
        </StyledText.BodyMedium>{" "}
        {meanwhile(holder)}
      </>
    );
  }
  return (
    <View testID="no-card" style={styles.panel}>
      <ZeroState.Custom
        image={images.zeroState.noCard}
        title={title}
        subText={<StyledText.BodyMedium style={styles.text}>{text}</StyledText.BodyMedium>}
      />
      {canOrder ? (
        <CommonButton.ActionEmphasis
          onPress={() =>
            unlessRestricted(holder, () => openScreen("cardOrderScreen", { type: CardReorderType.PERSONAL }))
          }
        >
          Order card
        </CommonButton.ActionEmphasis>
      ) : (
        hasVirtualCards && (
          <CommonButton.ActionEmphasis onPress={() => openScreen("walletScreen")}>
            View virtual cards
          </CommonButton.ActionEmphasis>
        )
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { alignItems: "center", gap: 16, paddingVertical: 16 },
  text: { textAlign: "center", paddingHorizontal: 16 },
});
