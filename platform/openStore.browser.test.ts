/*
 * Plays a page that is left and one whose databases are lost, and checks that openStore finishes
 * its work all the same. Page events are dispatched by hand, and idb-keyval's own store stands for
 * the page opened next.
 */
import { createStore, get, getMany, promisifyRequest, set } from "idb-keyval";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { openStore } from "./openStore";

beforeEach(() => {
  indexedDB.deleteDatabase("left page");
});
afterEach(() => vi.restoreAllMocks());

/**
 * Each success asks for the record again, so the transaction never runs out of requests and can't
 * complete by itself.
 */
function keepBusy(records: IDBObjectStore) {
  records.get("note").onsuccess = () => keepBusy(records);
}

const pageEvent = (type: "pagehide" | "pageshow") =>
  dispatchEvent(new PageTransitionEvent(type, { persisted: type === "pagehide" }));

test("a page that is left holds up nobody, and goes on when somebody is back", async () => {
  const store = openStore("left page", "values");
  let runs = 0;
  const writing = store("readwrite", (records) => {
    runs += 1;
    records.put("written", "note");
    if (runs === 1) keepBusy(records); // as long as the page is kept as it was left
    return promisifyRequest(records.transaction);
  });
  await vi.waitFor(() => expect(runs).toBe(1));
  pageEvent("pagehide");
  const lastWords = set("last words", "Good bye", store);

  const nextPage = createStore("left page", "values");
  // Reading would wait for good behind an open write. Both are undefined, since the abort undid
  // the first and the second waits for pageshow.
  expect(await getMany(["note", "last words"], nextPage)).toEqual([undefined, undefined]);

  pageEvent("pageshow");
  await Promise.all([writing, lastWords]);
  expect(await getMany(["note", "last words"], nextPage)).toEqual(["written", "Good bye"]);
});

test("finds its values again when the browser has lost the page's databases for good", async () => {
  const store = openStore("lost", "values");
  await set("note", "kept", store);
  vi.spyOn(IDBDatabase.prototype, "transaction").mockImplementation(() => {
    throw new DOMException("The database connection is closing.", "InvalidStateError");
  });
  // The frame that openStore then makes has its own indexedDB, which these mocks don't touch.
  vi.spyOn(indexedDB, "open").mockImplementation(() => {
    throw new DOMException("Connection lost. Refresh the page to try again", "UnknownError");
  });
  expect(await get("note", store)).toBe("kept");
  await set("note", "changed", store);
  expect(await get("note", store)).toBe("changed");
});
