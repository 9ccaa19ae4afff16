/*
 * Checks that `openPdf` rejects HTML content instead of returning a document.
 */
import { expect, test } from "vitest";
import { openPdf } from "./pdf";

test("a file that is no PDF is refused", async () => {
  await expect(openPdf(new Blob(["<h1>Expired</h1>"]))).rejects.toThrow();
});
