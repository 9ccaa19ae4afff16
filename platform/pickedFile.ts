import { copyToCaches } from "./files";
import { editImage, jpegFile } from "./imageEditing";
import { isPicture, mimeType } from "./mimeType";
import { canBeOpened } from "./pdf";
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

/**
 * What a file is, by its sender's word and by its name, which decides wherever it goes from here. Some systems say nothing
 * of a kind that they don't know.
 */
export function isOf({ name, type }: File, isTaken: (type: string) => boolean): boolean {
  const types = [type, mimeType(name)].filter((known) => known) as string[];
  return types.length > 0 && types.every(isTaken);
}

/** Rejects what others couldn't look at. A PDF that asks for a password is one. */
export async function keepPdf(file: File): Promise<PickedFile> {
  if (!(await canBeOpened(file))) throw new PickerError("unreadable");
  return keep(file);
}

/** What every browser can show. */
const common = /^image\/(jpeg|png|gif|webp)$/;

/** A picture of a kind that this browser can't decode is kept as it is. Rejects what is none, whatever its name says. */
export async function keepReduced(picture: File, limits: Limits): Promise<PickedFile> {
  const reduced = await editImage(picture, limits).catch((cause) => {
    if (common.test(picture.type) || !isOf(picture, isPicture)) throw new PickerError("unreadable", "", { cause });
  });
  return keep(reduced ? jpegFile(reduced, picture.name) : picture);
}
