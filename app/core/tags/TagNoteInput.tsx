import { useRef } from "react";
import { SafeAreaView } from "react-native-safe-area-context";
import { Divider } from "~/lumbrel/src/orvane/patterns/divider/Divider";
import { LongTextInput } from "~/lumbrel/src/vessra/inputs/LongTextInput";
import { ActionList } from "~/lumbrel/src/vessra/modals/ActionList";
import { openScreen } from "../navigation/openScreen";
import { useCoreNavigation } from "../navigation/useCoreNavigation";
import { useRecentTagNoteData } from "./recentTags";

type TagNoteInputProps = {
  text?: string;
  /** Is given the note, and whether it began as one of the last notes. Promises whether it was saved. */
  onTextChanged(text: string, usedRecentNote: boolean): Promise<boolean>;
  placeholder?: string;
  title?: string;
  isBulkEdit?: boolean;
  /** Only what is written for a budget is offered again. */
  budgetId?: string;
};

/** The screen on which the note of a custom field is written, or one of the last notes is taken once more. */
export function TagNoteInput({ onTextChanged, budgetId, ...props }: TagNoteInputProps) {
  const { goBack } = useCoreNavigation();
  const { recentNotes, addRecentNote } = useRecentTagNoteData();
  const usedRecentNote = useRef(false);
  return (
    <LongTextInput
      {...props}
      navigationDismiss={goBack}
      onTextChanged={async (text) => {
        const saving = onTextChanged(text, usedRecentNote.current);
        if (!budgetId) return;
        await addRecentNote(text, budgetId, true);
        if (await saving) await addRecentNote(text, budgetId);
      }}
      renderFooter={(replaceText) => {
        const setNote = (note: string) => {
          usedRecentNote.current = true;
          replaceText(note);
        };
        return (
          recentNotes.length > 0 && (
            <SafeAreaView edges={["bottom"]}>
              <Divider />
              <ActionList
                actions={[
                  { label: "Use recent note", onPress: () => openScreen("recentTagsBottomSheet", { setNote }) },
                  { label: "Clear", isNeutral: true, onPress: () => replaceText("") },
                ]}
              />
            </SafeAreaView>
          )
        );
      }}
    />
  );
}
