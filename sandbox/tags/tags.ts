/*
 * Makes the tags that something paid from a budget has to carry, tells whether they are filled in,
 * and answers queries about them. Tags for something new are created in the store, filled from the
 * client's assignments and then noted under the user who asked, which is what `visible` goes by.
 * Which fields apply comes from `tagTypesFor`, and the filling is left to `changeTags`.
 */
import type { TagTypeKind, Types } from "~/generated/api";
import { connection, nodesOf } from "../connection";
import type { Feature, Fields } from "../features";
import { type Entity, perSandbox, type Store } from "../store";
import { changeTags } from "./assignments";
import { defaultOf } from "./defaults";
import { tagTypesFor } from "./tagTypes";

type Tag = Types["TransactionTag"];

/**
 * Keyed by every kind, so that a new kind fails to compile until it is given a rule here.
 */
const hasValue: { [kind in TagTypeKind]: (tag: Tag) => boolean } = {
  CHECKBOX: () => true,
  CUSTOM_SELECTOR: ({ selectedTagValues }) => nodesOf(selectedTagValues).length > 0,
  NOTE: ({ note }) => Boolean(note),
  USER_SELECTOR: ({ selectedUsers }) => nodesOf(selectedUsers).length > 0,
};

/**
 * A tag without a known field is judged as a checkbox, and so counts as completed.
 */
export const isCompleted = (tag: Tag): boolean => hasValue[tag.tagType?.kind ?? "CHECKBOX"](tag);

/** The empty fields of something that is paid from this budget. */
export const addTags = (store: Store, budget: Types["Budget"] | null | undefined): Entity<"TransactionTag">[] =>
  tagTypesFor(store, budget).map((tagType) => store.add("TransactionTag", { tagType, isRequired: tagType.isRequired }));

/** The fields to fill in for something new. What it is for is a field of its own there. */
export const tagsForNew = (store: Store, budget: Types["Budget"] | null | undefined): Entity<"TransactionTag">[] =>
  addTags(store, budget).filter(({ tagType }) => tagType?.kind !== "NOTE");

/** Those who were given fields to fill in for something new may read them by their ids. */
const creatorsOf = perSandbox(() => new WeakMap<object, unknown>());

export const fields: Fields = {
  TransactionTag: {
    isCompleted,
    // The stored connection holds the whole selection; it is built anew so that the page asked for
    // applies.
    selectedTagValues: (tag, page) => connection(nodesOf(tag.selectedTagValues), page),
    selectedUsers: (tag, page) => connection(nodesOf(tag.selectedUsers), page),
    suggestedTagValues: ({ suggestedTagValues }) => suggestedTagValues ?? [],
    possibleUsers(_, { search, ...page }, { store, user }) {
      const words = (search ?? "").trim().toLowerCase();
      // An empty search matches everybody who has a display name; a user without one is left out
      // even then.
      const people = store
        .all("User")
        .filter(({ company, state }) => company === user.company && state !== "inactive")
        .filter(({ displayName }) => displayName?.toLowerCase().includes(words));
      return connection(people, page, ({ displayName, id }) => [displayName ?? "", id]);
    },
    userSelectedDefaultTagValues: ({ tagType }, _, { store, user }) => [defaultOf(store, user, tagType!)],
  },
  Budget: {
    // Each call adds new tags to the store, so asking twice gives tags with different ids.
    tagsForCreation(budget, { tagValueAssignments }, { store, user }) {
      const tags = tagsForNew(store, budget);
      const given = (tagValueAssignments ?? []).flatMap((assignment) => assignment ?? []);
      // `changeTags` throws on a field that isn't among the tags, so such assignments are dropped
      // first. One for a NOTE field goes this way, since `tagsForNew` leaves those out.
      const known = given.filter(({ tagTypeId }) => tags.some(({ tagType }) => tagType?.id === tagTypeId));
      changeTags(store, tags, known);
      // Comes after the filling, so tags whose assignments were refused are never opened to
      // anyone.
      for (const tag of tags) creatorsOf(store).set(tag, user);
      return tags;
    },
  },
};

export const visible: Feature["visible"] = {
  // Compares the user object itself. A tag that was never noted gives undefined, and so stays
  // hidden here.
  TransactionTag: (tag, { user, store }) => creatorsOf(store).get(tag) === user,
};
