/*
 * Fills a decision sheet with a question and a single confirming button, next to a Cancel in place
 * of the usual way back. The sheet's own title is set to null, because the question is drawn as a
 * heading inside the content, above the text and the children.
 */
import type { PropsWithChildren } from "react";
import { StyleSheet, View } from "react-native";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { ButtonType } from "~/lumbrel/src/vessra/buttons/FooterButton";
import { NavigationButton } from "~/lumbrel/src/vessra/buttons/NavigationButton";
import { ConfirmButton, DecisionSheet } from "../approvals/DecisionSheet";

type ConfirmSheetProps = PropsWithChildren<{
  title: string;
  /**
   * Left out when empty, so that it adds no gap under the title.
   */
  text?: string;
  answer: string;
  /**
   * Changes the look of the confirming button from `ACTION` to `DANGER`, and nothing else.
   */
  isDangerous?: boolean;
  onConfirm(): void;
}>;

/** Asks before something that matters. What its button is for begins when the sheet has gone, and once. */
export const ConfirmSheet = ({ title, text, answer, isDangerous, onConfirm, children }: ConfirmSheetProps) => (
  <DecisionSheet
    title={null}
    Back={NavigationButton.Cancel}
    button={
      <ConfirmButton type={isDangerous ? ButtonType.DANGER : ButtonType.ACTION} label={answer} onConfirm={onConfirm} />
    }
  >
    <View style={styles.content}>
      <StyledText.TitleMediumEmphasis accessibilityRole="header">{title}</StyledText.TitleMediumEmphasis>
      {!!text && <StyledText.BodyMedium>{text}</StyledText.BodyMedium>}
      {children}
    </View>
  </DecisionSheet>
);

const styles = StyleSheet.create({ content: { paddingHorizontal: 24, paddingBottom: 24, gap: 16 } });
