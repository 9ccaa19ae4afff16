import { useShowAlerts } from "~/app/core/alerts";
import type { PickerFile } from "~/app/core/filePicker";
import { unfiledReceipts } from "~/app/core/sharedIn";
import { useHardwareBackPress } from "~/lumbrel/src";

/**
 * For the button that leaves, and the back key: leaves receipts that aren't on a purchase yet, once their owner has said
 * whether they are still wanted. `onAsk` stops what would lead them on meanwhile.
 */
export function useLeaveReceipts(files: readonly PickerFile[], close: () => void, onAsk?: () => void) {
  const { showCriticalDecision } = useShowAlerts();
  const isOne = files.length === 1;
  function leave() {
    onAsk?.();
    showCriticalDecision({
      title: isOne ? "Discard this receipt?" : "Discard these receipts?",
      message: `${isOne ? "It isn't" : "They aren't"} on a transaction yet. What you keep, we'll show you again later.`,
      dismissButtonLabel: "Keep",
      confirmButtonLabel: "Discard",
      onDismiss() {
        unfiledReceipts.postpone(files);
        close();
      },
      onConfirm() {
        unfiledReceipts.settle(files);
        close();
      },
    });
    return true;
  }
  useHardwareBackPress(leave);
  return leave;
}
