import { whenIdle } from "~/platform/idle";
import { endPushMessages } from "~/platform/pushMessaging";
import { isForgottenByRestart } from "~/platform/WebView";
import { CodePushManager } from "../configuration/registries";
import { asyncStorageOnLogout, localThreeDS } from "../core/records/localRecords";
import { GlobalEventEmitter, GlobalEventName } from "../events";

/** The code that knows documents has time until somebody is signed in. */
const documents = () => import("../core/documentCache/clearLRUCacheVictims");

/** What goes out to the backend at a logout has left by then, and nobody has typed anything yet. */
const untilRestart = 500;

/** A bank that was open in the app knows its user for as long as the app's page lasts: after a logout there is a new one. */
function forgetOtherSites() {
  let isLeft = false;
  GlobalEventEmitter.addListener(GlobalEventName.AuthLogoutInProgress, () => {
    isLeft = isForgottenByRestart();
  });
  GlobalEventEmitter.addListener("auth/loggedOut", () => {
    if (isLeft) setTimeout(() => void CodePushManager.restart(), untilRestart);
  });
}

/** Removes what the phone keeps longer than it is of use. */
export function initPersistence() {
  localThreeDS.end().catch(() => {}); // a challenge ends with the run that began it
  GlobalEventEmitter.addListener(GlobalEventName.AuthLogoutInProgress, asyncStorageOnLogout);
  // The name by which the push service knows this device: behind the lock nobody can ask the backend to forget it.
  GlobalEventEmitter.addListener(GlobalEventName.AuthLogoutInProgress, endPushMessages);
  GlobalEventEmitter.addListener(GlobalEventName.AuthLogoutInProgress, async () =>
    (await documents()).removeDocuments(),
  );
  forgetOtherSites();
  GlobalEventEmitter.addListener(GlobalEventName.UserDataSuccess, async () => {
    await whenIdle(); // the home page comes first
    const known = await documents().catch(() => undefined); // the app is being left: then the next start does it
    known?.clearLRUCacheVictims();
  });
}
