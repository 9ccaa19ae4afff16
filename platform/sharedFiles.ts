import { keep, type PickedFile } from "./pickedFile";
import { takeSharedFiles } from "./serviceWorker/sharedInbox";

/** The files that other apps have shared into this one, each handed out once. None where the system can't share them. */
export async function sharedFiles(): Promise<PickedFile[]> {
  return Promise.all((await takeSharedFiles()).map(keep));
}
