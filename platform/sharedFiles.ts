import { isInert, mimeType } from "./mimeType";
import { keep, type PickedFile } from "./pickedFile";
import { takeSharedFiles } from "./serviceWorker/sharedInbox";

export { dropSharedFiles } from "./serviceWorker/sharedInbox";

/** Pictures and PDFs, by what their sender says of them and by their name, which decides wherever they go from here. */
const isTaken = ({ name, type }: File) => isInert(type) && isInert(mimeType(name) ?? type);

/**
 * The files that other apps have shared into this one, each handed out once. None where the system can't share them.
 * Rejects when they can't be kept; they are there at the next time then.
 */
export const sharedFiles = (): Promise<PickedFile[]> =>
  takeSharedFiles((files) => Promise.all(files.filter(isTaken).map(keep)));
