/*
 * Draws a comment area above a Deny and an approve button. The comment's text belongs to the
 * caller and comes back through `reply`; the component itself remembers just whether it is being
 * edited. Editing shows a text editor and a dimmed layer over the screen, and ends by a press on
 * that layer, by the editor's loss of focus or by an answer. Outside editing, a written comment
 * shows as a field and an empty one as a button to add it.
 */
import { useState } from "react";
import { Pressable, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { PressableHighlight } from "~/lumbrel/src/interaction/PressableHighlight";
import { useKeyboard } from "~/lumbrel/src/interaction/useKeyboard";
import { SentenceButton } from "~/lumbrel/src/vessra/buttons/SentenceButton";
import { TextInputField } from "~/lumbrel/src/vessra/fields/TextInputField";
import { Text } from "~/lumbrel/src/vessra/text/Text";
import { createVessraThemedStyles, useVessraTheme } from "~/lumbrel/src/vessra/theme/vessraTheme";
import { sentByButton } from "~/platform/unsavedText";
import { screenHeight } from "../layout";

type ApproveDenyButtonProps = {
  /** The reviewer's comment, which the caller holds. */
  reply?: string;
  /**
   * The editor shows `reply`, so the caller has to hand the new text back for typing to take
   * effect.
   */
  onChangedReply?(reply: string): void;
  /**
   * Locks the comment and holds back Deny; approval follows it unless `isApproveDisabled` is
   * given.
   */
  disabled?: boolean;
  /** It can still be denied. */
  isApproveDisabled?: boolean;
  label?: string;
  onApprove?(): void;
  onDeny?(): void;
  /**
   * Names the editor for screen readers too, and follows the plus sign on the button that starts a
   * comment.
   */
  placeholder?: string;
};

/** The bar at the foot of what somebody reviews: both answers, and a comment that goes with them. */
export function ApproveDenyButton({
  reply = "",
  onChangedReply,
  disabled = false,
  isApproveDisabled = disabled,
  label = "Approve",
  onApprove,
  onDeny,
  placeholder = "Add comment",
}: ApproveDenyButtonProps) {
  const { colors, mode } = useVessraTheme();
  const styles = useStyles();
  const { bottom } = useSafeAreaInsets();
  // The space at the phone's lower edge isn't needed while the keyboard covers that edge.
  const inset = useKeyboard().isShown ? 0 : bottom;
  // Asked before `reply` when the comment area is drawn, so that deleting the last letter doesn't
  // close the editor under the typist's hands.
  const [isEditing, setEditing] = useState(false);
  const startEditing = () => setEditing(true);
  const endEditing = () => setEditing(false);
  // Makes a press handler that leaves editing first and then reports. Without a `report` it still
  // ends editing.
  const answer = (report?: () => void) => () => {
    endEditing();
    report?.();
  };

  // Shared by the editor and the closed field, so that both show the same text and are found by
  // the same test id.
  const comment = { placeholder, value: reply, hideSeparator: true, testID: "reply input", dataSet: sentByButton };
  // The inset is padding inside the buttons, so their colour reaches the screen's edge while the
  // labels stay above it. With an inset of 34 the minimum height is 82; with the keyboard shown it
  // is 48.
  const button = [styles.button, { minHeight: 48 + inset, paddingBottom: inset }];
  return (
    <View>
      {isEditing && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="End editing"
          tabIndex={-1}
          onPress={endEditing}
          style={styles.dimmed}
        />
      )}
      {isEditing ? (
        <TextInputField.NoLabel
          {...comment}
          accessibilityLabel={placeholder}
          multiline
          autoFocus
          autoCorrect
          scrollEnabled
          locked={disabled}
          onChangeText={onChangedReply}
          onBlur={endEditing}
          style={styles.editor}
        />
      ) : reply ? (
        <View style={styles.reply}>
          <TextInputField.Standard {...comment} label="Reply" locked={disabled} onFocus={startEditing} />
        </View>
      ) : (
        <SentenceButton.Action disabled={disabled} onPress={startEditing} style={styles.addComment}>
          + {placeholder}
        </SentenceButton.Action>
      )}
      <View style={styles.buttons}>
        <PressableHighlight
          disabled={disabled}
          onPress={answer(onDeny)}
          underlayColor={colors.alternateBackground}
          style={button}
        >
          <Text.ButtonLabel color={disabled ? colors.textDisabled : colors.basic} style={styles.answer}>
            Deny
          </Text.ButtonLabel>
        </PressableHighlight>
        <PressableHighlight
          disabled={isApproveDisabled}
          onPress={answer(onApprove)}
          underlayColor={colors.successStrong}
          style={[button, { backgroundColor: isApproveDisabled ? colors.successSoft : colors.success }]}
        >
          <Text.ButtonLabel color={mode === "dark" ? colors.textWhite : colors.background} style={styles.answer}>
            {label}
          </Text.ButtonLabel>
        </PressableHighlight>
      </View>
    </View>
  );
}

/**
 * `dimmed` starts at the bar's upper edge, by `bottom: "100%"`, and reaches a screen's height
 * upwards. It thus covers what lies above the bar however tall the comment makes it, and leaves
 * the answers free to press.
 */
const useStyles = createVessraThemedStyles(({ colors }) => ({
  dimmed: {
    position: "absolute",
    bottom: "100%",
    left: 0,
    right: 0,
    height: screenHeight,
    backgroundColor: "rgba(0, 0, 0, 0.4)",
    cursor: "auto",
  },
  editor: { maxHeight: 100 },
  reply: { borderTopWidth: 1, borderColor: colors.neutralSoft },
  addComment: { alignSelf: "flex-start" },
  buttons: {
    flexDirection: "row",
    borderTopWidth: 1,
    borderColor: colors.neutralSoft,
    backgroundColor: colors.background,
  },
  button: { flex: 1, alignItems: "center", justifyContent: "center", paddingHorizontal: 8, paddingTop: 4 },
  answer: { textAlign: "center" },
}));
