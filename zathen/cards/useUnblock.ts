import { useShowAlerts } from "~/app/core/alerts";
import { TrackCardEvents } from "~/app/core/analytics";
import { useUnblockCard } from "~/app/core/cards";

/** Lets a physical card pay again that declined purchases have stopped, and tells how that went. */
export function useUnblock(cardId: string, onUnblocked?: () => void) {
  const [unblock, { loading }] = useUnblockCard();
  const { showToast, showCriticalAlert } = useShowAlerts();
  return {
    isUnblocking: loading,
    unblock: () =>
      unblock(
        { cardId },
        {
          onSuccess() {
            onUnblocked?.();
            TrackCardEvents.Unblock();
            showToast({ text: "Physical card unblocked." });
          },
          onFailure: () => showCriticalAlert({ title: "Could not unblock card", message: "Please try again later." }),
        },
      ),
  };
}
