/** The address without its query and fragment, and so without a signature. */
export const getUrlPath = (address: string): string => address.split(/[?#]/, 1)[0]!;

/** The last segment of the address's path. */
export const getFileNameFromUrl = (address: string): string =>
  getUrlPath(address).replace(/\/$/, "").split("/").at(-1)!;

/** The address with its last segment percent-encoded. */
export function buildFinalEncodedUrl(address: string): string {
  const end = address.lastIndexOf("/");
  return `${address.slice(0, Math.max(end, 0))}/${encodeURIComponent(address.slice(end + 1))}`;
}
