/*
 * Checks how downloaded files, their cache records and the clean-up work together, with `fetch`
 * replaced by a stub that reports each request. `localDocument` leaves a file and a record behind,
 * and the clean-up deletes files by comparing the two. Both are emptied before each test, because
 * the tests count downloads and list the whole folder.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { folders, ls, read, unlink, write } from "~/platform/files";
import { clearLRUCacheVictims } from "./clearLRUCacheVictims";
import { documentCache, localDocument, rememberDocument } from "./documentCache";

const address = "https://files.test/receipts/7";
const requests = vi.fn();

beforeEach(async () => {
  vi.stubGlobal("fetch", async (url: string) => {
    requests(url);
    return new Response("bytes", { headers: { "content-type": "image/png; charset=binary" } });
  });
  await documentCache.clearAll();
  for (const name of await ls(folders.documents)) await unlink(`${folders.documents}/${name}`);
});

afterEach(() => {
  vi.unstubAllGlobals();
  requests.mockReset();
});

test("a document is downloaded once, however its address is signed", async () => {
  const first = await localDocument(`${address}?signature=1`);
  // The query is not part of the key, so this address finds the record of the first.
  expect(await localDocument(`${address}?signature=2`)).toEqual(first);
  expect(requests).toHaveBeenCalledOnce();
  expect(first.type).toBe("image/png");
  expect(await (await read(first.uri)).text()).toBe("bytes");
});

test("a document on this device needs no download", async () => {
  expect(await localDocument("/caches/a?b.pdf", "application/pdf")).toEqual({
    uri: "/caches/a?b.pdf",
    type: "application/pdf",
  });
  expect(requests).not.toHaveBeenCalled();
});

test("a copy that is gone or a damaged record leads to a new download", async () => {
  const { uri } = await localDocument(address);
  await unlink(uri);
  await localDocument(address);
  // The cache can read this entry, but the string in it is not JSON itself, so `readSource` finds
  // no copy. This is the third download, after the first one and the one for the deleted file.
  await documentCache.set(address, "{broken");
  await localDocument(address);
  expect(requests).toHaveBeenCalledTimes(3);
});

test("the clean-up deletes the downloads that are no longer listed, and nothing else", async () => {
  const { uri } = await localDocument(address);
  const kept = uri.split("/").at(-1)!;
  // The first name has the download prefix but no record, so it goes. The second lacks the prefix
  // and is never considered.
  for (const name of ["RNFetchBlobTmp_dropped.tesmer", "statement.pdf"]) {
    await write(`${folders.documents}/${name}`, new Blob(["x"]));
  }
  await clearLRUCacheVictims();
  expect((await ls(folders.documents)).sort()).toEqual([kept, "statement.pdf"]);

  await documentCache.clearAll();
  await clearLRUCacheVictims(); // an empty cache may be one that was lost
  expect(await ls(folders.documents)).toContain(kept);
  // One record, even of another document, ends the early return for an empty cache. The kept file
  // is then unlisted and goes too.
  await rememberDocument("https://files.test/other", { uri: "/caches/x", type: "image/png" });
  await clearLRUCacheVictims();
  expect(await ls(folders.documents)).toEqual(["statement.pdf"]);
});
