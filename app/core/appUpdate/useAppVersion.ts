/*
 * Gives a screen the running version, a line on the state of updates and the means to install one.
 * Two sources feed it: the store check, which answers once, and the status of `CodePushManager`,
 * which is followed while the screen is mounted. `update` puts the store first and otherwise
 * restarts into the downloaded code.
 */
import { useEffect, useState } from "react";
import { installNewestVersion, type UpdateStatus } from "~/platform/codeUpdates";
import { keyValueStore } from "~/platform/keyValueStore";
import { canOpen, open } from "~/platform/links";
import { CodePushManager, Strings } from "../../configuration/registries";
import { ToastType, useShowToast } from "../alerts";
import { checkNativeVersion } from "./availableUpdate";
import { storeLink, storeName } from "./openStore";

const helpTexts: Partial<Record<UpdateStatus, string>> = {
  UP_TO_DATE: "Up to date",
  CHECKING_FOR_UPDATE: "Checking for update...",
  DOWNLOADING_PACKAGE: "Downloading update...",
  UNKNOWN_ERROR: "Unknown problem",
};

/** In the other states, an update is being looked for already. */
const restingStates: (UpdateStatus | undefined)[] = ["UP_TO_DATE", "UPDATE_INSTALLED", "UNKNOWN_ERROR"];

/** The version that runs and whether there is a newer one, which is looked for when the screen opens. */
export function useAppVersion() {
  // The getter itself is passed, and React calls it for the first value, without a `this`.
  const [status, setStatus] = useState(CodePushManager.currentSyncStatus?.get);
  const [needsStoreUpdate, setNeedsStoreUpdate] = useState(false);
  const [isBeta, setBeta] = useState(false);
  const showToast = useShowToast();

  useEffect(() => {
    // Subscribing comes before `sync`, so that no change of status which that causes is missed.
    const { currentSyncStatus } = CodePushManager;
    const unsubscribe = currentSyncStatus?.subscribe(() => setStatus(currentSyncStatus.get()));
    checkNativeVersion().then(setNeedsStoreUpdate, () => {});
    // Without a `currentSyncStatus` this is undefined, which isn't a resting state, so no sync
    // starts.
    if (restingStates.includes(currentSyncStatus?.get()))
      CodePushManager.sync().catch(() => setStatus("UNKNOWN_ERROR"));
    CodePushManager.getStoredBetaCodePushDeploymentKey().then(
      (key) => setBeta(key !== undefined),
      () => {},
    );
    return unsubscribe;
  }, []);

  const isUpdating = status === "DOWNLOADING_PACKAGE";
  const isUpdateReady = needsStoreUpdate || status === "UPDATE_INSTALLED";

  async function openStorePage() {
    try {
      // Thrown into the `catch` below, so that a missing store and a failed opening end in the
      // same message.
      if (!(await canOpen(storeLink()))) throw new Error("No store on this phone");
      await open(storeLink());
    } catch {
      // "the App Store" becomes "App Store"; "Google Play" stays as it is.
      const name = storeName().replace("the ", "");
      showToast({ type: ToastType.ERROR, text: `Manual update through ${name} is required.` });
    }
  }

  // `help` gives way once an update is ready: with a newer store build, "Up to date" isn't shown.
  // A running download still shows its text.
  return {
    version: `v${Strings.CLIENT_VERSION}-${Strings.CODE_VERSION} ${isBeta ? "(internal beta)" : ""}`,
    help: isUpdateReady && !isUpdating ? undefined : status && helpTexts[status],
    isUpdating,
    isUpdateReady,
    isBeta,
    update() {
      if (isUpdating) return;
      if (needsStoreUpdate) void openStorePage();
      else void CodePushManager.restart();
    },
    /** Back to the version that everybody gets. */
    turnOffBeta() {
      keyValueStore.removeItem(Strings.BETA_CODEPUSH_DEPLOYMENT_STORAGE_KEY).catch(() => {});
      void installNewestVersion();
      // The label changes at once, without waiting for the two calls above.
      setBeta(false);
    },
  };
}
