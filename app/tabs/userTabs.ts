import { isPlainObject } from "es-toolkit";
import { keyValueStore } from "~/platform/keyValueStore";
import { Strings } from "../configuration/registries";

/** The ids of the bar's tabs, for each user that has chosen them on this phone: a person has one in each company. */
type Orders = { [userId: string]: string[] };

function ordersIn(record: string | null): Orders {
  try {
    const orders = JSON.parse(record ?? "{}");
    return isPlainObject(orders) ? (orders as Orders) : {};
  } catch {
    return {}; // nobody can mend it, and the next choice replaces it
  }
}

/** The tabs that the user has chosen for the bar; none while they keep the usual ones. */
export async function fetchUserTabs(userId: string): Promise<string[]> {
  const record = await keyValueStore.getItem(Strings.USER_TABS).catch(() => null);
  const chosen = ordersIn(record)[userId];
  return Array.isArray(chosen) ? chosen : [];
}

/** Rejects when the phone can't keep the choice. */
export const saveUserTabs = (userId: string, ids: readonly string[]): Promise<void> =>
  keyValueStore.updateItem(Strings.USER_TABS, (record) => JSON.stringify({ ...ordersIn(record), [userId]: ids }));
