import { clearLRUCacheVictims } from "../core/documentCache/clearLRUCacheVictims";
import { asyncStorageOnLogout, localThreeDS } from "../core/records/localRecords";
import { GlobalEventEmitter, GlobalEventName } from "../events";

/** Removes what the phone keeps longer than it is of use. */
export function initPersistence() {
  localThreeDS.end().catch(() => {}); // a challenge ends with the run that began it
  GlobalEventEmitter.addListener(GlobalEventName.AuthLogoutInProgress, asyncStorageOnLogout);
  GlobalEventEmitter.addListener(GlobalEventName.AuthLogoutInProgress, clearLRUCacheVictims);
  GlobalEventEmitter.addListener(GlobalEventName.UserDataSuccess, clearLRUCacheVictims);
}
