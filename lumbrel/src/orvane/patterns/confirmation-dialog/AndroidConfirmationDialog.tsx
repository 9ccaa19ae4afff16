/*
 * Draws the Android answers as an optional title above a column of menu rows, and holds no state
 * of its own. ConfirmationDialog picks this body by platform and hands it `answer`. A pressed row
 * does not call its callback itself but passes it to `answer`, which slides the sheet out and runs
 * the callback afterwards.
 */
import { View } from "react-native";
import { CloseIcon } from "../../foundation/icon/icons/CloseIcon";
import { createOrvaneThemedStyles } from "../../theme/orvaneTheme";
import { ActionMenuItem, ActionMenuItemType } from "../action-menu/ActionMenuItem";
import { StyledText } from "../styled-text/StyledText";
import type { Answer, ConfirmationDialogProps } from "./ConfirmationDialog";

/** A menu of answers. */
export function AndroidConfirmationDialog({ answer, ...props }: ConfirmationDialogProps & { answer: Answer }) {
  const styles = useStyles();
  // The padding belongs to the title, so an empty title leaves no gap. The cancel label falls back
  // by `??`: undefined becomes "Cancel", an empty string is kept.
  return (
    <View style={styles.menu}>
      {props.title ? (
        <StyledText.BodySmall testID="cd-title" style={styles.title}>
          {props.title}
        </StyledText.BodySmall>
      ) : null}
      <View style={styles.rows}>
        <ActionMenuItem
          testID="cd-confirm-button"
          type={ActionMenuItemType.DANGER}
          Icon={props.confirmIcon}
          text={props.confirmButtonLabel}
          onPress={() => answer(props.onConfirm)}
        />
        {props.additionalButtonLabel && props.additionalIcon ? (
          <ActionMenuItem
            testID="cd-additional-button"
            Icon={props.additionalIcon}
            text={props.additionalButtonLabel}
            onPress={() => answer(props.onAdditionalButtonPress)}
          />
        ) : null}
        <ActionMenuItem
          testID="cd-cancel-button"
          Icon={props.cancelIcon ?? CloseIcon}
          text={props.cancelButtonLabel ?? "Cancel"}
          onPress={() => answer(props.onCancel)}
        />
      </View>
    </View>
  );
}

/**
 * Paper, round corners and the inset at the bottom of the screen come from ConfirmationDialog.
 */
const useStyles = createOrvaneThemedStyles(({ spacing }) => ({
  menu: { paddingTop: spacing.spacing1nHalf, paddingBottom: spacing.spacing2x },
  title: {
    paddingTop: spacing.spacing1nHalf,
    paddingBottom: spacing.spacing1x,
    paddingHorizontal: spacing.spacing3x,
  },
  rows: { paddingHorizontal: spacing.spacing1x },
}));
