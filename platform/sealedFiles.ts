import { del, entries, get, set } from "idb-keyval";
import { keptOnDevice } from "./deviceValues";
import { exists, read, write } from "./files";
import { openStore } from "./openStore";
import { makeSealingKey, seal, unseal } from "./sealing";

type Bytes = Uint8Array<ArrayBuffer>;

const store = openStore("sealed-files", "files");

const deviceKey = () => keptOnDevice("sealed files key", makeSealingKey);

/**
 * Copies of files that outlast a logout, which leaves nothing in the app's own folders. They lie in the browser's storage
 * together with a note, both encrypted by a key that can't leave the device.
 */
export const sealedFiles = {
  async add(id: string, path: string, note: string): Promise<void> {
    const key = await deviceKey();
    const content = await seal(key, await (await read(path)).arrayBuffer());
    await set(id, { note: await seal(key, new TextEncoder().encode(note)), content }, store);
  },

  /** By the files' ids. */
  async notes(): Promise<[id: string, note: string][]> {
    const key = await deviceKey();
    const all = await entries<string, { note: Bytes }>(store);
    return Promise.all(
      all.map(
        async ([id, { note }]): Promise<[string, string]> => [id, new TextDecoder().decode(await unseal(key, note))],
      ),
    );
  },

  /** Puts a copy there, unless the file is there still. */
  async restore(id: string, path: string): Promise<void> {
    if (await exists(path)) return;
    const copy = await get<{ content: Bytes }>(id, store);
    if (copy) await write(path, new Blob([await unseal(await deviceKey(), copy.content)]));
  },

  remove: (id: string): Promise<void> => del(id, store),
};
