import type { keyValueStore } from "~/platform/keyValueStore";
import { APM } from "../APM";

interface Entry {
  /** When the value was stored, in ISO 8601. */
  created: string;
  value: unknown;
}

interface Options {
  /** Begins every store key of this cache. */
  namespace: string;
  /** Without a `maxEntries` the cache has no limit. */
  policy: { maxEntries?: number };
  backend: Pick<typeof keyValueStore, "getItem" | "setItem" | "removeItem" | "getAllKeys" | "multiGet" | "multiRemove">;
}

/** The caller's key that stands for the order list. */
const orderKey = "_lru";

/**
 * Keeps JSON values in a store and drops those that were least recently set or got. A text in the store that can't
 * be read counts as missing, and the next write replaces it.
 */
export class Cache {
  readonly #namespace;
  readonly #maxEntries;
  readonly #backend;
  /** Each change reads the order list and writes it back, so they must not overlap. */
  #lastChange: Promise<unknown> = Promise.resolve();

  constructor({ namespace, policy, backend }: Options) {
    this.#namespace = namespace;
    this.#maxEntries = policy.maxEntries || Number.POSITIVE_INFINITY;
    this.#backend = backend;
  }

  /** The value, which then counts as used; nothing for one that is false, 0 or empty. */
  async get(key: string): Promise<unknown> {
    const value = await this.peek(key);
    if (!value) return undefined;
    this.#change(() => this.#moveToEnd(key)).catch(() => undefined); // the value is good without it
    return value;
  }

  /** The value, without counting as a use. */
  async peek(key: string): Promise<unknown> {
    return this.#parse<Entry>(await this.#backend.getItem(this.#storeKey(key)))?.value;
  }

  set(key: string, value: unknown): Promise<void> {
    return this.#change(async () => {
      const entry: Entry = { created: new Date().toISOString(), value };
      await this.#backend.setItem(this.#storeKey(key), JSON.stringify(entry));
      await this.#moveToEnd(key);
    });
  }

  remove(key: string): Promise<void> {
    return this.#change(async () => {
      await this.#backend.removeItem(this.#storeKey(key));
      await this.#writeOrder((await this.getLRU()).filter((other) => other !== key));
    });
  }

  async getAll(): Promise<Record<string, Entry>> {
    const keys = (await this.#storeKeys()).filter((key) => key !== this.#storeKey(orderKey));
    const entries = (await this.#backend.multiGet(keys)).flatMap(([key, text]) => {
      const entry = this.#parse<Entry>(text);
      return entry ? [[key.slice(this.#storeKey("").length), entry] as const] : [];
    });
    return Object.fromEntries(entries);
  }

  clearAll(): Promise<void> {
    return this.#change(async () => this.#backend.multiRemove(await this.#storeKeys()));
  }

  /** The keys, the least recently used first. */
  async getLRU(): Promise<string[]> {
    const text = await this.#backend.getItem(this.#storeKey(orderKey));
    const order = this.#parse<string[]>(text);
    if (Array.isArray(order)) return order;
    // Whatever is left out of the list would stay for ever.
    return text === null ? [] : Object.keys(await this.getAll());
  }

  async #moveToEnd(key: string) {
    const order = [...(await this.getLRU()).filter((other) => other !== key), key];
    const surplus = order.splice(0, Math.max(0, order.length - this.#maxEntries));
    await this.#writeOrder(order);
    await this.#backend.multiRemove(surplus.map((old) => this.#storeKey(old)));
  }

  #writeOrder(order: string[]) {
    return this.#backend.setItem(this.#storeKey(orderKey), JSON.stringify(order));
  }

  #change(change: () => Promise<void>): Promise<void> {
    const done = this.#lastChange.then(change);
    this.#lastChange = done.catch(() => undefined);
    return done;
  }

  #parse<Value>(text: string | null): Value | undefined {
    if (text === null) return undefined;
    try {
      return JSON.parse(text);
    } catch (error) {
      void APM.forFeature("core").log.warn("Unreadable cache record", { namespace: this.#namespace, error });
    }
  }

  async #storeKeys() {
    return (await this.#backend.getAllKeys()).filter((key) => key.startsWith(this.#storeKey("")));
  }

  #storeKey(key: string) {
    return `${this.#namespace}:${key}`;
  }
}
