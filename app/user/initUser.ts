import { getOstrelClient } from "~/authentication/graphql/client";
import { APM } from "../core/APM";
import { GlobalEventEmitter, GlobalEventName } from "../events";
import { loggedInUser, startUpFailure } from "./loggedInUser";
import { STARTUP_QUERY, type StartupUser } from "./startupQuery";

/** A request that follows the previous one faster than this is dropped: both would get the same answer. */
const quietMs = 300;

export async function getStartupUserData(): Promise<StartupUser | null> {
  const client = getOstrelClient();
  const { data, error } = await client.query({ query: STARTUP_QUERY, errorPolicy: "all" });
  if (error && !data) throw error;
  if (error) await APM.log.error("Startup query partially succeeded with errors", error);
  if (data?.currentUser) return data.currentUser;
  client.cache.evict({ fieldName: "currentUser" }); // or the cache would answer whoever tries again
  return null;
}

let latestRequestTime = Number.NEGATIVE_INFINITY;
/** Counts the fetches and logouts, so that an answer that one of them has overtaken signs nobody in again. */
let turn = 0;

export async function onUserDataRequest() {
  const isTooSoon = performance.now() - latestRequestTime < quietMs;
  latestRequestTime = performance.now();
  if (isTooSoon) return;

  turn += 1;
  const ownTurn = turn;
  startUpFailure.set(null);
  GlobalEventEmitter.emit(GlobalEventName.UserDataRetrieving);
  try {
    const user = await getStartupUserData();
    if (turn !== ownTurn) return;
    if (!user) throw new Error("The start-up query returned no user");
    latestRequestTime = Number.NEGATIVE_INFINITY; // a company switch may follow at once, and wants another answer
    GlobalEventEmitter.emit(GlobalEventName.UserDataSuccess, user);
    loggedInUser.set(user);
  } catch (error) {
    if (turn !== ownTurn) return;
    latestRequestTime = Number.NEGATIVE_INFINITY; // trying again is no repetition
    startUpFailure.set({ error });
    GlobalEventEmitter.emit(GlobalEventName.UserDataFailure, error);
  }
}

export function initUser() {
  GlobalEventEmitter.addListener(GlobalEventName.AuthLoadingApp, onUserDataRequest);
  GlobalEventEmitter.addListener(GlobalEventName.AuthLogoutInProgress, () => {
    turn += 1;
    latestRequestTime = Number.NEGATIVE_INFINITY; // the next user's fetch is no repetition
    loggedInUser.set(null);
    startUpFailure.set(null);
  });
}
