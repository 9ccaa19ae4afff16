import { removeFromAddress } from "./address";
import { accept, arrivalParameter, refuse } from "./serviceWorker/sharedInbox";

/**
 * Decides about the files that the page was opened with. Any website can send such a form, and that opens a tab; the
 * phone's share sheet opens the installed app's own window. Resolves to whether there is something new to file.
 */
export async function receiveSharedFiles(): Promise<boolean> {
  const arrival = removeFromAddress(arrivalParameter);
  if (!arrival) return false;
  const isTab = matchMedia("(display-mode: browser)").matches;
  if (!isTab) return accept(arrival);
  await refuse(arrival);
  return false;
}
