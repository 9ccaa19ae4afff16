import { isEqual } from "es-toolkit";
import { openScreen } from "~/app/core/navigation";
import { TagTypeKind } from "~/app/core/schemaEnums";
import { type TagCallback, TagNoteField, type TagValueModel } from "~/app/core/tags";
import type { TagValueAssignment } from "~/generated/api";
import { SelectionField } from "~/lumbrel/src";
import type { BulkField } from "./useMultiTransactionDetailsData";

/** What somebody has chosen or written for all of the purchases. */
export type Change = {
  assignment: TagValueAssignment;
  /** Those that were chosen, with their texts. */
  values: readonly TagValueModel[];
};

type BulkTagFieldProps = {
  field: BulkField;
  change?: Change;
  /** Is given nothing where all is to stay as it is. */
  onChange(change: Change | undefined): void;
};

/** Whoever has only looked into a field, or has taken back what they chose, changes nothing. */
function isAsItWas({ assignment, values }: Change, field: BulkField): boolean {
  if (field.tagType.kind === TagTypeKind.NOTE) return !assignment.note;
  return isEqual(new Set(values.map(({ id }) => id)), new Set(field.values.map(({ id }) => id)));
}

/** What all of the purchases will hold. A field of several values tells nothing until it is changed. */
function textOf({ tagType, values: shared }: BulkField, change?: Change): string | undefined {
  if (change && !change.values.length) return "Removed from all";
  const [first, ...others] = change?.values ?? (tagType.multiSelect ? [] : shared);
  return first && (others.length ? `${first.value}, +${others.length}` : first.value);
}

/** A custom field that several purchases have, as a row of their form. */
export function BulkTagField({ field, change, onChange }: BulkTagFieldProps) {
  const { id, kind, name, description } = field.tagType;
  const callback: TagCallback = ({ tagValueAssignments: [assignment] }, values) => {
    const next = assignment && { assignment, values: values ?? [] };
    onChange(next && isAsItWas(next, field) ? undefined : next);
    return true; // it is saved with the others
  };
  if (kind === TagTypeKind.NOTE) {
    const tagType = { id, name: name ?? "", description: description ?? "" };
    return (
      <TagNoteField
        tag={{ id, note: change?.assignment.note, isRequired: true, isCompleted: true, tagType }}
        parentId={id}
        callback={callback}
        isBulkEdit
      />
    );
  }
  return (
    <SelectionField
      label={name}
      value={textOf(field, change)}
      onPress={() =>
        openScreen("CustomTagSelector", {
          tagTypeId: id,
          callback,
          currentTagValues: change?.values ?? field.values,
          mutated: !!change,
          multiTransaction: true,
        })
      }
    />
  );
}
