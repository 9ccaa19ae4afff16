/*
 * Gives the steps of the linking flow one layout: a header with the caller's back button, a title
 * with a text, the step's own fields, and a footer button. It holds no state. A step signals that
 * it is done by passing onNext; as long as that is undefined, the button is disabled.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { FormScreen } from "~/app/core/components";
import { SubPageHeader } from "~/app/core/headers";
import { FooterButton, FooterButtonType, StyledText } from "~/lumbrel/src";

type StepScreenProps = {
  back: ReactNode;
  title: string;
  text: string;
  children: ReactNode;
  next: string;
  /** Missing until the step is done. */
  onNext?(): void;
  /**
   * Without one, the ID follows the state of the button: "request button enabled" with onNext,
   * "request button disabled" without.
   */
  testID?: string;
};

/** A step on the way to a linked account: what is asked for, and on. */
export function StepScreen({ back, title, text, children, next, onNext, testID }: StepScreenProps) {
  return (
    <FormScreen
      header={<SubPageHeader title="Link your bank" LeftComponent={back} />}
      footer={
        <FooterButton
          label={next}
          type={FooterButtonType.ACTION}
          disabled={!onNext}
          onPress={onNext}
          testID={testID ?? `request button ${onNext ? "enabled" : "disabled"}`}
        />
      }
    >
      <View style={styles.words}>
        <StyledText.TitleMediumEmphasis accessibilityRole="header" style={styles.centred}>
          {title}
        </StyledText.TitleMediumEmphasis>
        <StyledText.BodyMedium style={styles.centred}>{text}</StyledText.BodyMedium>
      </View>
      {children}
    </FormScreen>
  );
}

const styles = StyleSheet.create({
  words: { gap: 8, paddingHorizontal: 48, paddingVertical: 32 },
  centred: { textAlign: "center" },
});
