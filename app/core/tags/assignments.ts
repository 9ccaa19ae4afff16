import type { TagValueAssignment } from "~/generated/api";
import { TagTypeKind } from "../schemaEnums";

type Nodes = { edges: readonly { node: { id: string } | null }[] } | null;

type FilledTag = {
  tagType: { id: string; kind: TagTypeKind | null } | null;
  note?: string | null;
  selectedTagValues?: Nodes;
  selectedUsers?: Nodes;
};

const idsIn = (nodes: Nodes | undefined) => nodes?.edges.flatMap(({ node }) => node?.id ?? []) ?? [];

/** What a custom field holds, as one would tell it the backend. Nothing for an empty one. */
export function assignmentOf({ tagType, note, selectedTagValues, selectedUsers }: FilledTag): TagValueAssignment[] {
  const tagTypeId = tagType?.id ?? "";
  const tagValueIds = idsIn(selectedTagValues);
  const selectedUserIds = idsIn(selectedUsers);
  if (tagType?.kind === TagTypeKind.NOTE) return note ? [{ tagTypeId, note }] : [];
  if (selectedUserIds.length) return [{ tagTypeId, selectedUserIds }];
  return tagValueIds.length ? [{ tagTypeId, tagValueIds }] : [];
}

/** The values that somebody has chosen for a field take the place of its former ones. */
export function withTags(tags: readonly TagValueAssignment[], changed: readonly TagValueAssignment[]) {
  const isSame = (one: TagValueAssignment) => (other: TagValueAssignment) => other.tagTypeId === one.tagTypeId;
  const added = changed.filter((one) => !tags.some(isSame(one)));
  return [...tags.map((one) => changed.find(isSame(one)) ?? one), ...added];
}
