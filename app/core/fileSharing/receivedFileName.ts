import { decodeFileName, safeFileName } from "~/platform/fileName";
import { getFileNameFromUrl } from "../formatting/webAddress";

const fileNameParameter = /(?:^|;)\s*filename\s*=\s*(?:"([^"]*)"|([^;]*))/i;

const cleaned = (name: string | undefined) => name && safeFileName(decodeFileName(name));

/** The name that a document's uploader gave it, as the storage tells it. */
export function uploadedFileName(disposition: string | null): string | undefined {
  const [, quoted, bare] = fileNameParameter.exec(disposition ?? "") ?? [];
  return cleaned(quoted ?? bare) || undefined;
}

/**
 * The name under which a document from the storage is kept or shared: the one that its uploader gave it, else the
 * requested one, else the end of its address. Uploaders are not to be trusted with a path.
 */
export const receivedFileName = (uploaded: string | undefined, address: string, requested?: string): string =>
  uploaded || cleaned(requested) || cleaned(getFileNameFromUrl(address)) || "document";
