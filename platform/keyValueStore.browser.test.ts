/*
 * Exercises keyValueStore against the browser's own IndexedDB, including a write that fails after
 * it seemed to succeed.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { keyValueStore } from "./keyValueStore";

// The database outlives a single test, so each one starts by emptying it.
beforeEach(async () => keyValueStore.multiRemove(await keyValueStore.getAllKeys()));

test("keeps texts and tells which are missing", async () => {
  // An empty text is a stored value and must not come back as null, which stands for a missing
  // key.
  await keyValueStore.setItem("a", "");
  await keyValueStore.setItem("b", "two");
  expect(await keyValueStore.getItem("a")).toBe("");
  expect(await keyValueStore.getItem("c")).toBeNull();
  expect(await keyValueStore.multiGet(["b", "c", "a"])).toEqual([
    ["b", "two"],
    ["c", null],
    ["a", ""],
  ]);
  await keyValueStore.removeItem("a");
  expect(await keyValueStore.getAllKeys()).toEqual(["b"]);
});

test("rejects when the device refuses at the last moment, and keeps what was there", async () => {
  await keyValueStore.setItem("note", "old");
  const put = IDBObjectStore.prototype.put;
  vi.spyOn(IDBObjectStore.prototype, "put").mockImplementationOnce(function (this: IDBObjectStore, ...values) {
    const request = put.apply(this, values);
    // Aborting after the put's own success undoes the write, so setItem has to wait for the whole
    // transaction. The mock serves one call, and "old" was stored before it.
    request.addEventListener("success", () => this.transaction.abort()); // a full disk shows only here
    return request;
  });
  const outcome = await keyValueStore.setItem("note", "new").then(
    () => "stored",
    () => "refused",
  );
  expect(outcome).toBe("refused");
  expect(await keyValueStore.getItem("note")).toBe("old");
});
