import { chooseFile } from "./fileInput";
import { keep, keepReduced, type Limits, type PickedFile } from "./pickedFile";

/** Lets the person choose an image, which is kept small, or a PDF. Rejects as "canceled". */
export async function pickDocument(limits: Limits): Promise<PickedFile> {
  const file = await chooseFile({ accept: "image/*,application/pdf" });
  return file.type === "application/pdf" ? keep(file) : keepReduced(file, limits);
}
