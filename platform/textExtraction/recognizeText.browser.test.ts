/*
 * With the OCR library mocked and the clock faked, one slow picture shows that the idle minute
 * counts from the end of the reading, not from its start.
 */
import { afterEach, expect, test, vi } from "vitest";

const worker = { recognize: vi.fn(), terminate: vi.fn() };
vi.mock("tesseract.js", () => ({ createWorker: async () => worker, OEM: {} }));

afterEach(() => void vi.useRealTimers());

test("the recognizer ends a minute after it was last of use, never amid a picture", async () => {
  const { recognizeText } = await import("./recognizeText");
  vi.useFakeTimers();
  // This takes longer than the idle minute, so a timer running since the start would end the
  // worker at 60 seconds.
  const reading = new Promise((resolve) => setTimeout(resolve, 90_000, { data: { text: "TOTAL 9.90" } }));
  worker.recognize.mockReturnValue(reading);

  const text = recognizeText(new Blob());
  await vi.advanceTimersByTimeAsync(90_000);
  expect(await text).toBe("TOTAL 9.90");
  await vi.advanceTimersByTimeAsync(59_000);
  expect(worker.terminate).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1_000);
  expect(worker.terminate).toHaveBeenCalledOnce();
});
