import { clear, del, delMany, get, keys, set } from "idb-keyval";
import { uuid } from "./cryptography";
import { safeFileName } from "./fileName";
import { isInert, mimeType } from "./mimeType";
import { openStore } from "./openStore";

/**
 * The app's own folders. A path such as "/documents/receipt.pdf" stays valid from run to run, so it may be stored;
 * "file://" in front of it changes nothing. What lies in the caches may be gone at the next run.
 */
export const folders = { documents: "/documents", caches: "/caches" } as const;

/** Their content by path: as bytes, since Safari's private tabs keep no blobs, and have no file system. */
const store = openStore("files", "contents");

/** Addresses under which the page shows files, by path. */
const shown = new Map<string, string>();

export const exists = async (path: string): Promise<boolean> => (await keys(store)).includes(keyOf(path));

/** The names of the files in a folder; none when nothing was ever written there. */
export async function ls(folder: string): Promise<string[]> {
  const start = `${keyOf(folder)}/`;
  const below = (await keys<string>(store))
    .filter((key) => key.startsWith(start))
    .map((key) => key.slice(start.length));
  return below.filter((name) => !name.includes("/"));
}

/** What could run something as a page of the app, when it is opened by itself, gets a type that can only be saved. */
export async function read(path: string): Promise<Blob> {
  const content = await get<ArrayBuffer>(keyOf(path), store);
  if (!content) throw new DOMException(`There is no ${path}`, "NotFoundError");
  const type = mimeType(path);
  return new Blob([content], { type: isInert(type) ? type : "application/octet-stream" });
}

/** Replaces the file as a whole or, when it rejects (a full disk, for one), leaves what was there before. */
export async function write(path: string, content: Blob): Promise<void> {
  await set(keyOf(path), await content.arrayBuffer(), store);
  hide(path);
}

export async function unlink(path: string): Promise<void> {
  await del(keyOf(path), store);
  hide(path);
}

/** Leaves nothing in the app's folders. */
export async function removeAll(): Promise<void> {
  await clear(store);
  for (const address of shown.values()) URL.revokeObjectURL(address);
  shown.clear();
}

/** Copies of what was picked or shared; the storage has those that matter by then. */
const copiesKeptFor = 30 * 24 * 60 * 60_000;

/** Keeps a copy whose path ends in the percent-encoded name, and which no other file of that name replaces. */
export async function copyToCaches(content: Blob, name: string): Promise<string> {
  const path = `${folders.caches}/${Date.now()}-${uuid()}/${encodeURIComponent(safeFileName(name) ?? "file")}`;
  await removeOldCopies().catch(() => undefined);
  await write(path, content);
  return path;
}

/** A phone's system clears the caches of its apps; a browser leaves that to the page. */
async function removeOldCopies() {
  const madeAt = (key: string) => Number(/^caches\/(\d+)-/.exec(key)?.[1] ?? Infinity);
  const old = (await keys<string>(store)).filter((key) => madeAt(key) < Date.now() - copiesKeptFor);
  await delMany(old, store);
}

/** What an image view or a link can load, for a path of these folders. Addresses with another scheme stay as they are. */
export async function displayUri(path: string): Promise<string> {
  if (!isPath(path)) return path;
  const key = keyOf(path);
  const content = await read(path);
  const address = shown.get(key) ?? URL.createObjectURL(content);
  shown.set(key, address);
  return address;
}

/** False for an address elsewhere, such as "https:" or "data:". */
export const isPath = (text: string): boolean => !/^(?!file:)[a-z][a-z+.-]*:/i.test(text);

/** The browser refuses to load a file that has changed since its address was made. */
function hide(path: string) {
  const address = shown.get(keyOf(path));
  if (address) URL.revokeObjectURL(address);
  shown.delete(keyOf(path));
}

const keyOf = (path: string) =>
  path
    .replace(/^file:/, "")
    .split("/")
    .filter(Boolean)
    .join("/");
