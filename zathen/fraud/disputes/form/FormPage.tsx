import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { FormScreen } from "~/app/core/components";
import { FooterButton, FooterButtonType, StyledText } from "~/lumbrel/src";

type FormPageProps = PropsWithChildren<{
  title: string;
  subtitle?: string | null;
  /** Of the button that leads on. */
  label?: string;
  disabled?: boolean;
  onNext(): void;
}>;

/** One page of a dispute: a question or a text, and the way on. */
export const FormPage = ({ title, subtitle, label = "Next", disabled, onNext, children }: FormPageProps) => (
  <FormScreen
    footer={<FooterButton type={FooterButtonType.ACTION} label={label} disabled={disabled} onPress={onNext} />}
  >
    <View style={styles.heading}>
      <StyledText.TitleMediumEmphasis accessibilityRole="header" {...{ "aria-level": 2 }}>
        {title}
      </StyledText.TitleMediumEmphasis>
      {!!subtitle && <StyledText.BodyMedium>{subtitle}</StyledText.BodyMedium>}
    </View>
    {children}
  </FormScreen>
);

const styles = StyleSheet.create({ heading: { gap: 8, padding: 24 } });
