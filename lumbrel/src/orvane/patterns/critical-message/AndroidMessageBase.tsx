/*
 * Draws the Android card of a critical message: words that can scroll, and below them a row of
 * buttons at the right. CriticalMessageBase has already settled labels, the presence of the
 * dismiss button and what a press does, so this body only lays them out. It shares its props with
 * the iOS body, which lets the two be exchanged.
 */
import { ScrollView, View } from "react-native";
import { createOrvaneThemedStyles } from "../../theme/orvaneTheme";
import { CommonButton } from "../common-button/CommonButton";
import { StyledText } from "../styled-text/StyledText";
import type { MessageBodyProps } from "./IOSMessageBase";

export function AndroidMessageBase(props: MessageBodyProps) {
  const styles = useStyles();
  return (
    <View testID="cm-android-base" style={styles.card}>
      <ScrollView style={styles.words} contentContainerStyle={styles.texts}>
        <StyledText.TitleMedium testID="cm-title">{props.title}</StyledText.TitleMedium>
        {props.message ? <StyledText.BodySmall testID="cm-message">{props.message}</StyledText.BodySmall> : null}
      </ScrollView>
      <View style={styles.buttons}>
        {props.hasDismissButton ? (
          <CommonButton.Action testID="cm-dismiss-button" onPress={props.onDismissPress}>
            {props.dismissButtonLabel}
          </CommonButton.Action>
        ) : null}
        <CommonButton.Action testID="cm-confirm-button" onPress={props.onConfirmPress}>
          {props.confirmButtonLabel}
        </CommonButton.Action>
      </View>
    </View>
  );
}

/**
 * The percentages refer to the container that fills the screen: in one of 400 by 800 the card is
 * 300 wide and at most 760 high. `flexGrow: 0` keeps a short text from stretching the card.
 */
const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  card: { width: "75%", maxHeight: "95%", borderRadius: 28, backgroundColor: colors.fillTertiary },
  words: { flexGrow: 0 }, // in large letters they scroll above the buttons
  texts: { gap: spacing.spacing2x, paddingHorizontal: spacing.spacing3x, paddingTop: spacing.spacing3x },
  buttons: {
    flexDirection: "row",
    flexWrap: "wrap", // long labels stand one below the other
    justifyContent: "flex-end",
    columnGap: spacing.spacing2x,
    paddingHorizontal: spacing.spacing4x,
    paddingVertical: spacing.spacing2x,
  },
}));
