import { copySecret } from "~/platform/clipboard";
import { ToastType, useShowToast } from "../alerts";

/** Copies the number that a row shows, and says so once the browser has done it. It leaves the phone with its owner. */
export function useCopy() {
  const showToast = useShowToast();
  return (what: string, text: string | null | undefined) => {
    if (!text) return;
    copySecret(text).then(
      () => showToast({ text: `${what} copied to clipboard.` }),
      () => showToast({ text: `${what} could not be copied.`, type: ToastType.ERROR }),
    );
  };
}
