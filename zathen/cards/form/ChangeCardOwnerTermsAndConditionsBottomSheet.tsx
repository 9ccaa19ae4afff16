import { useRef } from "react";
import { StyleSheet, View } from "react-native";
import { useCoreNavigation } from "~/app/core/navigation";
import { BottomSheet, Divider, type OverlayHandle, SentenceButton, StyledText } from "~/lumbrel/src";

type TermsProps = { onComplete(): void; onCancel?(): void };

/** What somebody agrees to who gives a card to another person. The former holder may know its number. */
export function ChangeCardOwnerTermsAndConditionsBottomSheet({ onComplete, onCancel }: TermsProps) {
  const { goBack } = useCoreNavigation();
  const sheet = useRef<OverlayHandle>(null);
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
          When an employee leaves your business, we recommend that you create new cards to avoid fraud. We don't cover
          disputes for charges that are the fault of a former employee who still has the card number. By reassigning
          this card, your company accepts all risk and liability for fraud or losses from such charges.
        </StyledText.BodyMedium>
      </View>
      <Divider />
      <SentenceButton.Action
        onPress={() => {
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
