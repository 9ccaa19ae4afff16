import { useEffect, useState } from "react";
import { CodePushManager } from "~/app/configuration/registries";
import { useCoreNavigation } from "~/app/core/navigation/useCoreNavigation";
import { useHardwareBackPress } from "~/lumbrel/src/interaction/useHardwareBackPress";
import { FooterButton } from "~/lumbrel/src/vessra/buttons/FooterButton";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { BottomSheet } from "~/lumbrel/src/vessra/modals/BottomSheet";
import { Picture } from "~/lumbrel/src/vessra/resources/images/Picture";
import { SecurityMessage } from "./SecurityMessage";

/** A failed update ends the wait as well: the app can still be started anew. */
const finalStatuses = ["UPDATE_INSTALLED", "UP_TO_DATE", "UNKNOWN_ERROR"];

/** True once the newest version is there, as far as it can be had. */
function useUpdate(): boolean {
  const [isDone, setDone] = useState(false);
  useEffect(() => {
    const { currentSyncStatus } = CodePushManager;
    const look = () => {
      if (finalStatuses.includes(currentSyncStatus?.get() ?? "")) setDone(true);
    };
    const stop = currentSyncStatus?.subscribe(look);
    // When there is nothing to fetch, the status may not change at all.
    CodePushManager.sync().then(look, () => setDone(true));
    return stop;
  }, []);
  return isDone;
}

/** Fetches an update that can't wait, and starts the app anew with it. */
export function SecurityUpdateBottomSheet({ callback }: { callback?(): void }) {
  const { goBack } = useCoreNavigation();
  const isDone = useUpdate();
  useHardwareBackPress(() => true); // asked before the sheet, which would close

  function relaunch() {
    callback?.();
    void CodePushManager.restart();
  }
  return (
    <BottomSheet preventDismissingFromTapOutside navigationDismiss={goBack} edges={isDone ? [] : ["bottom"]}>
      {isDone ? (
        <>
          <SecurityMessage
            picture={<Picture name="hand_blue_thumb_1" width={138} height={138} />}
            title="Security update complete!"
            paragraphs={["Thank you for your patience."]}
          />
          <FooterButton label="Relaunch App" type="action" onPress={relaunch} />
        </>
      ) : (
        <SecurityMessage
          picture={<LoadingIndicator type="flubber" size={100} />}
          title="Security update in progress..."
          paragraphs={["This usually takes about 10-15 seconds. Thank you for your patience."]}
        />
      )}
    </BottomSheet>
  );
}
