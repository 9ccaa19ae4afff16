/*
 * Turns the assignments that a client sends into the contents of tags. `changeTags` finds the tag
 * for an assignment, `contentOf` checks the assignment against the kind of field and builds the
 * new content, and the two choosing functions resolve ids and enforce company, ownership and
 * number. Whatever doesn't fit throws.
 */
import { GraphQLError } from "graphql";
import type { TagUpdateMethod, TagValueAssignment, Types } from "~/generated/api";
import { connection } from "../connection";
import type { Entity, Store } from "../store";

type Tag = Types["TransactionTag"];

const refuse = (reason: string): never => {
  throw new GraphQLError(`Validation Error: ${reason}`);
};

/** The values with these ids, when the field can hold them. */
export function chosenValues(
  store: Store,
  { id, multiSelect }: Types["TagType"],
  ids: readonly string[],
): Entity<"TagValue">[] {
  // Doubles are dropped before counting, so the same id sent twice still passes for a field that
  // takes one value. An unknown id throws in `find`.
  const values = [...new Set(ids)].map((valueId) => store.find("TagValue", valueId));
  if (values.some(({ tagType, deleted }) => tagType?.id !== id || deleted)) refuse("a value isn't one of the field's");
  if (values.length > 1 && !multiSelect) refuse("the field takes one value");
  return values;
}

function chosenUsers(store: Store, { company, multiSelect }: Types["TagType"], ids: readonly string[]) {
  const users = [...new Set(ids)].map((userId) => store.find("User", userId));
  if (users.some((user) => user.company !== company)) refuse("somebody isn't of this company");
  if (users.length > 1 && !multiSelect) refuse("the field takes one person");
  return users;
}

/** What an assignment makes of its field; one without a value clears it. */
function contentOf(store: Store, tagType: Types["TagType"], assignment: TagValueAssignment): Tag {
  const { tagValueIds, note, selectedUserIds } = assignment;
  const kind = tagType.kind;
  // An empty list of ids counts as given and is refused on another kind of field, while an empty
  // note is let through.
  if ((tagValueIds && kind !== "CUSTOM_SELECTOR") || (note && kind !== "NOTE")) refuse("the field is of another kind");
  if (selectedUserIds && kind !== "USER_SELECTOR") refuse("the field is of another kind");
  // A note of nothing but spaces becomes null, which clears the field.
  if (kind === "NOTE") return { note: note?.trim() || null };
  if (kind === "USER_SELECTOR")
    return { selectedUsers: connection(chosenUsers(store, tagType, selectedUserIds ?? [])) };
  return { selectedTagValues: connection(chosenValues(store, tagType, tagValueIds ?? [])) };
}

/** Fills in the fields that the assignments name. */
export function changeTags(
  store: Store,
  tags: readonly Tag[],
  assignments: readonly TagValueAssignment[],
  updateMethod: TagUpdateMethod = "SINGLE",
): void {
  // Assignments take effect one by one. If the third throws, the first two stay in place unless
  // the caller runs this inside `Store.change`.
  for (const assignment of assignments) {
    const tag = tags.find(({ tagType }) => tagType?.id === assignment.tagTypeId) ?? refuse("there is no such field");
    // Replaces whole fields instead of editing the connection inside them, since the store doesn't
    // hear of changes within a field's value.
    Object.assign(tag, contentOf(store, tag.tagType!, assignment), { updateMethod });
  }
}
