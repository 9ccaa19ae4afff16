import { uuid } from "./cryptography";
import { safeFileName } from "./fileName";
import { isInert, mimeType } from "./mimeType";

/**
 * The app's own folders. A path such as "/documents/receipt.pdf" stays valid from run to run, so it may be stored;
 * "file://" in front of it changes nothing. What lies in the caches may be gone at the next run.
 */
export const folders = { documents: "/documents", caches: "/caches" } as const;

/** Addresses under which the page shows files, by path. They refer to the disk and hold no memory. */
const shown = new Map<string, string>();

export async function exists(path: string): Promise<boolean> {
  try {
    await open(path);
    return true;
  } catch {
    return false;
  }
}

/** The names of the files in a folder; none when nothing was ever written there. */
export async function ls(folder: string): Promise<string[]> {
  try {
    const names: string[] = [];
    for await (const [name, entry] of (await folderAt(partsOf(folder))).entries()) {
      if (entry.kind === "file") names.push(name);
    }
    return names;
  } catch (error) {
    if (isMissing(error)) return [];
    throw error;
  }
}

/** What could run something as a page of the app, when it is opened by itself, gets a type that can only be saved. */
export async function read(path: string): Promise<Blob> {
  const file = await open(path);
  const type = mimeType(file.name);
  return file.slice(0, file.size, isInert(type) ? type : "application/octet-stream");
}

/** Replaces the file as a whole or, when it rejects (a full disk, for one), leaves what was there before. */
export async function write(path: string, content: Blob): Promise<void> {
  const { parents, name } = split(path);
  const folder = await folderAt(parents, { create: true });
  const file = await folder.getFileHandle(name, { create: true });
  try {
    const writable = await file.createWritable();
    await content.stream().pipeTo(writable);
  } catch (error) {
    // Asking for a new file has already made an empty one.
    if ((await file.getFile()).size === 0) await folder.removeEntry(name);
    throw error;
  }
  hide(path);
}

export async function unlink(path: string): Promise<void> {
  const { parents, name } = split(path);
  const folder = await folderAt(parents);
  await folder.removeEntry(name);
  hide(path);
  // A copy has a folder to itself (see `copyToCaches`); one that still holds something refuses to go.
  if (parents.length > 1) {
    const above = await folderAt(parents.slice(0, -1));
    await above.removeEntry(folder.name).catch(() => undefined);
  }
}

/** Leaves nothing in the app's folders. */
export async function removeAll(): Promise<void> {
  for (const folder of Object.values(folders)) {
    const entries = await folderAt(partsOf(folder), { create: true });
    const names: string[] = [];
    for await (const name of entries.keys()) names.push(name);
    await Promise.allSettled(names.map((name) => entries.removeEntry(name, { recursive: true })));
  }
  for (const address of shown.values()) URL.revokeObjectURL(address);
  shown.clear();
}

/** Copies of what was picked or shared; the storage has those that matter by then. */
const copiesKeptFor = 30 * 24 * 60 * 60_000;

/** Keeps a copy whose path ends in the percent-encoded name, and which no other file of that name replaces. */
export async function copyToCaches(content: Blob, name: string): Promise<string> {
  const path = `${folders.caches}/${uuid()}/${encodeURIComponent(safeFileName(name) ?? "file")}`;
  await removeOldCopies().catch(() => undefined);
  await write(path, content);
  return path;
}

/** A phone's system clears the caches of its apps; a browser leaves that to the page. */
async function removeOldCopies() {
  const caches = await folderAt(partsOf(folders.caches));
  for await (const [name, entry] of caches.entries()) {
    if (entry.kind !== "directory") continue;
    for await (const copy of (entry as FileSystemDirectoryHandle).values()) {
      const { lastModified } = await (copy as FileSystemFileHandle).getFile();
      if (lastModified < Date.now() - copiesKeptFor) await caches.removeEntry(name, { recursive: true });
    }
  }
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

const partsOf = (path: string) =>
  path
    .replace(/^file:/, "")
    .split("/")
    .filter(Boolean);

const keyOf = (path: string) => partsOf(path).join("/");

function split(path: string) {
  const parts = partsOf(path);
  return { parents: parts.slice(0, -1), name: parts.at(-1) ?? "" };
}

async function open(path: string): Promise<File> {
  const { parents, name } = split(path);
  return (await (await folderAt(parents)).getFileHandle(name)).getFile();
}

async function folderAt(parts: string[], options?: FileSystemGetDirectoryOptions) {
  let folder = await navigator.storage.getDirectory();
  for (const part of parts) folder = await folder.getDirectoryHandle(part, options);
  return folder;
}

const isMissing = (error: unknown) => error instanceof DOMException && error.name === "NotFoundError";
