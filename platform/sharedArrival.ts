import { removeFromAddress } from "./address";
import { accept, arrivalParameter, refuse } from "./serviceWorker/sharedInbox";

/**
 * Decides about the files that the page was opened with. Any website can send such a form, and that opens a tab; the
 * phone's share sheet opens the installed app's own window.
 */
export async function receiveSharedFiles(): Promise<void> {
  const arrival = removeFromAddress(arrivalParameter);
  if (!arrival) return;
  const isTab = matchMedia("(display-mode: browser)").matches;
  await (isTab ? refuse(arrival) : accept(arrival));
}
