import { expect, test, vi } from "vitest";
import { copyToCaches } from "~/platform/files";
import { OCRExtractionHelper } from "./OCRExtractionHelper";

test("the screen that came last hears of an extraction once", async () => {
  const [earlier, latest] = [vi.fn(), vi.fn()];
  OCRExtractionHelper.onStartup();
  OCRExtractionHelper.setCallbacks(vi.fn(), earlier, vi.fn());
  OCRExtractionHelper.onStartup();
  OCRExtractionHelper.setCallbacks(vi.fn(), latest, vi.fn());

  OCRExtractionHelper.runOCROnImage(OCRExtractionHelper.dummyFile.uri);
  OCRExtractionHelper.runOCROnImage(await copyToCaches(new Blob(["no picture"]), "50% off.jpg"));
  await expect.poll(() => latest.mock.calls).toEqual([[{ ocrExtractionLatency: expect.any(Number) }]]);
  expect(earlier).not.toHaveBeenCalled();
});
