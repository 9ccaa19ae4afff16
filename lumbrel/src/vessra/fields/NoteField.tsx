/*
 * Shows a note under a label, either as an editable text field or as plain text. Being locked
 * decides between the two, and the editable form leaves the typing to `TextInputField.Standard`.
 */
import type { ComponentProps } from "react";
import { View } from "react-native";
import { Text } from "../text/Text";
import { createVessraThemedStyles } from "../theme/vessraTheme";
import { TextInputField } from "./TextInputField";

type NoteFieldProps = Omit<ComponentProps<typeof TextInputField.Standard>, "label" | "value" | "onChangeText"> & {
  note?: string;
  onNoteChanged?(note: string): void;
  customLabel?: string;
};

/** A note that is typed in its place, or only read when it is locked. */
export function NoteField({
  note,
  onNoteChanged,
  placeholder = "Add a note",
  customLabel = "Note",
  locked,
  testID = "note input",
  ...field
}: NoteFieldProps) {
  const styles = useStyles();
  // This branch uses just the label, the note and the test ID. Other props, such as a help or
  // validation message, don't show while locked.
  if (locked) {
    return (
      <View>
        <Text.FieldLabel style={styles.label}>{customLabel}</Text.FieldLabel>
        <Text.FieldValueStandard style={styles.note} testID={testID}>
          {note}
        </Text.FieldValueStandard>
      </View>
    );
  }
  // The three switches before the spread are defaults that a caller can override; the props after
  // it are fixed by this component.
  return (
    <TextInputField.Standard
      autoCorrect
      hideSeparator
      multiline
      {...field}
      label={customLabel}
      placeholder={placeholder}
      value={note}
      onChangeText={onNoteChanged}
      testID={testID}
    />
  );
}

const useStyles = createVessraThemedStyles(({ spacing }) => ({
  label: { marginHorizontal: spacing.largeMargin, marginTop: spacing.defaultMargin },
  note: { marginHorizontal: spacing.largeMargin, marginTop: 10, marginBottom: spacing.defaultMargin },
}));
