import { whenIdle } from "~/platform/idle";
import { GlobalEventEmitter, GlobalEventName } from "../events";
import { loggedInUser, startUpFailure } from "./loggedInUser";

/** A request that follows the previous one faster than this is dropped: both would get the same answer. */
const quietMs = 300;

/** The GraphQL client and what works with it come while somebody types their password or PIN. */
async function loadSignedInCode() {
  const code = Promise.all([import("./getStartupUserData"), import("../startup/signedInServices")]);
  const [userData, { startSignedInServices }] = await code;
  startSignedInServices(); // before they could miss anything
  return userData;
}

/** Ends when the question that was asked ahead has been answered, or has failed. */
let askedAhead: Promise<unknown> | undefined;

/** Asks who it is as soon as somebody has logged in: they choose a PIN meanwhile. */
export function askForUserAhead() {
  GlobalEventEmitter.addListener("auth/chooseSecondaryAuth", () => {
    askedAhead ??= loadSignedInCode()
      .then(({ askAhead }) => askAhead())
      .catch(() => {});
  });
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
  let lacksCode = true;
  try {
    const { getStartupUserData } = await loadSignedInCode();
    lacksCode = false;
    await askedAhead;
    const user = await getStartupUserData();
    if (turn !== ownTurn) return;
    askedAhead = undefined;
    if (!user) throw new Error("The start-up query returned no user");
    latestRequestTime = Number.NEGATIVE_INFINITY; // a company switch may follow at once, and wants another answer
    GlobalEventEmitter.emit(GlobalEventName.UserDataSuccess, user);
    loggedInUser.set(user);
  } catch (error) {
    if (turn !== ownTurn) return;
    latestRequestTime = Number.NEGATIVE_INFINITY; // trying again is no repetition
    startUpFailure.set({ error, lacksCode });
    GlobalEventEmitter.emit(GlobalEventName.UserDataFailure, error);
  }
}

export function initUser() {
  whenIdle()
    .then(loadSignedInCode)
    .catch(() => {}); // asked for again when it is needed
  GlobalEventEmitter.addListener(GlobalEventName.AuthLoadingApp, onUserDataRequest);
  GlobalEventEmitter.addListener(GlobalEventName.AuthLogoutInProgress, () => {
    turn += 1;
    askedAhead = undefined;
    latestRequestTime = Number.NEGATIVE_INFINITY; // the next user's fetch is no repetition
    loggedInUser.set(null);
    startUpFailure.set(null);
  });
}
