/** A receipt, a statement or another document that a screen shows. Its further fields are the screen's own. */
export interface DocumentItem {
  id: string;
  /** Where it lies: an address of the storage, which may be signed, a path on this device or a PDF given inline. */
  url: string;
  filename?: string | null;
  /** The media type, where it is known. */
  filetype?: string | null;
  /** A receipt that was read and fits its transaction. */
  validated?: boolean | null;
}

/** Not every record has an id of its own yet. */
export const keyOfDocument = ({ id, url }: DocumentItem): string => id || url;
