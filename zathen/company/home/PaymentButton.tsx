/*
 * Draws a divider and a row that starts a payment, with the permission, the label and the action
 * all taken from usePaymentPortal.
 */
import { Divider, ListItem, OrvaneIcons, StyledText, useTheme } from "~/lumbrel/src";
import { usePaymentPortal } from "../portal/usePaymentPortal";

/** The way to pay, for those who may. */
export function PaymentButton() {
  const { colors } = useTheme();
  const { canMakePayment, paymentButtonLabel, onAddPaymentPress } = usePaymentPortal();
  // The return stands after both hooks because React needs them called in the same order on every
  // render. The divider goes away together with the row.
  if (!canMakePayment) return null;
  return (
    <>
      <Divider />
      <ListItem.Small
        title={
          <StyledText.BodyMediumEmphasis color={colors.action}>{paymentButtonLabel}</StyledText.BodyMediumEmphasis>
        }
        value={<OrvaneIcons.Add fill={colors.action} />}
        onPress={onAddPaymentPress}
      />
    </>
  );
}
