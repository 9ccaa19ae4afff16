import workerAddress from "pdfjs-dist/legacy/build/pdf.worker.min.mjs?url";
import type { TextContent } from "pdfjs-dist/types/src/display/api";
import jbig2 from "pdfjs-dist/wasm/jbig2.wasm?url";
import openjpeg from "pdfjs-dist/wasm/openjpeg.wasm?url";
import colors from "pdfjs-dist/wasm/qcms_bg.wasm?url";

/** What scanned documents need to be decoded; the reader asks for it by these names. */
const decoders: Record<string, string> = { "jbig2.wasm": jbig2, "openjpeg.wasm": openjpeg, "qcms_bg.wasm": colors };

class Decoders {
  async fetch({ filename }: { filename: string }): Promise<Uint8Array> {
    const address = decoders[filename];
    if (!address) throw new Error(`There is no ${filename}`);
    return new Uint8Array(await (await fetch(address)).arrayBuffer());
  }
}

export interface PdfDocument {
  pageCount: number;
  /** Draws a page, counted from 1, so wide in pixels. The canvas takes the page's proportions. Rejects when it is left. */
  draw(page: number, canvas: HTMLCanvasElement, width: number, left?: AbortSignal): Promise<void>;
  /** What stands on a page, line by line. A scan has none. */
  textOf(page: number): Promise<string>;
  /** Frees what the document holds; nothing can be drawn afterwards. */
  close(): Promise<void>;
}

/** Puts together what stands at one height: an amount often comes long after the words that it belongs to. */
function linesOf(pieces: readonly { str: string; transform: number[]; height: number }[]): string {
  const lines: { y: number; pieces: { x: number; str: string }[] }[] = [];
  for (const { str, transform, height } of pieces) {
    const [x = 0, y = 0] = transform.slice(4);
    const line = lines.find((other) => Math.abs(other.y - y) < height / 2);
    if (line) line.pieces.push({ x, str });
    else lines.push({ y, pieces: [{ x, str }] });
  }
  return lines
    .toSorted((one, other) => other.y - one.y)
    .map(({ pieces }) => pieces.toSorted((one, other) => one.x - other.x).map(({ str }) => str))
    .map((texts) => texts.join(" "))
    .join("\n");
}

/** Rejects a file that is no PDF, is damaged or asks for a password. */
export async function openPdf(content: Blob): Promise<PdfDocument> {
  const { getDocument, GlobalWorkerOptions } = await import("pdfjs-dist/legacy/build/pdf.mjs"); // older iPhones lack what the other build needs
  GlobalWorkerOptions.workerSrc = workerAddress;
  const data = new Uint8Array(await content.arrayBuffer());
  const loading = getDocument({ data, BinaryDataFactory: Decoders, useWorkerFetch: false, isEvalSupported: false });
  const document = await loading.promise.catch((error) => loading.destroy().then(() => Promise.reject(error)));
  return {
    pageCount: document.numPages,
    async draw(number, canvas, width, left) {
      const page = await document.getPage(number);
      left?.throwIfAborted();
      const viewport = page.getViewport({ scale: width / page.getViewport({ scale: 1 }).width });
      canvas.width = Math.round(viewport.width);
      canvas.height = Math.round(viewport.height);
      const drawing = page.render({ canvas, viewport });
      left?.addEventListener("abort", () => drawing.cancel(), { once: true });
      await drawing.promise;
    },
    async textOf(number) {
      const page = await document.getPage(number);
      const pieces = [];
      // Safari can't loop over a stream, as `getTextContent` does.
      const reader = (page.streamTextContent() as ReadableStream<TextContent>).getReader();
      for (let part = await reader.read(); !part.done; part = await reader.read()) pieces.push(...part.value.items);
      return linesOf(pieces.filter((piece) => "str" in piece));
    },
    close: () => loading.destroy(),
  };
}

/** In milliseconds: nobody waits longer for a look at their own file. */
const patience = 3_000;

/** Whether it is a PDF. One that asks for a password is, and so is what can't be looked at now. */
export async function canBeOpened(content: Blob): Promise<boolean> {
  if (!(await content.slice(0, 1024).text()).includes("%PDF-")) return false;
  const look = openPdf(content).then(
    (document) => document.close().then(() => true),
    (error: Error) => error.name !== "InvalidPDFException",
  );
  return Promise.race([look, new Promise<boolean>((resolve) => setTimeout(resolve, patience, true))]);
}
