import { decodeFileName, safeFileName } from "~/platform/fileName";
import { getFileNameFromUrl } from "../formatting/webAddress";

const fileNameParameter = /(?:^|;)\s*filename\s*=\s*(?:"([^"]*)"|([^;]*))/i;

/**
 * The name under which a document from the storage is kept or shared: the one that its uploader gave it, else the
 * requested one, else the end of its address. Uploaders are not to be trusted with a path.
 */
export function receivedFileName(disposition: string | null, address: string, requested?: string): string {
  const [, quoted, bare] = fileNameParameter.exec(disposition ?? "") ?? [];
  const candidates = [quoted ?? bare, requested, getFileNameFromUrl(address)];
  for (const candidate of candidates) {
    const name = candidate && safeFileName(decodeFileName(candidate));
    if (name) return name;
  }
  return "document";
}
