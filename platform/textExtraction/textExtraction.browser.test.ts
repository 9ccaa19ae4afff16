/*
 * Runs the whole extraction in a browser on one receipt in three shapes: a photo, a PDF that holds
 * only that photo, and a PDF with written text. Each is stored as a file, read by its path and
 * heard of through the extraction listener. The first two need the recognizer, while the third is
 * read from its own text, yet all must give the same findings.
 */
import { expect, test } from "vitest";
import { pdfOf } from "~/testing/pdf";
import { copyToCaches } from "../files";
import type { ExtractionResult } from "./readReceipt";
import { onExtractions, processImage } from "./textExtraction";

/**
 * The 15 can't be a month, so the date has one reading. The subtotal of 21.50 is passed over,
 * which leaves 23.27.
 */
const lines = [
  "BLUE HARBOR CAFE",
  "12 Main Street, Springfield",
  "03/15/2024  01:30 PM",
  "2 x Flat white         9.00",
  "1 x Club sandwich     12.50",
  "Subtotal              21.50",
  "Tax                    1.77",
  "TOTAL                $23.27",
  "VISA **** 4242",
];

/** A photo of a receipt that lies a little askew on a grey table. */
function photo(): Promise<Blob> {
  const canvas = new OffscreenCanvas(700, 900);
  const context = canvas.getContext("2d")!;
  context.fillStyle = "#f4f1ea";
  context.fillRect(0, 0, 700, 900);
  context.rotate(0.01);
  context.fillStyle = "#333";
  context.font = "28px monospace";
  lines.forEach((line, index) => void context.fillText(line, 40, 80 + index * 60));
  return canvas.convertToBlob({ type: "image/jpeg", quality: 0.8 });
}

/** What scanners make of it: a PDF that holds nothing but the picture. */
async function scan(): Promise<Blob> {
  const picture = await photo();
  // A PDF draws an image as a square of one unit, so this matrix stretches it over the whole page
  // of 420 by 540.
  const drawing = "420 0 0 540 0 0 cm /I Do";
  const image = `<</Subtype/Image/Width 700/Height 900/ColorSpace/DeviceRGB/BitsPerComponent 8/Filter/DCTDecode/Length ${picture.size}>>`;
  return new Blob(
    [
      "%PDF-1.4\n1 0 obj\n<</Type/Catalog/Pages 2 0 R>>\nendobj\n2 0 obj\n<</Type/Pages/Kids[3 0 R]/Count 1>>\nendobj\n",
      "3 0 obj\n<</Type/Page/Parent 2 0 R/MediaBox[0 0 420 540]/Contents 4 0 R/Resources<</XObject<</I 5 0 R>>>>>>\nendobj\n",
      `4 0 obj\n<</Length ${drawing.length}>>stream\n${drawing}\nendstream\nendobj\n5 0 obj\n${image}stream\n`,
      picture,
      "\nendstream\nendobj\ntrailer<</Size 6/Root 1 0 R>>\n%%EOF",
    ],
    { type: "application/pdf" },
  );
}

async function extractionsOf(content: Blob, name: string) {
  const heard: ExtractionResult[] = [];
  // Listening comes first, because the findings arrive only as a report: the promise of the
  // reading resolves to nothing.
  const stop = onExtractions(({ resultObj }) => heard.push(resultObj));
  await processImage(await copyToCaches(content, name));
  stop();
  return heard;
}

test.each([
  ["photo", photo, "50% off.jpg"],
  ["scan", scan, "scan.pdf"],
  ["PDF", () => pdfOf(lines), "receipt.pdf"],
])(
  "a receipt's %s is read for day, total and merchant",
  async (_, make, name) => {
    expect(await extractionsOf(await make(), name)).toEqual([
      {
        date: { value: "2024-03-15T12:00:00-0000" },
        amount: { value: "23.27" },
        vendorName: { value: "BLUE HARBOR CAFE" },
        ocrExtractionLatency: expect.any(Number),
      },
    ]);
  },
  60_000,
);

// The failed reading is caught and becomes an empty result, to which only the latency is added.
test("a file that is no picture ends without findings", async () => {
  expect(await extractionsOf(new Blob(["no picture"]), "x.jpg")).toEqual([
    { ocrExtractionLatency: expect.any(Number) },
  ]);
});
