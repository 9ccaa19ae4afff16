/*
 * Shows a note as a row and, when pressed, opens the `TagNoteInput` screen with the present text
 * and `save`. That screen hands the new text back to `save`, which passes it on to the callback
 * and promises whether it worked. The screen waits for that promise before it records the note as
 * a saved one.
 */
import { LongTextInputField } from "~/lumbrel/src/vessra/fields/LongTextInputField";
import { useShowAlerts } from "../alerts";
import { openScreen } from "../navigation/openScreen";
import { getLabel } from "./fieldTexts";
import type { TagRowProps } from "./TagCustomValuesField";
import type { TagNoteFieldModel } from "./tagFieldModels";

type TagNoteFieldProps = TagRowProps & {
  tag: TagNoteFieldModel;
  budgetId?: string;
  placeholder?: string;
  /** Several purchases get the note. */
  isBulkEdit?: boolean;
};

/** The row of a custom field with a note. */
export function TagNoteField({
  tag: { tagType, isRequired, isCompleted, note },
  parentId = "",
  callback,
  hideSeparator,
  isLocked,
  budgetId,
  placeholder,
  isBulkEdit,
}: TagNoteFieldProps) {
  const { showToast, showCriticalAlert } = useShowAlerts();

  // A failed callback ends in an alert and false, not in a rejection, so the screen can await the
  // result without a catch of its own.
  async function save(text: string, usedRecentNote: boolean) {
    if (!callback) return false;
    const input = { transactionId: parentId, tagValueAssignments: [{ tagTypeId: tagType.id, note: text }] };
    try {
      // A truthy answer means that the callback has told the user already, so no second message
      // follows.
      const hasSaidSo = await callback(input, null, null, usedRecentNote ? "recent" : undefined);
      if (!hasSaidSo && !isBulkEdit) showToast({ text: "Note saved." });
      return true;
    } catch {
      showCriticalAlert({ title: "Failed to update note", message: "Please try again later." });
      return false;
    }
  }

  return (
    <LongTextInputField
      testID="transaction note"
      label={getLabel({ name: tagType.name, isRequired, isCompleted, isLocked })}
      helpMessage={tagType.description}
      text={note}
      placeholder={placeholder}
      locked={isLocked}
      hideSeparator={hideSeparator}
      onPress={() => openScreen("TagNoteInput", { text: note ?? "", onTextChanged: save, isBulkEdit, budgetId })}
    />
  );
}
