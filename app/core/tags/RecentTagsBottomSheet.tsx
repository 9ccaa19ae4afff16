/*
 * Lists recent notes as buttons in a bottom sheet; a press hands the text of that note to setNote,
 * and what happens with it is up to the caller.
 */
import { SubPageHeader } from "~/lumbrel/src/vessra/headers/SubPageHeader";
import { ButtonBottomSheet } from "../components/ButtonBottomSheet";
import { useRecentTagNoteData } from "./recentTags";

/** Offers the last notes. */
export function RecentTagsBottomSheet({ setNote }: { setNote(note: string): void }) {
  const { recentNotes } = useRecentTagNoteData();
  return (
    <ButtonBottomSheet actions={recentNotes.map(({ note }) => ({ label: note, onPress: () => setNote(note) }))}>
      <SubPageHeader ignoreNotchPadding title="Recent notes" />
    </ButtonBottomSheet>
  );
}
