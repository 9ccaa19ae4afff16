import { InMemoryCache, type StoreObject } from "@apollo/client";
import { cacheSizes } from "@apollo/client/utilities";
import { possibleTypes, typesWithoutId } from "~/generated/contract";

/** A global id is the Base64 form of a text that is unique over all types. One that isn't stands for itself. */
export function getApolloCacheIdFromGlobalId(id: string): string {
  try {
    return atob(id);
  } catch {
    return id;
  }
}

export const dataIdFromObject = ({ id }: Readonly<StoreObject>): string | undefined =>
  typeof id === "string" && id ? getApolloCacheIdFromGlobalId(id) : undefined;

// How many reads of records and lists the cache remembers. By its own measure, each purchase that is opened keeps a
// quarter of a megabyte; a screen that is open needs some hundreds.
cacheSizes["inMemoryCache.executeSelectionSet"] = 5_000;
cacheSizes["inMemoryCache.executeSubSelectedArray"] = 1_000;
cacheSizes["inMemoryCache.maybeBroadcastWatch"] = 500;

export const createCache = () =>
  new InMemoryCache({
    dataIdFromObject,
    possibleTypes,
    // Merged, or one screen's answer would erase what another one shows.
    typePolicies: Object.fromEntries(typesWithoutId.map((type) => [type, { merge: true }])),
  });

/** What all queries have read, shared by both clients and emptied at logout. */
export const cache = createCache();
