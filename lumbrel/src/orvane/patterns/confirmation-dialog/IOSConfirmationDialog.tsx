/*
 * Draws the iOS answers as two separate blocks: title, confirm and additional button in the first,
 * cancel in the second. It keeps no state. Presses go through `answer` from ConfirmationDialog,
 * which hides the sheet and then runs the callback it was given, if there is one. The icons among
 * the props are not used here.
 */
import { View } from "react-native";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../../theme/orvaneTheme";
import { CommonButton } from "../common-button/CommonButton";
import { StyledText } from "../styled-text/StyledText";
import type { Answer, ConfirmationDialogProps } from "./ConfirmationDialog";

/** Two groups of buttons, the second one for the way out. */
export function IOSConfirmationDialog({ answer, ...props }: ConfirmationDialogProps & { answer: Answer }) {
  const { colors } = useOrvaneTheme();
  const styles = useStyles();
  // The conditions end in null rather than using `&&`, which for an empty title would put a bare
  // string into a View, and React Native wants text inside a Text.
  return (
    <View style={styles.groups}>
      <View style={styles.group}>
        {props.title ? (
          <View style={styles.title}>
            <StyledText.LabelXSmallEmphasis testID="cd-title" color={colors.textTertiary} style={styles.centred}>
              {props.title}
            </StyledText.LabelXSmallEmphasis>
          </View>
        ) : null}
        <CommonButton.Danger testID="cd-confirm-button" onPress={() => answer(props.onConfirm)}>
          {props.confirmButtonLabel}
        </CommonButton.Danger>
        {props.additionalButtonLabel ? (
          <View style={styles.additional}>
            <CommonButton.Action testID="cd-additional-button" onPress={() => answer(props.onAdditionalButtonPress)}>
              {props.additionalButtonLabel}
            </CommonButton.Action>
          </View>
        ) : null}
      </View>
      <View style={styles.group}>
        <CommonButton.Action testID="cd-cancel-button" onPress={() => answer(props.onCancel)}>
          {props.cancelButtonLabel ?? "Cancel"}
        </CommonButton.Action>
      </View>
    </View>
  );
}

/**
 * ConfirmationDialog gives its container no paper on iOS, so each group brings its own background
 * and the dimmed screen shows through the gap.
 */
const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  groups: { gap: spacing.spacing1x, paddingHorizontal: spacing.spacing2x, paddingBottom: spacing.spacing2x },
  group: { borderRadius: spacing.spacing2x, backgroundColor: colors.surfaceBasePaper },
  title: {
    paddingHorizontal: spacing.spacing2x,
    paddingVertical: spacing.spacing1x,
    borderBottomWidth: 1,
    borderColor: colors.rulePrimary,
  },
  centred: { textAlign: "center" },
  additional: { borderTopWidth: 1, borderColor: colors.rulePrimary },
}));
