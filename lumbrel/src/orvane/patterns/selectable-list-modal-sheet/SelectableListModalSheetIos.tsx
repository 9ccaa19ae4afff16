/*
 * Draws a sheet on a sliding panel, with a title row above the caller's content: Cancel on the
 * left, the title in the middle and Done on the right if the caller passes a handler for it. The
 * phase, the title and the cancel handler go on to the panel, which does the opening, closing and
 * sliding.
 */
import { View } from "react-native";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../../theme/orvaneTheme";
import { CommonButton } from "../common-button/CommonButton";
import { StyledText } from "../styled-text/StyledText";
import { type SheetProps, SlidingPanel } from "./SlidingPanel";

/** The sheet with both its buttons in the title row. */
export function SelectableListModalSheetIos({ onDone, children, ...sheet }: SheetProps) {
  const { spacing } = useOrvaneTheme();
  const styles = useStyles();
  return (
    <SlidingPanel {...sheet} cornerRadius={spacing.spacing2x}>
      <View style={styles.bar}>
        <View style={styles.cancel}>
          <CommonButton.Action testID="modal-cancel-button" onPress={sheet.onCancel}>
            Cancel
          </CommonButton.Action>
        </View>
        <StyledText.TitleSmall accessibilityRole="header" testID="modal-title" style={styles.title}>
          {sheet.title}
        </StyledText.TitleSmall>
        <View style={styles.done}>
          {onDone && (
            <CommonButton.Action testID="modal-done-button" onPress={onDone}>
              Done
            </CommonButton.Action>
          )}
        </View>
      </View>
      {children}
    </SlidingPanel>
  );
}

/**
 * A quarter, a half and a quarter fill the row, and the box for Done is drawn even without its
 * button, so the title stays centred when there is nothing to confirm.
 */
const useStyles = createOrvaneThemedStyles(({ spacing }) => ({
  bar: { flexDirection: "row", alignItems: "center", paddingVertical: spacing.spacing1x },
  cancel: { width: "25%", alignItems: "flex-start" },
  title: { width: "50%", textAlign: "center" },
  done: { width: "25%", alignItems: "flex-end" },
}));
