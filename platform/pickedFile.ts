import { copyToCaches } from "./files";
import { editImage, jpegFile } from "./imageEditing";
import { mimeType } from "./mimeType";
import { PickerError } from "./pickerError";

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

/** What every browser can show. */
const common = /^image\/(jpeg|png|gif|webp)$/;

/** A picture of a kind that this browser can't decode is kept as it is. Rejects what only has the name of a picture. */
export async function keepReduced(picture: File, limits: Limits): Promise<PickedFile> {
  const reduced = await editImage(picture, limits).catch((cause) => {
    if (common.test(picture.type)) throw new PickerError("E_NO_IMAGE_DATA_FOUND", "", { cause });
  });
  return keep(reduced ? jpegFile(reduced, picture.name) : picture);
}
