/*
 * Runs `Cache` over the platform's key-value store with a limit of two entries, so that a third
 * key forces one out. The tests share one cache, which is emptied before each of them. Some go to
 * `backend` directly, under the namespace and a colon, to plant damage or to see what the store
 * really holds.
 */
import { beforeEach, expect, test } from "vitest";
import { keyValueStore } from "~/platform/keyValueStore";
import { Cache } from "./Cache";

const backend = keyValueStore;
const cache = new Cache({ namespace: "test", policy: { maxEntries: 2 }, backend });

beforeEach(() => cache.clearAll());

test("the least recently used value makes room", async () => {
  await cache.set("a", 1);
  await cache.set("b", 2);
  // `get` returns before its move is written, but that move is queued ahead of the next `set`. The
  // order goes from a, b to b, a and then b, a, c, of which b is dropped; `peek` moves nothing.
  await cache.get("a");
  await cache.peek("b");
  await cache.set("c", 3);
  expect(Object.keys(await cache.getAll()).sort()).toEqual(["a", "c"]);
  expect(await cache.getLRU()).toEqual(["a", "c"]);
  expect(await backend.getItem("test:b")).toBeNull();
});

test("changes at the same moment lose no key", async () => {
  // The changes run in the order of the calls and leave a; a, b; b; b, c; and again b, c, because
  // a repeated key is moved and not added.
  await Promise.all([cache.set("a", 1), cache.set("b", 2), cache.remove("a"), cache.set("c", 3), cache.set("c", 4)]);
  expect(await cache.getLRU()).toEqual(["b", "c"]);
  expect(await cache.get("c")).toBe(4);
});

test("damaged texts count as missing, and the next write repairs them", async () => {
  await cache.set("a", 1);
  await backend.setItem("test:b", "{broken");
  // An unreadable list is rebuilt from the entries that can be read, while a missing one counts as
  // empty.
  await backend.setItem("test:_lru", '["a",');
  expect(await cache.get("b")).toBeUndefined();
  expect(Object.keys(await cache.getAll())).toEqual(["a"]);

  await cache.set("b", 2);
  expect(await cache.getLRU()).toEqual(["a", "b"]);
  await cache.set("c", 3); // the limit holds again, also for what was there before
  expect(await cache.getLRU()).toEqual(["b", "c"]);
});

test("a store that refuses tells the caller, and doesn't block the next change", async () => {
  let full = true;
  const moody = new Cache({
    namespace: "moody",
    policy: {},
    backend: {
      ...backend,
      setItem: (key, text) => (full ? Promise.reject(new Error("full")) : backend.setItem(key, text)),
    },
  });
  await expect(moody.set("a", 1)).rejects.toThrow("full");
  full = false;
  await moody.set("a", 1);
  expect(await moody.get("a")).toBe(1);
  // `beforeEach` clears only the keys of the other namespace.
  await moody.clearAll();
});
