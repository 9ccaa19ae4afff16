import { whenIdle } from "~/platform/idle";
import { isDialogOpen } from "~/platform/page";
import { endPushMessages } from "~/platform/pushMessaging";
import { isForgottenByRestart } from "~/platform/WebView";
import { CodePushManager } from "../configuration/registries";
import { asyncStorageOnLogout, localThreeDS } from "../core/records/localRecords";
import { GlobalEventEmitter, GlobalEventName } from "../events";

/** The code that knows documents has time until somebody is signed in. */
const documents = () => import("../core/documentCache/clearLRUCacheVictims");

/** What goes out to the backend at a logout has left by then, and nobody has typed anything yet. */
const untilRestart = 500;

function restartSoon() {
  setTimeout(() => {
    if (isDialogOpen())
      restartSoon(); // it may say why somebody was logged out
    else void CodePushManager.restart();
  }, untilRestart);
}

/** A bank that was open in the app knows its user for as long as the app's page lasts: the next person gets a new one. */
function forgetOtherSites() {
  let isLeft = false;
  GlobalEventEmitter.addListener(GlobalEventName.AuthLogoutInProgress, () => {
    isLeft = isForgottenByRestart();
  });
  // Whoever has logged in over somebody else's lock can be asked for their own PIN from here on.
  for (const end of ["auth/loggedOut", GlobalEventName.AuthLoadingApp] as const) {
    GlobalEventEmitter.addListener(end, () => {
      if (isLeft) restartSoon();
      isLeft = false;
    });
  }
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
