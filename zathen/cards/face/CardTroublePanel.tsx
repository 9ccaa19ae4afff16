/*
 * Explains why a card can't pay and, where the viewer can do something about it, offers a button.
 * CardTroublePanel receives a trouble already worked out by troubleOf, finds the component for it
 * in panels and hands it the other props. Those components share Panel for their layout, and
 * several withhold onPress to take the button away.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { causeOfFreeze, getMostRecentOrder, shippingStatusOf, useCardReplacement } from "~/app/core/cards";
import { timeText } from "~/app/core/formatting";
import { openScreen } from "~/app/core/navigation";
import { useRestrictedPermissions } from "~/app/core/permissions";
import { CommonButton, StyledText, useTheme } from "~/lumbrel/src";
import { useUnblock } from "../useUnblock";
import type { CardProps } from "./Card";
import type { CardTrouble } from "./cardState";
import { isPhysical } from "./cardState";

/**
 * The button needs both its text and onPress. Panel calls onPress without the press event, so a
 * handler such as unblock gets no argument.
 */
type PanelProps = { children: ReactNode; button?: string; disabled?: boolean; onPress?(): void };

/** Says what is wrong, with the one thing that helps. */
const Panel = ({ children, button, disabled, onPress }: PanelProps) => (
  <View style={styles.panel}>
    {children}
    {button && onPress && (
      <CommonButton.ActionEmphasis disabled={disabled} onPress={() => onPress()}>
        {button}
      </CommonButton.ActionEmphasis>
    )}
  </View>
);

/**
 * The satisfies clause makes the compiler demand an entry for each CardTrouble, so a new one can't
 * be forgotten here. Canceled, NotActivated and Blocked are hoisted and may stand further down.
 */
const panels = {
  DELETED: () => (
    <Panel>
      <StyledText.BodyMedium>This card was deleted.</StyledText.BodyMedium>
    </Panel>
  ),
  CANCELED: Canceled,
  NOT_ACTIVATED: NotActivated,
  BLOCKED: Blocked,
  // CardAllocationWrapper comes here only with a frozenReason, so the general sentence serves
  // reasons for which causeOfFreeze returns nothing.
  FROZEN_BY_OTHERS: ({ card }) => (
    <Panel>
      <StyledText.BodyMedium>
        {causeOfFreeze(card.frozenReason) ?? "Your card was frozen by an admin, reach out to them for details."}
      </StyledText.BodyMedium>
    </Panel>
  ),
} satisfies { [trouble in CardTrouble]: (props: CardProps) => ReactNode };

/** Why a card can't pay, in place of what it could spend. */
export function CardTroublePanel({ trouble, ...props }: CardProps & { trouble: CardTrouble }) {
  // Must be rendered as an element, not called: the panels use different hooks, and a change of
  // trouble has to mount another component.
  const TroublePanel = panels[trouble];
  return <TroublePanel {...props} />;
}

function Canceled({ card, inactiveCard }: CardProps) {
  const { replace, hasNext } = useCardReplacement(card);
  const isReplaced = inactiveCard || hasNext;
  const askForAddress = () => openScreen("replaceCardBottomSheet", { cardId: card.id });
  // A physical card goes through the replacement sheet, unless an inactive card or hasNext shows
  // that a successor exists; then there is no button. Other cards call replace directly.
  const onPress = isPhysical(card) ? (isReplaced ? undefined : askForAddress) : replace;
  return (
    <Panel button="Replace card" onPress={onPress}>
      <StyledText.BodyMedium>This card was canceled due to fraud.</StyledText.BodyMedium>
    </Panel>
  );
}

function NotActivated({ card, currentUser }: CardProps) {
  const { colors } = useTheme();
  const { onShowUserRestrictedPermissionsDialog: unlessRestricted } = useRestrictedPermissions();
  // The latest of the holder's orders, not matched to this card. One without an orderCode is
  // treated like no order.
  const order = getMostRecentOrder(card.user?.cardOrders);
  // The permission check waits for the press, so a restricted holder still sees the button.
  const activate = () => unlessRestricted(currentUser, () => openScreen("cardActivateScreen", { cardId: card.id }));
  return (
    <Panel button="Activate Card" onPress={card.user?.id === currentUser.id ? activate : undefined}>
      {order?.shippingMethod?.orderCode ? (
        <StyledText.BodySmall>
          A new physical card was ordered for you on {timeText(order.orderDate, "M/DD/YYYY")}. For more info,{" "}
          <StyledText.BodySmall
            color={colors.action}
            onPress={() => openScreen("shippingStatusScreen", shippingStatusOf(order))}
          >
            view card status.
          </StyledText.BodySmall>
        </StyledText.BodySmall>
      ) : (
        <StyledText.BodyMedium>Activate your Smart Card to start spending.</StyledText.BodyMedium>
      )}
    </Panel>
  );
}

function Blocked({ card, currentUser }: CardProps) {
  // Anybody who sees the card reads the reason, but only its holder gets the button, which is
  // disabled while isUnblocking.
  const { unblock, isUnblocking } = useUnblock(card.id);
  return (
    <Panel
      button="Unblock Card"
      disabled={isUnblocking}
      onPress={card.user?.id === currentUser.id ? unblock : undefined}
    >
      <StyledText.BodyMedium>
        To prevent fraud, your physical card was blocked after 4 declines within 15 minutes.
      </StyledText.BodyMedium>
    </Panel>
  );
}

const styles = StyleSheet.create({
  panel: { alignItems: "center", gap: 18, paddingTop: 16, paddingHorizontal: 22, paddingBottom: 24 },
});
