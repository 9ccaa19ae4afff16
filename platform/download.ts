import { isPath, read, write } from "./files";
import { request } from "./request";

export interface Download {
  path: string;
  headers: Headers;
}

/**
 * Gets an address into a file. The path may depend on the answer's headers.
 * Anything but a success rejects and writes nothing: an expired address answers with a page that is no document.
 * No message names the address, whose query may hold a signature.
 */
export async function download(address: string, path: string | ((headers: Headers) => string)): Promise<Download> {
  const response = await get(address);
  const target = typeof path === "string" ? path : path(response.headers);
  await write(target, await response.blob());
  return { path: target, headers: response.headers };
}

/** The same without a file: for what is handed on at once. */
export async function get(address: string): Promise<Response> {
  const response = await request(address, { credentials: "omit" });
  if (!response.ok) throw new Error(`The download was answered with ${response.status}`);
  return response;
}

/** What a document's address stands for, whether it lies on this device or elsewhere. */
export const contentOf = async (address: string): Promise<Blob> =>
  isPath(address) ? read(address) : (await get(address)).blob();
