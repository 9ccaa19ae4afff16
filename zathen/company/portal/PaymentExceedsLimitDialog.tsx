/*
 * Interrupts with the news that a payment is above the weekly limit and offers a way to the
 * transfer instructions. Both buttons close the dialog through its ref, and navigation goes back
 * by way of navigationDismiss.
 */
import { useRef } from "react";
import { Image, StyleSheet, View } from "react-native";
import { openScreen, useCoreNavigation } from "~/app/core/navigation";
import {
  Divider,
  InterruptDialog,
  type OverlayHandle,
  SentenceButton,
  StyledText,
  useThemeImages,
} from "~/lumbrel/src";

/** Tells that a bank payment is too large, and how else to pay. */
export function PaymentExceedsLimitDialog() {
  const { goBack } = useCoreNavigation();
  // The theme may have no picture for this; the advice then stands alone.
  const { company } = useThemeImages();
  // The added show method is there for the type of the ref; just dismiss is called here.
  const dialog = useRef<OverlayHandle & { show(): void }>(null);
  const showInstructions = async () => {
    // The instructions open after the dialog has been dismissed, and not at all if dismiss gives a
    // falsy result. Empty props leave OtherWaysToPay on its default, the wire tab.
    if (await dialog.current?.dismiss()) openScreen("OtherWaysToPay", {});
  };
  return (
    <InterruptDialog
      ref={dialog}
      navigationDismiss={goBack}
      title="Payment exceeds weekly limit"
      text="You’ve attempted to make a payment that exceeds the weekly allowed amount based on your credit limit."
      caption="If you have further questions, please contact support"
      actions={
        <>
          <Divider />
          <SentenceButton.Action onPress={() => void showInstructions()}>
            See wire or ACH instructions
          </SentenceButton.Action>
          <Divider />
          <SentenceButton.Neutral onPress={() => void dialog.current?.dismiss()}>Close</SentenceButton.Neutral>
        </>
      }
    >
      <View style={styles.advice}>
        {company?.paymentExceedsLimitDialog && (
          <Image source={company.paymentExceedsLimitDialog} style={styles.picture} resizeMode="contain" />
        )}
        <StyledText.BodyMediumEmphasis style={styles.text}>
          If you need to make a payment please submit a wire or ACH payment.
        </StyledText.BodyMediumEmphasis>
      </View>
    </InterruptDialog>
  );
}

/**
 * The text takes the width that the picture of 72 leaves.
 */
const styles = StyleSheet.create({
  advice: { flexDirection: "row", alignItems: "center", gap: 16, padding: 24 },
  picture: { width: 72, height: 72 },
  text: { flex: 1 },
});
