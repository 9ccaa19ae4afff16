import { del, delMany, get, getMany, keys, set, update } from "idb-keyval";
import { openStore } from "./openStore";

const store = openStore("corvena", "values");

/**
 * Texts that stay on the device from run to run, readable by anyone who can read the browser's storage:
 * secrets belong into the secure store. Every operation rejects with the store's own error when it is full or refused.
 */
export const keyValueStore = {
  getItem: async (key: string): Promise<string | null> => (await get<string>(key, store)) ?? null,
  setItem: (key: string, value: string): Promise<void> => set(key, value, store),
  /** Nothing comes between reading the earlier text and writing the new one, not even another tab. */
  updateItem: (key: string, change: (earlier: string | null) => string): Promise<void> =>
    update<string>(key, (earlier) => change(earlier ?? null), store),
  removeItem: (key: string): Promise<void> => del(key, store),
  getAllKeys: (): Promise<string[]> => keys<string>(store),
  async multiGet(names: readonly string[]): Promise<[key: string, value: string | null][]> {
    const values = await getMany<string>([...names], store);
    return names.map((key, index) => [key, values[index] ?? null]);
  },
  /** Removes all of them or, when it rejects, none. */
  multiRemove: (names: readonly string[]): Promise<void> => delMany([...names], store),
};

/** Whether something couldn't be stored because the phone has no room left. */
export const isForLackOfRoom = (error: unknown): boolean =>
  (error as Partial<Error> | undefined)?.name === "QuotaExceededError";

/** A browser whose user blocks cookies stores nothing else for a page either: every store's operations reject. */
export function isStorageAllowed(): boolean {
  try {
    return localStorage !== null;
  } catch {
    return false;
  }
}
