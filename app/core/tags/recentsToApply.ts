import type { TagValueAssignment } from "~/generated/api";
import type { RecentNote, RecentTagValue } from "./recentTags";
import type { TagFieldModel } from "./tagFieldModels";

const aDay = 24 * 60 * 60 * 1000;

/** What an empty field would be filled with, and what it then reads. */
export type RecentToApply = { text: string; assignment: TagValueAssignment };

type Known = {
  recentTagValues: { [tagTypeId: string]: RecentTagValue[] | undefined };
  recentNotes: readonly RecentNote[];
  /** What was chosen for another budget is no good here. */
  budgetId?: string;
  now: number;
};

/** What somebody has chosen last, during the past day, for the fields that are still empty. By the field's type. */
export function recentsToApply(
  fields: readonly TagFieldModel[],
  { recentTagValues, recentNotes, budgetId, now }: Known,
): Map<string, RecentToApply> {
  const isUsable = (recent: { budgetId: string; timestamp: number }) =>
    recent.budgetId === budgetId && now - recent.timestamp < aDay;
  const found = new Map<string, RecentToApply>();
  for (const { kind, tag } of fields) {
    const tagTypeId = tag.tagType.id;
    if (kind === "CUSTOM_SELECTOR" && !tag.selectedTagValues?.length) {
      const value = recentTagValues[tagTypeId]?.find(isUsable)?.tagValue;
      if (value) found.set(tagTypeId, { text: value.value, assignment: { tagTypeId, tagValueIds: [value.id] } });
    } else if (kind === "NOTE" && !tag.note) {
      const note = recentNotes.find((recent) => !recent.isUnsaved && isUsable(recent))?.note;
      if (note) found.set(tagTypeId, { text: note, assignment: { tagTypeId, note } });
    }
  }
  return found;
}
