import { chooseFile } from "./fileInput";
import { isPdf } from "./mimeType";
import { isOf, keepPdf, keepReduced, type Limits, type PickedFile } from "./pickedFile";

/** Lets the person choose an image, which is kept small, or a PDF. Rejects as "canceled" or "unreadable". */
export async function pickDocument(limits: Limits): Promise<PickedFile> {
  const file = await chooseFile({ accept: "image/*,application/pdf" });
  return isOf(file, isPdf) ? keepPdf(file) : keepReduced(file, limits);
}
