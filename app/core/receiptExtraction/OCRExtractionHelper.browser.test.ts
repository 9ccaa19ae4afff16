/*
 * Checks which screen's callbacks hear of a finished extraction. The helper is one shared object,
 * so its callbacks stay installed from one test to the next until setCallbacks replaces them.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { copyToCaches } from "~/platform/files";
import { onExtractions } from "~/platform/textExtraction/textExtraction";
import { OCRExtractionHelper } from "./OCRExtractionHelper";

test("the screen that came last hears of an extraction once", async () => {
  const [earlier, latest] = [vi.fn(), vi.fn()];
  OCRExtractionHelper.onStartup();
  OCRExtractionHelper.setCallbacks(vi.fn(), earlier, vi.fn());
  // Has to end the first subscriptions, or latest would be called twice.
  OCRExtractionHelper.onStartup();
  OCRExtractionHelper.setCallbacks(vi.fn(), latest, vi.fn());

  OCRExtractionHelper.runOCROnImage(OCRExtractionHelper.dummyFile.uri);
  // The result's path must equal the awaited one exactly, so the name has a space and a percent
  // sign, which encoding would alter.
  OCRExtractionHelper.runOCROnImage(await copyToCaches(new Blob(["no picture"]), "50% off.jpg"));
  await expect.poll(() => latest.mock.calls).toEqual([[{ ocrExtractionLatency: expect.any(Number) }]]);
  expect(earlier).not.toHaveBeenCalled();
});

test("what was still being read for one screen isn't told to the next", async () => {
  const [unreadable, another] = await Promise.all(
    ["left.jpg", "next.jpg"].map((name) => copyToCaches(new Blob(["no picture"]), name)),
  );
  const finished = vi.fn();
  onTestFinished(onExtractions(finished));
  OCRExtractionHelper.setCallbacks(vi.fn(), vi.fn(), vi.fn());
  OCRExtractionHelper.runOCROnImage(unreadable!);
  const next = vi.fn();
  OCRExtractionHelper.setCallbacks(vi.fn(), next, vi.fn());
  // Without this wait, next might be uncalled merely because the reading is still going on.
  await expect.poll(() => finished).toHaveBeenCalledOnce();
  expect(next).not.toHaveBeenCalled();

  OCRExtractionHelper.runOCROnImage(another!);
  await expect.poll(() => next).toHaveBeenCalledOnce();
});
