/*
 * Sends files through the uploader and gathers what its listeners hear, told apart by the upload's
 * id. One test runs four uploads at the same time, of which one succeeds and three fail in
 * different ways. The other fakes the clock and a server that never answers, to see the upload
 * give up once its patience has run out.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { sendUploadsThroughFetch } from "~/testing/uploads";
import { copyToCaches } from "./files";
import { patienceMs } from "./request";
import { onUploadFailure, onUploadProgress, onUploadSuccess, startUpload } from "./uploader";

/** Sends a file to the test's own server, which takes a PUT to files that it has, and tells all that was reported. */
async function upload(path: string, url: string) {
  const heard: unknown[] = [];
  const stop: (() => void)[] = [];
  // Sending begins in a later task, so the listeners added below, still in this one, miss nothing.
  const id = startUpload({ path, url, method: "PUT", headers: { "Content-Type": "text/plain" } });
  const ended = new Promise<void>((resolve) => {
    stop.push(
      onUploadProgress((report) => report.id === id && heard.push(report.progress)),
      onUploadSuccess((report) => report.id === id && resolve(void heard.push("success"))),
      onUploadFailure((report) => report.id === id && resolve(void heard.push(report.error))),
    );
  });
  await ended;
  await new Promise((resolve) => setTimeout(resolve, 50)); // a second end would come now
  for (const end of stop) end();
  return heard;
}

test("each upload hears of its own progress and ends once", async () => {
  const file = await copyToCaches(new Blob(["x".repeat(2_000_000)]), "large.txt");
  const [stored, refused, lost, missing] = await Promise.all([
    upload(file, "/manifest.webmanifest"),
    upload(file, "/no-such-place"),
    upload(file, "http://localhost:1/"),
    upload("/caches/gone.txt", "/manifest.webmanifest"),
  ]);
  // How many progress reports come before the last one is up to the browser, so only the end is
  // compared.
  expect(stored.slice(-2)).toEqual([100, "success"]);
  expect(refused.at(-1)).toBe("The upload was answered with 404");
  expect(lost).toEqual(["The upload lost its connection"]);
  // The file is read before anything is sent, so its failure is the only report, without any
  // progress.
  expect(missing).toHaveLength(1);
});

test("an upload to a storage that never answers fails", async () => {
  const file = await copyToCaches(new Blob(["x"]), "small.txt");
  const asked = vi.fn(() => new Promise(() => {}));
  vi.stubGlobal("fetch", asked);
  sendUploadsThroughFetch();
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  onTestFinished(() => void vi.useRealTimers());
  const failed = new Promise<string>((resolve) => onTestFinished(onUploadFailure(({ error }) => resolve(error))));
  startUpload({ path: file, url: "/", method: "PUT", headers: {} });
  await vi.advanceTimersByTimeAsync(0);
  // Patience counts only from the sending, which waits for the file to be read. Moving the clock
  // before that would find no timer to run out.
  await vi.waitFor(() => expect(asked).toHaveBeenCalled());
  await vi.advanceTimersByTimeAsync(patienceMs);
  expect(await failed).toBe("The storage has stopped answering");
});
