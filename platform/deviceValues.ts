import { get, update } from "idb-keyval";
import { openStore } from "./openStore";

const store = openStore("device", "values");

/**
 * A value that this device makes once and keeps, whoever signs in or out.
 * Callers that ask at the same moment, in other tabs too, all get the same one.
 */
export async function keptOnDevice<Value>(name: string, make: () => Promise<Value>): Promise<Value> {
  const kept = await get<Value>(name, store);
  if (kept !== undefined) return kept;
  const made = await make();
  await update<Value>(name, (earlier) => earlier ?? made, store);
  return (await get<Value>(name, store)) ?? made;
}
