import { useShowAlerts } from "~/app/core/alerts";
import { noteForeignChange } from "~/app/core/graphql";
import { TagTypeKind } from "~/app/core/schemaEnums";
import { type TagFieldModel, useFieldsNow } from "~/app/core/tags";
import type { TagValueAssignment } from "~/generated/api";

const idsOf = (values: readonly { id: string }[] = []) =>
  values
    .map(({ id }) => id)
    .sort()
    .join();

/**
 * Asks before a note or a choice replaces another one that its writer hasn't seen: a colleague may have filled in the field
 * meanwhile. Resolves to whether it may. What can't be found out stops nobody. The people of a field need no such question,
 * since those are loaded when somebody begins to choose.
 */
export function useReplaceGuard(transactionId: string) {
  const fieldsNow = useFieldsNow();
  const { showCriticalDecision } = useShowAlerts();

  /** What a colleague has written there, in words. */
  async function replacedBy({ tagTypeId, note, tagValueIds }: TagValueAssignment, { kind, tag }: TagFieldModel) {
    const current = (await fieldsNow(transactionId)).find(({ tagType }) => tagType?.id === tagTypeId);
    if (kind === TagTypeKind.NOTE) return [tag.note, note].includes(current?.note) ? undefined : current?.note;
    if (kind !== TagTypeKind.CUSTOM_SELECTOR) return;
    const values = current?.selectedTagValues?.edges.flatMap(({ node }) => node ?? []);
    const known = [idsOf(tag.selectedTagValues), [...(tagValueIds ?? [])].sort().join()];
    return known.includes(idsOf(values)) ? undefined : values?.map(({ value }) => value).join(", ");
  }

  return async (assignment: TagValueAssignment, seen: TagFieldModel): Promise<boolean> => {
    const theirs = await replacedBy(assignment, seen).catch(() => undefined);
    if (!theirs) return true;
    noteForeignChange();
    return new Promise((resolve) =>
      showCriticalDecision({
        title: seen.kind === TagTypeKind.NOTE ? "Replace this note?" : "Replace this choice?",
        message: `Somebody else has changed it meanwhile: "${theirs}"`,
        confirmButtonLabel: "Replace",
        onConfirm: () => resolve(true),
        dismissButtonLabel: "Keep",
        onDismiss: () => resolve(false),
      }),
    );
  };
}
