import { chooseFile } from "./fileInput";
import { copyToCaches } from "./files";
import { mimeType } from "./mimeType";

export interface PickedFile {
  path: string;
  type: string;
  name: string;
  size: number;
}

/** Lets the person choose an image or a PDF and keeps a copy, since a page may read the original only until it closes. */
export async function pickDocument(): Promise<PickedFile> {
  return keep(await chooseFile({ accept: "image/*,application/pdf" }));
}

export async function keep(file: File): Promise<PickedFile> {
  const path = await copyToCaches(file, file.name);
  return { path, type: file.type || (mimeType(file.name) ?? ""), name: file.name, size: file.size };
}
