/*
 * Puts a question between the press on a payment button and the payment itself. The wording
 * depends on whether any credit limit is left, and both buttons close the sheet through the same
 * ref. Completing goes on to call onPay once the sheet has closed; cancelling just closes it. The
 * sheet makes no request of its own, so paying is left to whoever passes onPay.
 */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useCoreNavigation } from "~/app/core/navigation";
import {
  BottomSheet,
  Divider,
  formatUsCurrency,
  type OverlayHandle,
  SentenceButton,
  StyledText,
  useThemeImages,
} from "~/lumbrel/src";

type SecuredFundsAreYouSureProps = {
  onPay(): void;
  /** What the company can still borrow after the payment, in cents. */
  newCreditLimit: number;
};

/** Asks before a deposit pays so much that hardly any credit is left. */
export function SecuredFundsAreYouSureBottomSheet({ onPay, newCreditLimit }: SecuredFundsAreYouSureProps) {
  const { goBack } = useCoreNavigation();
  const { company } = useThemeImages();
  const sheet = useRef<OverlayHandle>(null);
  // Anything at or below zero is told as zero, so a negative limit never shows up in the text. A
  // limit of 90000 cents is written out as $900.00 instead.
  const isZero = newCreditLimit <= 0;
  const pay = async () => {
    // The payment waits for the sheet to close and needs a truthy result from dismiss. Without a
    // mounted sheet the ref is null, the awaited value is undefined and nothing is paid.
    if (await sheet.current?.dismiss()) onPay();
  };
  return (
    <BottomSheet ref={sheet} navigationDismiss={goBack} edges={["bottom"]} preventDismissingFromTapOutside>
      <View style={styles.content}>
        {company?.areYouSureSupport}
        <StyledText.TitleMediumEmphasis accessibilityRole="header">Are you sure?</StyledText.TitleMediumEmphasis>
        <StyledText.BodyMedium style={styles.text}>
          {isZero
            ? "Completing this payment will decrease your credit limit to zero."
            : `Completing this payment will decrease your credit limit to ${formatUsCurrency(newCreditLimit)}`}
        </StyledText.BodyMedium>
        <StyledText.BodyMedium style={styles.text}>
          {isZero
            ? "To continue spending, you’ll need to increase your credit limit by adding funds to your security deposit."
            : "To avoid exceeding your limit, we recommend adding funds to your security deposit."}
        </StyledText.BodyMedium>
      </View>
      <Divider />
      <SentenceButton.Action testID="complete secured funds button" onPress={() => void pay()}>
        Complete payment
      </SentenceButton.Action>
      <Divider />
      <SentenceButton.Neutral testID="cancel secured funds button" onPress={() => void sheet.current?.dismiss()}>
        Cancel
      </SentenceButton.Neutral>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: "center", gap: 16, padding: 24 },
  text: { textAlign: "center" },
});
