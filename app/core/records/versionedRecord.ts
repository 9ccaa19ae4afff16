import { keyValueStore } from "~/platform/keyValueStore";
import { APM } from "../APM";

/** Where a record is stored, and the version in which this build reads and writes it. */
interface RecordDescriptor {
  readonly key: string;
  readonly version: string;
}

interface StoredRecord<Data = unknown> {
  data: Data;
  version: string;
}

/** Gives the data of a record in another version their new form. It gets nothing when nothing was stored. */
export type Migration<Data> = (old: unknown) => Data | undefined;

const { log } = APM.forFeature("core");

/** The record in the descriptor's version. One that is missing or of another version is written anew. */
export function getAsyncData<Data extends object>(
  descriptor: RecordDescriptor,
  migrate?: Migration<Data>,
): Promise<StoredRecord<Data>> {
  return inTurn(descriptor.key, () => readOrRenew(descriptor, migrate));
}

/** Returns the record as it now stands in the store: the earlier one when it can't be written. */
export function setAsyncData<Data extends object>(
  descriptor: RecordDescriptor,
  data: Data,
): Promise<StoredRecord<Data>> {
  return inTurn(descriptor.key, () => write(descriptor, data));
}

/** Changes a part of a record. Two changes at the same moment both last, which a read and a write of one's own don't ensure. */
export function updateAsyncData<Data extends object>(
  descriptor: RecordDescriptor,
  change: (data: Data) => Data,
  migrate?: Migration<Data>,
): Promise<StoredRecord<Data>> {
  return inTurn(descriptor.key, async () => {
    const { data } = await readOrRenew(descriptor, migrate);
    return write(descriptor, change(data));
  });
}

export const clearAsyncData = (key: string): Promise<void> => inTurn(key, () => keyValueStore.removeItem(key));

async function readOrRenew<Data extends object>(descriptor: RecordDescriptor, migrate?: Migration<Data>) {
  const stored = await read(descriptor.key);
  if (stored?.version === descriptor.version) return stored as StoredRecord<Data>;
  const renewed = { data: migrate?.(stored?.data) || ({} as Data), version: descriptor.version };
  // What can't be written now stays in its old form, for the next attempt.
  await store(descriptor.key, renewed).catch((error) => logRefusal(descriptor.key, error));
  return renewed;
}

async function write<Data extends object>({ key, version }: RecordDescriptor, data: Data) {
  const record = { data, version };
  try {
    await store(key, record);
    return record;
  } catch (error) {
    logRefusal(key, error);
    const stored = await read(key);
    const kept = stored?.version === version ? (stored as StoredRecord<Data>) : { data: {} as Data, version };
    broadcast(key, kept);
    return kept;
  }
}

async function store(key: string, record: StoredRecord) {
  await keyValueStore.setItem(key, JSON.stringify(record));
  broadcast(key, record);
}

async function read(key: string): Promise<StoredRecord | undefined> {
  const text = await keyValueStore.getItem(key);
  if (!text) return undefined;
  try {
    return JSON.parse(text);
  } catch (error) {
    void log.warn("Unreadable record", { key, error });
  }
}

const logRefusal = (key: string, error: unknown) => void log.error("A record could not be stored", { key, error });

/** The last operation on each record: the next one waits for it. */
const lastOperations = new Map<string, Promise<unknown>>();

function inTurn<Result>(key: string, operation: () => Promise<Result>): Promise<Result> {
  const result = (lastOperations.get(key) ?? Promise.resolve()).then(operation);
  lastOperations.set(
    key,
    result.catch(() => undefined),
  );
  return result;
}

type Subscriber = (record: StoredRecord) => void;
let subscriptions: { key: string; subscriber: Subscriber }[] = [];

/** Tells of every write of the record from now on. Returns the function that ends this. */
export function subscribeToAsyncData(key: string, subscriber: Subscriber): () => void {
  const subscription = { key, subscriber };
  subscriptions = [...subscriptions, subscription];
  return () => {
    subscriptions = subscriptions.filter((other) => other !== subscription);
  };
}

function broadcast(key: string, record: StoredRecord) {
  for (const subscription of subscriptions) if (subscription.key === key) subscription.subscriber(record);
}
