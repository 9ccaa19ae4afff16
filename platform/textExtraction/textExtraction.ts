import { read } from "../files";
import { editImage } from "../imageEditing";
import { openPdf } from "../pdf";
import { takePicture } from "../pictures";
import { reports } from "../reports";
import { type ExtractionResult, readReceipt } from "./readReceipt";
import { prepareRecognizer, recognizeText } from "./recognizeText";

/** Wide enough to read small print, and small enough for a slow phone to read it within a second or two. */
const readableWidth = 1600;

const image = reports<{ image: string }>();
const extractions = reports<{ path: string; resultObj: ExtractionResult }>();
const canceled = reports<void>();

/** The path of the picture that the scanner has taken. */
export const onScannedImage = image.listen;
/** What a receipt says, with the path of its picture: several can be read at the same time. */
export const onExtractions = extractions.listen;
export const onScannerCanceled = canceled.listen;

/** Loads the recognizer ahead of the first picture. */
export const setupOCR = (): void => void prepareRecognizer().catch(() => undefined);

/** Reads a receipt and reports what it says. One that can't be read is reported too, without any finding. */
export async function processImage(path: string): Promise<void> {
  const start = performance.now();
  const result = await extract(path).catch(() => ({}));
  const ocrExtractionLatency = Math.round(performance.now() - start);
  extractions.tell({ path, resultObj: { ...result, ocrExtractionLatency } });
}

/** Opens the camera and reads what it takes. Without a picture the scanner counts as cancelled. */
export async function presentDocumentScannerView(): Promise<void> {
  const picture = await takePicture({ fit: readableWidth, quality: 0.8 }).catch(() => undefined);
  if (!picture) return canceled.tell();
  image.tell({ image: picture.path });
  await processImage(picture.path);
}

async function extract(path: string): Promise<ExtractionResult> {
  const document = await read(path);
  return document.type === "application/pdf" ? extractFromPdf(document) : extractFromPicture(document);
}

const extractFromPicture = async (picture: Blob) =>
  readReceipt(await recognizeText(await editImage(picture, { fit: readableWidth })));

async function extractFromPdf(document: Blob): Promise<ExtractionResult> {
  const pdf = await openPdf(document);
  try {
    const written = readReceipt(await pdf.textOf(1));
    if (written.amount) return written;
    const canvas = globalThis.document.createElement("canvas");
    await pdf.draw(1, canvas, readableWidth);
    const page = await new Promise<Blob>((resolve, reject) =>
      canvas.toBlob((page) => (page ? resolve(page) : reject(new Error("The page can't be drawn")))),
    );
    return await extractFromPicture(page);
  } finally {
    await pdf.close();
  }
}
