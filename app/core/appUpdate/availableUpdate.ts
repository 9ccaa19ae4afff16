import { useEffect, useState } from "react";
import { checkStoreVersion } from "~/platform/storeVersion";
import { CodePushManager, customText } from "../../configuration/registries";
import { storeIds } from "../../configuration/settings";
import { CorvenaAlert } from "../alertDialog/CorvenaAlert";
import { navigationRef } from "../navigation/navigationRef";
import { openScreen } from "../navigation/openScreen";
import { openStore } from "./openStore";

export const checkNativeVersion = async () => (await checkStoreVersion(storeIds.app.playStore))?.needsUpdate ?? false;

/** An update that was taken back once before isn't offered again. */
async function checkCodePushVersion() {
  const pending = await CodePushManager.checkForUpdate();
  return pending !== undefined && !pending.failedInstall;
}

/** A new build from the store brings the newest code along, so that it goes first. */
function answerOf(needsNativeUpdate: boolean, needsCodePushUpdate: boolean) {
  const installCode = needsCodePushUpdate ? () => void CodePushManager.restart() : () => {};
  return {
    needsUpdate: needsNativeUpdate || needsCodePushUpdate,
    needsNativeUpdate,
    needsCodePushUpdate,
    update: needsNativeUpdate ? () => void openStore(CorvenaAlert) : installCode,
  };
}

export async function shouldAppUpdate() {
  return answerOf(...(await Promise.all([checkNativeVersion(), checkCodePushVersion()])));
}

/** The same for a screen, which hears of each check as it ends. One that fails stays loading. */
export function useShouldAppUpdate() {
  const [native, setNative] = useState<boolean>();
  const [code, setCode] = useState<boolean>();
  useEffect(() => {
    checkNativeVersion().then(setNative, () => {});
    checkCodePushVersion().then(setCode, () => {});
  }, []);
  return { loading: native === undefined || code === undefined, ...answerOf(native ?? false, code ?? false) };
}

/**
 * Takes somebody to the update that an alert needs; `callback` runs when they go for it. Resolves to whether there was
 * one, and to nothing when that could not be found out.
 */
export async function maybeUpdateApp(callback?: () => void): Promise<boolean | undefined> {
  try {
    const { needsNativeUpdate, needsCodePushUpdate } = await shouldAppUpdate();
    if (!needsNativeUpdate && !needsCodePushUpdate) return false;
    if (navigationRef.canGoBack()) navigationRef.goBack();
    if (needsNativeUpdate) {
      const subtitle = `We need you to update the ${customText.appNameVerbose} app to continue to take action on this important alert.`;
      openScreen("ErrorForcedUpdate", { canDismiss: true, callback, subtitle });
    } else {
      openScreen("securityUpdateBottomSheet", { callback });
    }
    return true;
  } catch {
    return undefined;
  }
}
