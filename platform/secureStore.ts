import { get, getMany, promisifyRequest } from "idb-keyval";
import { type BiometricLock, type BiometryPrompt, discardLock, makeLock, openLock } from "./biometry";
import { keptOnDevice } from "./deviceValues";
import { openStore } from "./openStore";
import { makeSealingKey, seal, unseal } from "./sealing";

interface SecureRecord {
  account: string;
  sealed: Uint8Array<ArrayBuffer>;
  lock?: BiometricLock;
}

const store = openStore("secure-store", "records");

store("readonly", () => {}).catch(() => {}); // opens it; whoever asks for a record hears of a failure

const deviceKey = () => keptOnDevice("secure store key", makeSealingKey);

/**
 * Making a biometric record has already asked for the owner's face or finger. The key is kept for a moment,
 * so that reading the new record back to verify it doesn't ask them again.
 */
let justOpened: { service: string; key: CryptoKey | undefined; until: number } | undefined;
const moment = 5_000;

function takeJustOpened(service: string) {
  const opened = justOpened?.service === service && Date.now() < justOpened.until ? justOpened : undefined;
  justOpened = undefined;
  return opened;
}

/** Returns the record that the service had before. */
async function exchange(records: IDBObjectStore, service: string, record?: SecureRecord) {
  const earlier = await promisifyRequest<SecureRecord | undefined>(records.get(service));
  if (record) records.put(record, service);
  else records.delete(service);
  return earlier;
}

/** Runs exchanges of which either all count or none, and takes the locks of the records that went off the device. */
async function change(run: (records: IDBObjectStore) => Promise<SecureRecord | undefined>[]) {
  const [gone] = await store("readwrite", (records) =>
    Promise.all([Promise.all(run(records)), promisifyRequest(records.transaction)]),
  );
  for (const record of gone) if (record?.lock) discardLock(record.lock);
}

/**
 * Secrets, each under the name of its service. In the browser's storage they are encrypted by a key that can't leave
 * the device, and those of a biometric record also by one that only the owner's face or finger gives.
 */
export const secureStore = {
  /** Replaces the service's record. With `biometric` it rejects when the owner refuses or the device has no sensor. */
  async write(service: string, account: string, secret: string, { biometric = false } = {}): Promise<void> {
    let content = new TextEncoder().encode(secret);
    const opened = biometric ? await makeLock() : undefined;
    if (opened?.key) content = await seal(opened.key, content);
    const record: SecureRecord = { account, sealed: await seal(await deviceKey(), content), lock: opened?.lock };
    await change((records) => [exchange(records, service, record)]);
    justOpened = opened?.lock.kind === "passkey" ? { service, key: opened.key, until: Date.now() + moment } : undefined;
  },

  /** Asks for the owner's face or finger when the record is biometric; their refusal is a `BiometryFailure`. */
  async read(service: string, prompt?: BiometryPrompt): Promise<{ account: string; secret: string } | undefined> {
    const record = await get<SecureRecord>(service, store);
    if (!record) return undefined;
    const { account, sealed, lock } = record;
    const opened = takeJustOpened(service);
    const key = lock && (opened ? opened.key : await openLock(lock, prompt));
    const content = await unseal(await deviceKey(), sealed);
    return { account, secret: new TextDecoder().decode(key ? await unseal(key, content) : content) };
  },

  /**
   * Puts each `from` record in the place of its `to` record, all or none and without asking the owner: a new secret is
   * written and verified under a name of its own first, so that a refusal leaves the earlier one as it was.
   */
  async move(...moves: { from: string; to: string }[]): Promise<void> {
    const moved = await getMany<SecureRecord>(
      moves.map(({ from }) => from),
      store,
    );
    if (moved.includes(undefined)) throw new Error("There is no record to move");
    await change((records) =>
      moves.map(({ from, to }, index) => {
        records.delete(from);
        return exchange(records, to, moved[index]);
      }),
    );
  },

  remove: (service: string): Promise<void> => change((records) => [exchange(records, service)]),
};
