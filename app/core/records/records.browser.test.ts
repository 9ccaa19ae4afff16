/*
 * Checks how records are read, migrated, changed and removed, by writing raw text to the key-value
 * store and comparing what lies there afterwards. The store is shared by the tests, so every key
 * is removed before each one.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { keyValueStore } from "~/platform/keyValueStore";
import {
  asyncStorageOnLogout,
  localBudgetHistoryFilters,
  localPushNotification,
  localThreeDS,
  recentTagKeys,
} from "./localRecords";
import { getAsyncData, setAsyncData, subscribeToAsyncData } from "./versionedRecord";

const notes = { key: "NOTES", version: "2" };
const store = (text: string) => keyValueStore.setItem(notes.key, text);
const stored = async () => JSON.parse((await keyValueStore.getItem(notes.key)) ?? "null");

beforeEach(async () => keyValueStore.multiRemove(await keyValueStore.getAllKeys()));
afterEach(() => void vi.restoreAllMocks());

const migrate = (old: unknown) => old && { all: [old] };

// In order: nothing stored, an old version with a migration, an old version without one, the
// current version, and text cut off midway. Only the second is migrated, from "a" to { all: ["a"]
// }; the fourth keeps its data although a migration is given.
test.each([
  { before: undefined, migrate, after: {} },
  { before: '{"data":"a","version":"1"}', migrate, after: { all: ["a"] } },
  { before: '{"data":{"a":1},"version":"1"}', migrate: undefined, after: {} },
  { before: '{"data":{"a":1},"version":"2"}', migrate, after: { a: 1 } },
  { before: '{"data":{"a"', migrate, after: {} },
])("$before is read as $after, and stored so", async ({ before, migrate, after }) => {
  if (before) await store(before);
  const record = { data: after, version: "2" };
  expect(await getAsyncData<object>(notes, migrate as never)).toEqual(record);
  expect(await stored()).toEqual(record);
});

test("a store that refuses loses nothing of the earlier record, and says what is kept", async () => {
  await store('{"data":"a","version":"1"}');
  const heard = vi.fn();
  const stop = subscribeToAsyncData(notes.key, heard);
  const setItem = vi.spyOn(keyValueStore, "setItem").mockRejectedValue(new Error("full"));
  // The migrated data is returned even though it can't be stored.
  expect((await getAsyncData<object>(notes, migrate as never)).data).toEqual({ all: ["a"] });
  // The answer is what is kept, not what was asked for. Without a migration, the old "a" counts as
  // no data.
  expect(await setAsyncData(notes, { all: [] })).toEqual({ data: {}, version: "2" });
  expect(heard.mock.calls).toEqual([[{ data: {}, version: "2" }]]);
  expect(await stored()).toEqual({ data: "a", version: "1" });

  setItem.mockRestore();
  await setAsyncData(notes, { all: ["b"] });
  expect(heard).toHaveBeenLastCalledWith({ data: { all: ["b"] }, version: "2" });
  stop();
  await setAsyncData(notes, {});
  // One call for the refused write and one for the stored one; the write after stop() adds none.
  expect(heard).toHaveBeenCalledTimes(2);
});

test("changes of two people's entries at the same moment both last", async () => {
  const notification = { data: { alert_type: "APP_UPDATE" } };
  // All entries lie in one record under one key, so each change must build on the one before, or
  // the later write would drop the other person's entry. The empty id is ignored.
  await Promise.all([
    localPushNotification.set("ada", notification),
    localPushNotification.set("mina", notification),
    localPushNotification.set("", notification),
  ]);
  await localPushNotification.set("mina");
  expect(await localPushNotification.get("ada")).toEqual(notification);
  expect(await localPushNotification.get("mina")).toBeUndefined();
  expect(await localPushNotification.get("")).toBeUndefined();
});

test("a logout removes filters and notes, and keeps the rest", async () => {
  await localThreeDS.start();
  await localBudgetHistoryFilters.set("travel", { spender: "Ada" });
  await setAsyncData({ key: recentTagKeys.notes, version: "2" }, { ada: [{ note: "Dinner with Otis" }] });
  // Returns nothing to wait for, yet the reads that follow must already find the records gone.
  asyncStorageOnLogout();
  expect(await localBudgetHistoryFilters.get("travel")).toBeUndefined();
  expect(await keyValueStore.getItem(recentTagKeys.notes)).toBeNull();
  // The payment flag isn't among what a logout clears.
  expect(await localThreeDS.getIsStarted()).toBe(true);
  await localThreeDS.end();
  expect(await localThreeDS.getIsStarted()).toBe(false);
});
