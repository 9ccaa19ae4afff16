import { isInert } from "./mimeType";
import { isOf, keep, type PickedFile } from "./pickedFile";
import { takeSharedFiles } from "./serviceWorker/sharedInbox";

export { dropSharedFiles } from "./serviceWorker/sharedInbox";

/**
 * The files that other apps have shared into this one, each handed out once. None where the system can't share them.
 * Rejects when they can't be kept; they are there at the next time then.
 */
export const sharedFiles = (): Promise<PickedFile[]> =>
  takeSharedFiles((files) => Promise.all(files.filter((file) => isOf(file, isInert)).map(keep)));
