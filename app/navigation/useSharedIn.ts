import { useEffect } from "react";
import { FeatureFlagsService } from "../configuration/registries";
import { localPath, type PickerFile } from "../core/filePicker/PickerFile";
import { openScreen } from "../core/navigation/openScreen";

const readsReceipts = "rollout-mobile-ferrow-quenlo";

/** Until receipts have a screen that files them, whoever shares one into the app sees at least that it arrived. */
function showDocuments({ documents }: { documents: PickerFile[] }) {
  const items = documents.map((file) => ({
    id: localPath(file),
    url: localPath(file),
    filename: file.name,
    filetype: file.type,
  }));
  openScreen("DocumentViewer", { items, cropDisabled: true, deleteDisabled: true });
}

/** Takes what other apps and the app's icon bring in, for as long as somebody is signed in. */
export function useSharedIn(signedIn: boolean) {
  useEffect(() => {
    if (!signedIn) return;
    let isCurrent = true;
    const sharing = import("../core/sharedIn/ShareUtils");
    Promise.all([sharing, FeatureFlagsService.fetchFlags({ [readsReceipts]: false })]).then(
      ([{ ShareUtils }, flags]) => isCurrent && ShareUtils.onLogin(showDocuments, Boolean(flags[readsReceipts])),
      () => {}, // the files wait for the next sign-in
    );
    return () => {
      isCurrent = false;
      sharing.then(
        ({ ShareUtils }) => ShareUtils.onLogout(),
        () => {},
      );
    };
  }, [signedIn]);
}
