/*
 * Keeps the values a user wants filled in by default, and whether to be prompted, for each field.
 * These lie in a map beside the entities, keyed by user and field, so the store neither tracks nor
 * takes back changes to them. Reads go through `defaultOf`, and the mutations write through
 * `changeOwn`.
 */
import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";
import type { Context, Fields } from "../features";
import { perSandbox, type Store } from "../store";

type Default = Types["UserDefaultTag"];

const defaultsOf = perSandbox(() => new Map<string, Default>());

/**
 * Somebody who has set nothing gets no values and a prompt. This fallback isn't stored until a
 * change is made to it.
 */
export const defaultOf = (store: Store, user: Types["User"], tagType: Types["TagType"]): Default =>
  defaultsOf(store).get(`${user.id} ${tagType.id}`) ?? { tagType, tagValues: [], doPrompt: true };

function changeOwn({ store, user }: Context, userId: string, tagTypeId: string, change: Default): Default {
  const tagType = store.find("TagType", tagTypeId);
  // The checks come before the write, so a refused change leaves the map as it was.
  if (userId !== user.id || tagType.company !== user.company) throw new GraphQLError("not_authorized");
  if (!tagType.defaultScopes?.includes("global")) throw new GraphQLError("Validation Error: the field has no defaults");
  // Merges, so that one setting survives a change of the other: with `doPrompt` false, setting
  // values keeps it false.
  const changed = { ...defaultOf(store, user, tagType), ...change };
  defaultsOf(store).set(`${user.id} ${tagType.id}`, changed);
  return changed;
}

export const fields: Fields = {
  User: {
    defaultTagValues: (user, _, { store }) =>
      store
        .all("TagType")
        .filter(
          ({ company, deleted, defaultScopes }) =>
            company === user.company && !deleted && defaultScopes?.includes("global"),
        )
        .map((tagType) => defaultOf(store, user, tagType)),
  },
  Mutation: {
    setUserDefaultTagValue(_, { input }, context) {
      // An empty list passes the check below and clears the values.
      const tagValues = input.tagValueIds.map((id) => context.store.find("TagValue", id));
      if (tagValues.some(({ tagType, deleted }) => tagType?.id !== input.tagTypeId || deleted)) {
        throw new GraphQLError("Validation Error: a value isn't one of the field's");
      }
      return { userDefaultTag: changeOwn(context, input.userId, input.tagTypeId, { tagValues }) };
    },
    setUserDefaultTagPrompt: (_, { input }, context) => ({
      userDefaultTag: changeOwn(context, input.userId, input.tagTypeId, { doPrompt: input.doPrompt }),
    }),
    // Empties the values but keeps the entry, and with it the user's choice about prompts.
    deleteUserDefaultTag(_, { input }, context) {
      changeOwn(context, input.userId, input.tagTypeId, { tagValues: [] });
      return { ok: true };
    },
  },
};
