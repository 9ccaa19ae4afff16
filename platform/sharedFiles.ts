import { isInert, isPdf } from "./mimeType";
import { canBeOpened } from "./pdf";
import { isOf, keep, type PickedFile } from "./pickedFile";
import { takeSharedFiles } from "./serviceWorker/sharedInbox";

export { dropSharedFiles } from "./serviceWorker/sharedInbox";

/** Pictures and PDFs are: nobody could look at anything else. */
const isTaken = async (file: File) => isOf(file, isInert) && (!isOf(file, isPdf) || canBeOpened(file));

/**
 * The files that other apps have shared into this one, each handed out once. None where the system can't share them.
 * Rejects when they can't be kept; they are there at the next time then. `onRefusal` hears that some can't be read.
 */
export const sharedFiles = (onRefusal?: () => void): Promise<PickedFile[]> =>
  takeSharedFiles(async (files) => {
    const taken = await Promise.all(files.map(isTaken));
    const kept = await Promise.all(files.filter((_, index) => taken[index]).map(keep));
    if (kept.length < files.length) onRefusal?.();
    return kept;
  });
