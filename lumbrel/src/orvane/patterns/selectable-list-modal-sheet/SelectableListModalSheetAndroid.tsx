/*
 * Draws the sheet with a drag handle, a title bar and the list given as `children`, all within a
 * `SlidingPanel`. A drag on the handle moves the panel through `draggedBy`, and one that goes far
 * enough cancels as the panel's own `onCancel` does. "Done" appears only with `onDone`, which the
 * base passes for a choice of several.
 */
import { View } from "react-native";
import { useDrag } from "../../../interaction/useDrag";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../../theme/orvaneTheme";
import { CommonButton } from "../common-button/CommonButton";
import { StyledText } from "../styled-text/StyledText";
import { type SheetProps, SlidingPanel } from "./SlidingPanel";

/**
 * The limit itself counts: a drag of 99 lets the sheet stay, one of 100 cancels.
 */
const distanceToLeave = 100;

/** The sheet that a finger can drag away by its handle. */
export function SelectableListModalSheetAndroid({ onDone, children, ...sheet }: SheetProps) {
  const { spacing } = useOrvaneTheme();
  const styles = useStyles();
  const { draggedBy, dragHandlers } = useDrag((distance) => distance >= distanceToLeave && sheet.onCancel());
  // The drag handlers sit on the handle's area alone, so that a finger on the list below doesn't
  // drag the sheet.
  return (
    <SlidingPanel {...sheet} cornerRadius={spacing.spacing4x} draggedBy={draggedBy}>
      <View {...dragHandlers} style={styles.dragArea}>
        <View testID="modal-drag-handle" style={styles.handle} />
      </View>
      <View style={styles.bar}>
        <StyledText.TitleSmall accessibilityRole="header" testID="modal-title" style={styles.title}>
          {sheet.title}
        </StyledText.TitleSmall>
        {onDone && (
          <CommonButton.Action testID="modal-done-button" onPress={onDone}>
            Done
          </CommonButton.Action>
        )}
      </View>
      {children}
    </SlidingPanel>
  );
}

const useStyles = createOrvaneThemedStyles(({ colors, spacing }) => ({
  // The browser must not take the drag for its own.
  dragArea: { alignItems: "center", paddingVertical: spacing.spacing2x, touchAction: "none", userSelect: "none" },
  handle: {
    width: spacing.spacing4x,
    height: spacing.spacingHalf,
    borderRadius: 100,
    backgroundColor: colors.iconSecondary,
    opacity: 0.4,
  },
  bar: { flexDirection: "row", alignItems: "center", minHeight: 44, paddingLeft: spacing.spacing3x },
  title: { flex: 1 },
}));
