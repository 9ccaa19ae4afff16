import { useEffect, useState } from "react";
import { gql } from "../graphql/gql";
import { useQuery } from "../graphql/useQuery";
import { recentTagKeys } from "../records/localRecords";
import { getAsyncData, type Migration, subscribeToAsyncData, updateAsyncData } from "../records/versionedRecord";
import type { TagValueModel } from "./tagFieldModels";

type ByUser<Entries> = { [userId: string]: Entries | undefined };
type ByTagType = { [tagTypeId: string]: RecentTagValue[] | undefined };

/** When it was chosen, and for something paid from which budget. */
type Choice = { timestamp: number; budgetId: string };
/** One that is on its way, or got lost there, can be taken once more, but is no proposal: it would look as if it were saved. */
export type RecentNote = Choice & { note: string; isUnsaved?: boolean };
export type RecentTagValue = Choice & { tagValue: TagValueModel };

const howMany = 3;
const unknownChoice: Choice = { timestamp: 0, budgetId: "" };

/** What somebody has chosen last, on this phone. */
function recentRecord<Entries>(key: string, migrateEntries: (old: unknown) => Entries) {
  const descriptor = { key, version: "2" };
  const migrate: Migration<ByUser<Entries>> = (old) =>
    Object.fromEntries(Object.entries(old ?? {}).map(([userId, entries]) => [userId, migrateEntries(entries)]));
  return {
    /** What is known of this person, also after it has changed elsewhere. */
    useOf(userId: string | undefined): Entries | undefined {
      const [data, setData] = useState<ByUser<Entries>>({});
      useEffect(() => {
        // Without them everything can still be chosen: a record that can't be read isn't worth a word.
        getAsyncData(descriptor, migrate).then(
          (record) => setData(record.data),
          () => {},
        );
        return subscribeToAsyncData(key, (record) => setData(record.data as ByUser<Entries>));
      }, []);
      return userId ? data[userId] : undefined;
    },
    /** Two changes at the same moment both last. */
    async change(userId: string | undefined, change: (entries: Entries | undefined) => Entries): Promise<void> {
      if (!userId) return;
      await updateAsyncData<ByUser<Entries>>(
        descriptor,
        (data) => ({ ...data, [userId]: change(data[userId]) }),
        migrate,
      );
    },
  };
}

/** In the first version the entries were the notes and the values themselves. */
const notes = recentRecord<RecentNote[]>(recentTagKeys.notes, (old) =>
  ((old ?? []) as (string | RecentNote)[]).map((entry) =>
    typeof entry === "string" ? { ...unknownChoice, note: entry } : entry,
  ),
);

const values = recentRecord<ByTagType>(recentTagKeys.values, (old) =>
  Object.fromEntries(
    Object.entries((old ?? {}) as { [tagTypeId: string]: (TagValueModel | RecentTagValue)[] }).map(
      ([tagTypeId, entries]) => [
        tagTypeId,
        entries?.map((entry) => ("tagValue" in entry ? entry : { ...unknownChoice, tagValue: entry })),
      ],
    ),
  ),
);

export const CURRENT_USER_ID_QUERY = gql<"CurrentUserIdQuery">`
  query CurrentUserIdQuery {
    currentUser {
      id
      company {
        id
      }
    }
  }
`;

/** Who is signed in, as the screens around already know. It asks nobody. */
export function useCurrentUserId() {
  const { data } = useQuery(CURRENT_USER_ID_QUERY, { fetchPolicy: "cache-only" });
  return { currentUserId: data?.currentUser?.id, currentCompanyId: data?.currentUser?.company?.id };
}

/** The last notes, the newest first. */
export function useRecentTagNoteData() {
  const { currentUserId } = useCurrentUserId();
  return {
    recentNotes: notes.useOf(currentUserId) ?? [],
    addRecentNote: (note: string, budgetId: string, isUnsaved = false) =>
      notes.change(note ? currentUserId : undefined, (known = []) =>
        [{ note, timestamp: Date.now(), budgetId, isUnsaved }, ...known.filter((entry) => entry.note !== note)].slice(
          0,
          howMany,
        ),
      ),
  };
}

const isOther =
  ({ id }: TagValueModel) =>
  (entry: RecentTagValue) =>
    entry.tagValue.id !== id;

/** The last values of each field, the newest first. */
export function useRecentTagValuesData() {
  const { currentUserId } = useCurrentUserId();
  const changeOne = (tagTypeId: string, change: (entries: RecentTagValue[]) => RecentTagValue[]) =>
    values.change(currentUserId, (known = {}) => ({ ...known, [tagTypeId]: change(known[tagTypeId] ?? []) }));
  return {
    recentTagValues: values.useOf(currentUserId) ?? {},
    addRecentTagValue: (tagTypeId: string, tagValue: TagValueModel, budgetId = "") =>
      changeOne(tagTypeId, (entries) =>
        [{ timestamp: Date.now(), budgetId, tagValue }, ...entries.filter(isOther(tagValue))].slice(0, howMany),
      ),
    removeRecentTagValue: (tagTypeId: string, tagValue: TagValueModel) =>
      changeOne(tagTypeId, (entries) => entries.filter(isOther(tagValue))),
  };
}
