import { expect, test } from "vitest";
import { copyToCaches } from "../files";
import type { ExtractionResult } from "./readReceipt";
import { onExtractions, processImage } from "./textExtraction";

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

/** The same as a shop mails it. */
function pdf(): Blob {
  const text = lines.map((line) => `(${line}) Tj T*`).join(" ");
  const drawing = `BT /F 14 Tf 40 760 Td 30 TL ${text} ET`;
  return new Blob([
    "%PDF-1.4\n1 0 obj<</Type/Catalog/Pages 2 0 R>>endobj\n2 0 obj<</Type/Pages/Kids[3 0 R]/Count 1>>endobj\n",
    "3 0 obj<</Type/Page/Parent 2 0 R/MediaBox[0 0 420 800]/Contents 4 0 R/Resources<</Font<</F 5 0 R>>>>>>endobj\n",
    `4 0 obj<</Length ${drawing.length}>>stream\n${drawing}\nendstream endobj\n`,
    "5 0 obj<</Type/Font/Subtype/Type1/BaseFont/Courier>>endobj\ntrailer<</Root 1 0 R>>",
  ]);
}

async function extractionsOf(content: Blob, name: string) {
  const heard: ExtractionResult[] = [];
  const stop = onExtractions(({ resultObj }) => heard.push(resultObj));
  await processImage(await copyToCaches(content, name));
  stop();
  return heard;
}

test.each([
  ["photo", photo, "50% off.jpg"],
  ["PDF", pdf, "receipt.pdf"],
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
  30_000,
);

test("a file that is no picture ends without findings", async () => {
  expect(await extractionsOf(new Blob(["no picture"]), "x.jpg")).toEqual([
    { ocrExtractionLatency: expect.any(Number) },
  ]);
});
