/*
 * Shows a sheet that names the open balance and, where the portal allows it, offers to pay it. The
 * amount is handed in by whoever opens the sheet and isn't looked up again. Both buttons close the
 * sheet through its handle, and paying goes on from there into the portal's flow.
 */
import { useRef } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { useCoreNavigation } from "~/app/core/navigation";
import { BottomSheet, Divider, formatUsCurrency, type OverlayHandle, SentenceButton, StyledText } from "~/lumbrel/src";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { usePaymentPortal } from "../portal/usePaymentPortal";

/** Says what has to be paid before the billing cycle can change. */
export function NeedsToPayOffBalanceBottomSheet({ totalPaymentAmount }: { totalPaymentAmount: number }) {
  const { goBack } = useCoreNavigation();
  // Null until the sheet is mounted; a press would then do nothing, since both buttons use
  // optional calls.
  const sheet = useRef<OverlayHandle>(null);
  const { canMakePayment, payOffBalanceFlow } = usePaymentPortal();
  const amount = formatUsCurrency(totalPaymentAmount);
  // Starts the payment flow only after dismiss has resolved to something truthy, so the flow
  // doesn't open while the sheet is still there.
  const pay = async () => {
    if (await sheet.current?.dismiss()) payOffBalanceFlow();
  };
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]} preventDismissingFromTapOutside>
      <ScrollView contentContainerStyle={styles.content}>
        <Picture name="penny_holder" width={130} height={190} />
        <StyledText.TitleMediumEmphasis accessibilityRole="header" style={styles.text}>
          {`Your balance of ${amount} needs to be paid`}
        </StyledText.TitleMediumEmphasis>
        <StyledText.BodyMedium style={styles.text}>
          {`Before billing changes can be made, your balance of ${amount} needs to be paid off.`}
        </StyledText.BodyMedium>
      </ScrollView>
      {canMakePayment && (
        <>
          <Divider />
          <SentenceButton.Action onPress={() => void pay()}>Make a payment</SentenceButton.Action>
        </>
      )}
      <Divider />
      <SentenceButton.Neutral onPress={() => void sheet.current?.dismiss()}>Close</SentenceButton.Neutral>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: "center", gap: 16, padding: 24 },
  text: { textAlign: "center" },
});
