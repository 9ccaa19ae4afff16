import AuthStore from "~/authentication/session/AuthStore";
import { download } from "~/platform/download";
import { exists, folders, unlink } from "~/platform/files";
import { keyValueStore } from "~/platform/keyValueStore";
import { md5 } from "~/platform/md5";
import { uploadedFileName } from "../fileSharing/receivedFileName";
import { getUrlPath } from "../formatting/webAddress";
import { Cache } from "./Cache";

/** Where a document lies on this device, its media type, and what its uploader called it. */
export interface DocumentSource {
  uri: string;
  type: string;
  name?: string;
}

/** Finds a document's copy on this device by the address at which the backend keeps it. */
export const documentCache = new Cache({
  namespace: "CorvenaImageType",
  policy: { maxEntries: 500 },
  backend: keyValueStore,
});

const isRemote = (address: string): boolean => /^https?:\/\//.test(address);

/** One document has many addresses, which differ by the signature in their query. */
const documentKey = (address: string): string => (isRemote(address) ? getUrlPath(address) : address);

/** Names the copy of a downloaded document, with an extension behind it. */
export const downloadName = (key: string): string => `${downloadPrefix}${md5(key)}`;

export const downloadPrefix = "RNFetchBlobTmp_";

export function rememberDocument(address: string, source: DocumentSource): Promise<void> {
  return documentCache.set(documentKey(address), JSON.stringify(source));
}

/** The copy on this device, if there is one. */
export async function copyOfDocument(address: string): Promise<DocumentSource | undefined> {
  if (!isRemote(address)) return undefined;
  const known = readSource(await documentCache.get(documentKey(address)).catch(() => undefined));
  return known && (await exists(known.uri)) ? known : undefined;
}

/**
 * The copy on this device, downloaded if there is none yet. Rejects when it can't be had. A document that needs no
 * download, a local path or a data address, is its own copy; its type is what the caller knows of it.
 */
export async function localDocument(address: string, type = ""): Promise<DocumentSource> {
  if (!isRemote(address)) return { uri: address, type };
  const { session } = AuthStore;
  const known = await copyOfDocument(address);
  if (known) return known;

  const name = downloadName(documentKey(address));
  const { path, headers } = await download(address, `${folders.documents}/${name}.tesmer`);
  if (session !== AuthStore.session) {
    await unlink(path);
    throw new Error("The document belongs to a session that has ended");
  }
  const source = {
    uri: path,
    type: mediaTypeOf(headers),
    name: uploadedFileName(headers.get("content-disposition")),
  };
  // Without its record the document is only downloaded again.
  await rememberDocument(address, source).catch(() => undefined);
  return source;
}

/** The bare type: a parameter such as a charset would hide that a document is a PDF. */
const mediaTypeOf = (headers: Headers) =>
  /^[^;\s]+/.exec(headers.get("content-type") ?? "")?.[0] ?? "application/octet-stream";

function readSource(record: unknown): DocumentSource | undefined {
  try {
    const { uri, type, name } = JSON.parse(String(record));
    return uri && type ? { uri, type, name } : undefined;
  } catch {
    return undefined;
  }
}
