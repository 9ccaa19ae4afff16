/*
 * Turns the backend's answer about a custom field into plain models without edges, nodes or most
 * nulls. TagFieldFragmentToModel looks at the kind and passes the tag to the converter for it;
 * each converter starts from fieldOf for what all kinds share and adds its own part. The resulting
 * kind tells TypeScript which model the tag is.
 */
import type {
  TagCellFragment,
  TagCustomValuesFieldFragment,
  TagNoteFieldFragment,
  TagPeopleFieldFragment,
} from "~/generated/api";
import { TagTypeKind, type TagUpdateMethod } from "../schemaEnums";

/** One of the values that a company offers for a custom field. */
export type TagValueModel = { id: string; value: string };

type FieldModel = {
  id: string;
  isRequired: boolean;
  isCompleted: boolean;
  tagType: { id: string; name: string; description: string };
};

export type TagNoteFieldModel = FieldModel & { note?: string | null };

export type TagPeopleFieldModel = FieldModel & {
  /** The first of them. */
  selectedUsers?: string[];
  /**
   * May exceed the number of names: with three people selected and one fetched, it is 3 beside a
   * single name.
   */
  selectedUsersCount: number;
};

export type TagCustomValuesFieldModel = FieldModel & {
  /**
   * Undefined when the answer had no such list, which differs from an empty list. Code that asks
   * whether a field is empty has to treat both alike.
   */
  selectedTagValues?: TagValueModel[];
  suggestedTagValues: TagValueModel[];
  updateMethod?: TagUpdateMethod | null;
};

/** A custom field of a purchase, a reimbursement or a card. */
export type TagFieldModel = (
  | { kind: typeof TagTypeKind.CUSTOM_SELECTOR; tag: TagCustomValuesFieldModel }
  | { kind: typeof TagTypeKind.NOTE; tag: TagNoteFieldModel }
  | { kind: typeof TagTypeKind.USER_SELECTOR; tag: TagPeopleFieldModel }
) & {
  /** Whether to offer that a chosen value becomes the person's default. Nothing is known for most fields. */
  doPrompt?: boolean;
};

export const TagCellFragmentToModel = ({ id, value }: TagCellFragment): TagValueModel => ({ id, value: value ?? "" });

type Tag = { id: string; isRequired?: boolean | null; isCompleted?: boolean | null } & {
  tagType?: { id: string; name?: string | null; description?: string | null } | null;
};

/**
 * Accepts a missing tag and fills every gap, so screens needn't check for null. An unknown
 * isRequired or isCompleted counts as false.
 */
const fieldOf = (tag?: Tag | null): FieldModel => ({
  id: tag?.id ?? "",
  isRequired: !!tag?.isRequired,
  isCompleted: !!tag?.isCompleted,
  tagType: {
    id: tag?.tagType?.id ?? "",
    name: tag?.tagType?.name ?? "",
    description: tag?.tagType?.description ?? "",
  },
});

export const TagNoteFieldFragmentToModel = (tag?: TagNoteFieldFragment | null): TagNoteFieldModel => ({
  ...fieldOf(tag),
  note: tag?.note,
});

export function TagPeopleFieldFragmentToModel(tag?: TagPeopleFieldFragment | null): TagPeopleFieldModel {
  // Somebody without a display name is dropped from the names, yet still counts in the total
  // below.
  const names = tag?.selectedUsers?.edges.flatMap(({ node }) => node?.displayName || []);
  return {
    ...fieldOf(tag),
    selectedUsers: names,
    selectedUsersCount: tag?.selectedUsers?.totalCount ?? names?.length ?? 0,
  };
}

/**
 * Suggestions and the update method are optional here because the fragment for cards doesn't ask
 * for them.
 */
type CustomValuesTag = Pick<TagCustomValuesFieldFragment, "id" | "selectedTagValues"> &
  Partial<TagCustomValuesFieldFragment>;

export const TagCustomValuesFieldFragmentToModel = (tag?: CustomValuesTag | null): TagCustomValuesFieldModel => ({
  ...fieldOf(tag),
  selectedTagValues: tag?.selectedTagValues?.edges.flatMap(({ node }) => (node ? TagCellFragmentToModel(node) : [])),
  suggestedTagValues: (tag?.suggestedTagValues ?? []).map(TagCellFragmentToModel),
  updateMethod: tag?.updateMethod,
});

type AnyTag = TagNoteFieldFragment & TagPeopleFieldFragment & CustomValuesTag;

/** Nothing for a field of a kind that has no row. */
export function TagFieldFragmentToModel(
  tag?: (AnyTag & { tagType: { kind: TagTypeKind | null } | null }) | null,
): TagFieldModel | null {
  // A missing tag, a missing type and a null or unlisted kind all end in the default branch, so
  // callers have to expect null.
  switch (tag?.tagType?.kind) {
    case TagTypeKind.CUSTOM_SELECTOR:
      return { kind: "CUSTOM_SELECTOR", tag: TagCustomValuesFieldFragmentToModel(tag) };
    case TagTypeKind.NOTE:
      return { kind: "NOTE", tag: TagNoteFieldFragmentToModel(tag) };
    case TagTypeKind.USER_SELECTOR:
      return { kind: "USER_SELECTOR", tag: TagPeopleFieldFragmentToModel(tag) };
    default:
      return null;
  }
}
