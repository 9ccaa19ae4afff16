/*
 * Keeps the app's code up to date through a manager that the rest of the app reaches by the
 * registry. Once feature flags are ready, one flag decides about retries and a first sync follows;
 * each sign-in asks for a pending update.
 */
import { pendingUpdate, restart, syncUpdates, type UpdateStatus } from "~/platform/codeUpdates";
import { keyValueStore } from "~/platform/keyValueStore";
import { observable } from "~/platform/observable";
import { type CodePushManager, FeatureFlagsService, Strings, setCodePushManager } from "../configuration/registries";
import { saveSkipShareSheetFlag } from "../core/sharedIn/skipShareSheet";
import { GlobalEventEmitter, GlobalEventName } from "../events";

const currentSyncStatus = observable<UpdateStatus | undefined>(undefined);
/**
 * Holds until the flag has been read; a sync before that would retry.
 */
let retriesFailedUpdates = true;

const manager: CodePushManager = {
  currentSyncStatus,
  checkForUpdate: pendingUpdate,
  async onLogin() {
    await pendingUpdate();
  },
  async getStoredBetaCodePushDeploymentKey() {
    const key = await keyValueStore.getItem(Strings.BETA_CODEPUSH_DEPLOYMENT_STORAGE_KEY).catch(() => null);
    // A failed read, a missing key and an empty one all come out as undefined.
    return key || undefined;
  },
  // The retries are looked up at each call, so a later sync follows the flag. 7,200 seconds are
  // two hours.
  sync: () =>
    syncUpdates({ minimumBackgroundSeconds: 7_200, retries: retriesFailedUpdates ? 2 : 0 }, currentSyncStatus.set),
  async restart() {
    // Files that were shared into the app have been dealt with; the restart must not offer them again.
    await saveSkipShareSheetFlag("true").catch(() => {});
    // This is the imported `restart`, not the method around it, which could only be reached
    // through `manager`.
    await restart();
  },
};

export function initCodePush(): void {
  GlobalEventEmitter.addListener(GlobalEventName.UserDataSuccess, manager.onLogin);
  GlobalEventEmitter.addListener(GlobalEventName.FeatureFlagInitSuccess, async () => {
    const { mobileCodePushRollback } = await FeatureFlagsService.fetchFlags({ mobileCodePushRollback: true });
    retriesFailedUpdates = Boolean(mobileCodePushRollback);
    await manager.sync();
  });
  setCodePushManager(manager);
}
