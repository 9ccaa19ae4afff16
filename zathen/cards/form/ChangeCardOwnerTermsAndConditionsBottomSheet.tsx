/*
 * Shows terms and reports one of two outcomes, agreement or cancellation. Both buttons merely
 * close the sheet; the answer is given in its dismiss handler, which reads a flag that only the
 * agreeing button sets. Leaving the sheet without that button therefore counts as cancelling.
 */
import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useCoreNavigation } from "~/app/core/navigation";
import { BottomSheet, Divider, type OverlayHandle, SentenceButton, StyledText } from "~/lumbrel/src";

/**
 * `CardHolderSelectSection` passes the two ends of a promise here, so one of them has to be called
 * or its caller would wait for good.
 */
type TermsProps = { onComplete(): void; onCancel?(): void };

/** What somebody agrees to who gives a card to another person. The text is recorded with their answer: it stays as it is. */
export function ChangeCardOwnerTermsAndConditionsBottomSheet({ onComplete, onCancel }: TermsProps) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
  // A ref rather than state, because the dismiss handler must see the new value at once, without
  // waiting for a render.
  const isAgreed = useRef(false);
  const close = () => void sheet.current?.dismiss();
  return (
    <BottomSheet
      ref={sheet}
      edges={["bottom"]}
      navigationDismiss={goBack}
      onDismiss={() => (isAgreed.current ? onComplete() : onCancel?.())}
    >
      <View style={styles.text}>
        <StyledText.TitleMediumEmphasis accessibilityRole="header">Terms and conditions</StyledText.TitleMediumEmphasis>
        <StyledText.BodyMediumEmphasis style={styles.heading}>Virtual card reassignment</StyledText.BodyMediumEmphasis>
        <StyledText.BodyMedium>
          In the event of an employee leaving your business, we encourage you to create new cards to avoid potential
          fraud. We won't cover disputes for charges that are found to be the fault of former employee with continued
          access to the card number, and you accept all risk and liability of fraud or losses related to such charges.
        </StyledText.BodyMedium>
      </View>
      <Divider />
      <SentenceButton.Action
        onPress={() => {
          // Has to come before `close`: the dismiss handler reads the flag, and would report a
          // cancellation if it were still false.
          isAgreed.current = true;
          close();
        }}
      >
        I agree
      </SentenceButton.Action>
      <Divider />
      <SentenceButton.Neutral onPress={close}>Cancel</SentenceButton.Neutral>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  text: { paddingVertical: 40, paddingHorizontal: 24 },
  heading: { paddingVertical: 16 },
});
