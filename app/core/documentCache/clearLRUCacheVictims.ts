import { folders, ls, unlink } from "~/platform/files";
import { APM } from "../APM";
import { documentCache, downloadName, downloadPrefix } from "./documentCache";

const { log } = APM.forFeature("core");

/** Deletes the downloaded documents that the document cache no longer lists. Never fails: it runs beside a sign-in or logout. */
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

const remove = (name: string) =>
  unlink(`${folders.documents}/${name}`).catch((error) => log.error("Document LRU File System unlink", { error }));
