import { copyToCaches } from "./files";
import { editImage, jpegFile } from "./imageEditing";
import { mimeType } from "./mimeType";

/** The app's own copy of what a person picked: a page may read the original only until it closes. */
export interface PickedFile {
  path: string;
  /** The media type. */
  type: string;
  name: string;
  size: number;
}

export interface Limits {
  /** The picture fits into a square of this side length, in pixels. */
  fit: number;
  /** 0 to 1 */
  quality: number;
}

export async function keep(file: File): Promise<PickedFile> {
  const path = await copyToCaches(file, file.name);
  return { path, type: file.type || (mimeType(file.name) ?? ""), name: file.name, size: file.size };
}

/** A picture of a kind that this browser can't decode is kept as it is. */
export async function keepReduced(picture: File, limits: Limits): Promise<PickedFile> {
  const reduced = await editImage(picture, limits).catch(() => undefined);
  return keep(reduced ? jpegFile(reduced, picture.name) : picture);
}
