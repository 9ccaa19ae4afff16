import { useEffect } from "react";
import { FeatureFlagsService } from "../configuration/registries";
import type { PickerFile } from "../core/filePicker/PickerFile";
import { openScreen } from "../core/navigation/openScreen";
import { useUserState } from "../user/useUserState";

const readsReceipts = "rollout-mobile-ferrow-quenlo";

/** One receipt finds its purchase by what it says. Several belong together, and somebody has to say where. */
const fileReceipts = (canRead: boolean) => (params: { documents: PickerFile[] }) =>
  openScreen("share", {
    screen: canRead && params.documents.length === 1 ? "receiptScanScreen" : "shareSheetScreen",
    params,
  });

/** Takes what other apps and the app's icon bring in, for as long as somebody is signed in. */
export function useSharedIn() {
  const { signedIn, user } = useUserState().userState;
  const owner = user?.email ?? "";
  useEffect(() => {
    if (!signedIn) return;
    let isCurrent = true;
    const sharing = import("../core/sharedIn/ShareUtils");
    Promise.all([sharing, FeatureFlagsService.fetchFlags({ [readsReceipts]: false })]).then(
      ([{ ShareUtils }, flags]) => {
        const canRead = Boolean(flags[readsReceipts]);
        if (isCurrent) ShareUtils.onLogin(fileReceipts(canRead), canRead, owner);
      },
      () => {}, // the files wait for the next sign-in
    );
    return () => {
      isCurrent = false;
      sharing.then(
        ({ ShareUtils }) => ShareUtils.onLogout(),
        () => {},
      );
    };
  }, [signedIn, owner]);
}
