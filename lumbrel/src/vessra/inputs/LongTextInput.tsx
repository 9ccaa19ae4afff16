/*
 * Draws a full-screen editor that keeps the draft of a note in its own state and reports it when
 * the save button is pressed. Saving hands over the trimmed draft and then dismisses; cancelling
 * dismisses without reporting, so the caller keeps the text it had. A footer, if given, gets the
 * draft's setter and so writes to the same state as the keyboard.
 */
import { type ReactNode, useState } from "react";
import { TextInput, View } from "react-native";
import { useCoveredHeight } from "../../interaction/useKeyboard";
import { NavigationButton } from "../buttons/NavigationButton";
import { SubPageHeader } from "../headers/SubPageHeader";
import { Divider } from "../misc/Divider";
import { createVessraThemedStyles, useVessraTheme } from "../theme/vessraTheme";

type LongTextInputProps = {
  text?: string;
  /** Is given the saved text. */
  onTextChanged(text: string): void;
  /** Closes the editor. */
  navigationDismiss(): void;
  title?: string;
  placeholder?: string;
  isBulkEdit?: boolean;
  modal?: boolean;
  /** Stands below the note, and can replace it. */
  renderFooter?(replaceText: (text: string) => void): ReactNode;
};

/** A note on a screen of its own. */
export function LongTextInput({
  text = "",
  onTextChanged,
  navigationDismiss,
  title = "Note",
  placeholder = "Enter text here",
  isBulkEdit,
  modal,
  renderFooter,
}: LongTextInputProps) {
  const { colors, mode } = useVessraTheme();
  const styles = useStyles();
  // Becomes bottom padding of the screen, so the flexible input gives up that height and the
  // footer stays above the covered part.
  const paddingBottom = useCoveredHeight();
  // The prop seeds the draft once. A later change of it leaves the typed text alone, but does
  // count in the comparison that disables saving.
  const [note, setNote] = useState(text);
  // With "Hi" as the text, the draft "Hi " trims to "Hi" and saving is disabled. An empty draft
  // can be saved, which reports "".
  const trimmed = note.trim();
  const SaveButton = isBulkEdit ? NavigationButton.Done : NavigationButton.Save;

  const save = () => {
    onTextChanged(trimmed);
    navigationDismiss();
  };
  return (
    <View style={[styles.screen, { paddingBottom }]}>
      <SubPageHeader
        title={title}
        ignoreNotchPadding={modal}
        LeftComponent={<NavigationButton.Cancel onPress={() => navigationDismiss()} />}
        RightComponent={<SaveButton disabled={trimmed !== "" && trimmed === text} onPress={save} />}
      />
      <Divider />
      <TextInput
        testID="note edit"
        accessibilityLabel={title}
        autoFocus
        multiline
        keyboardAppearance={mode}
        placeholder={placeholder}
        placeholderTextColor={colors.neutral}
        value={note}
        onChangeText={setNote}
        style={styles.note}
      />
      {renderFooter?.(setNote)}
    </View>
  );
}

const useStyles = createVessraThemedStyles(({ colors, fonts, spacing }) => ({
  screen: { flex: 1, backgroundColor: colors.background },
  note: {
    ...fonts.bodySmall,
    flex: 1,
    color: colors.basic,
    paddingTop: spacing.defaultMargin,
    paddingHorizontal: spacing.largeMargin,
    outlineStyle: "solid",
    outlineWidth: 0,
  },
}));
