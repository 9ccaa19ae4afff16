/*
 * Draws the iOS card of a critical message, with centred words that can scroll above a ruled row
 * of one or two buttons. It also defines the props that both platform bodies take.
 * CriticalMessageBase fills these in and chooses the body; presses go straight back to its
 * callbacks, which hide the message and report the answer.
 */
import { ScrollView, View } from "react-native";
import { createOrvaneThemedStyles } from "../../theme/orvaneTheme";
import { CommonButton } from "../common-button/CommonButton";
import { StyledText } from "../styled-text/StyledText";

/**
 * What CriticalMessageBase has worked out for a body: fallbacks are already applied, so both
 * labels are required.
 */
export type MessageBodyProps = {
  title: string;
  message?: string;
  confirmButtonLabel: string;
  dismissButtonLabel: string;
  /**
   * Needed beside the label, which is filled with "Cancel" even when there is nothing to dismiss.
   */
  hasDismissButton: boolean;
  onConfirmPress(): void;
  onDismissPress(): void;
};

export function IOSMessageBase(props: MessageBodyProps) {
  const { title, message, hasDismissButton } = props;
  const styles = useStyles();
  return (
    <View testID="cm-ios-base" style={styles.card}>
      <ScrollView style={styles.words} contentContainerStyle={styles.texts}>
        <StyledText.LabelMediumEmphasis testID="cm-title" style={styles.centred}>
          {title}
        </StyledText.LabelMediumEmphasis>
        {message ? (
          <StyledText.BodyMedium testID="cm-message" style={styles.centred}>
            {message}
          </StyledText.BodyMedium>
        ) : null}
      </ScrollView>
      <View style={styles.buttons}>
        {hasDismissButton ? (
          <View style={styles.cell}>
            <CommonButton.Action testID="cm-dismiss-button" onPress={props.onDismissPress}>
              {props.dismissButtonLabel}
            </CommonButton.Action>
          </View>
        ) : null}
        <View style={[styles.cell, hasDismissButton && styles.secondCell]}>
          <CommonButton.Action testID="cm-confirm-button" onPress={props.onConfirmPress}>
            {props.confirmButtonLabel}
          </CommonButton.Action>
        </View>
      </View>
    </View>
  );
}

/**
 * On a card 300 wide a cell takes 150. Two cells fill the row, with a rule on the left of the
 * second; a lone one is centred by `space-evenly`, with 75 free on either side.
 */
const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  card: {
    width: "75%",
    maxHeight: "95%",
    borderRadius: spacing.spacing2x,
    backgroundColor: colors.fillTertiary,
  },
  words: { flexGrow: 0 }, // in large letters they scroll above the buttons
  texts: { gap: spacing.spacingHalf, padding: spacing.spacing2x },
  centred: { textAlign: "center" },
  buttons: {
    flexDirection: "row",
    justifyContent: "space-evenly",
    borderTopWidth: 1,
    borderColor: colors.rulePrimary,
  },
  cell: { width: "50%", borderColor: colors.rulePrimary },
  secondCell: { borderLeftWidth: 1 },
}));
