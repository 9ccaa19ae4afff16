import { folders, ls, removeAll, unlink } from "~/platform/files";
import { dropSharedFiles } from "~/platform/sharedFiles";
import { APM } from "../APM";
import { unfiledReceipts } from "../sharedIn/unfiledReceipts";
import { documentCache, downloadName, downloadPrefix } from "./documentCache";

const { log } = APM.forFeature("core");

/** Deletes the downloaded documents that the document cache no longer lists. Never fails: it runs beside a sign-in. */
export async function clearLRUCacheVictims(): Promise<void> {
  try {
    const keys = Object.keys(await documentCache.getAll());
    if (keys.length === 0) return;
    const listed = new Set(keys.map(downloadName));
    const downloads = (await ls(folders.documents)).filter((name) => name.startsWith(downloadPrefix));
    const victims = downloads.filter((name) => !listed.has(name.split(".", 1)[0]!));
    await Promise.all(victims.map(remove));
  } catch (error) {
    void log.error("Document LRU Clear Cache", { error });
  }
}

/**
 * Deletes whatever somebody has downloaded, picked or been sent: documents lie on the phone as they are. Never fails: it
 * runs beside a logout.
 */
export async function removeDocuments(): Promise<void> {
  await unfiledReceipts.prepareLogout().catch((error) => log.error("Shared files are lost with a logout", { error }));
  const results = await Promise.allSettled([removeAll(), documentCache.clearAll(), dropSharedFiles()]);
  for (const result of results) {
    if (result.status === "rejected") void log.error("Documents stay after a logout", { error: result.reason });
  }
}

const remove = (name: string) =>
  unlink(`${folders.documents}/${name}`).catch((error) => log.error("Document LRU File System unlink", { error }));
