import { copyToClipboard } from "~/platform/clipboard";
import { ToastType, useShowToast } from "../alerts";

/** Copies what a card's row shows, and says so once the browser has done it. */
export function useCopy() {
  const showToast = useShowToast();
  return (what: string, text: string | null | undefined) => {
    if (!text) return;
    copyToClipboard(text).then(
      () => showToast({ text: `${what} copied to clipboard.` }),
      () => showToast({ text: `${what} could not be copied.`, type: ToastType.ERROR }),
    );
  };
}
