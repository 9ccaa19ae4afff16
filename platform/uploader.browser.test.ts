import { expect, test } from "vitest";
import { copyToCaches } from "./files";
import { onUploadFailure, onUploadProgress, onUploadSuccess, startUpload } from "./uploader";

/** Sends a file to the test's own server, which takes a PUT to files that it has, and tells all that was reported. */
async function upload(path: string, url: string) {
  const heard: unknown[] = [];
  const stop: (() => void)[] = [];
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
  expect(stored.slice(-2)).toEqual([100, "success"]);
  expect(refused.at(-1)).toBe("The upload was answered with 404");
  expect(lost).toEqual(["The upload lost its connection"]);
  expect(missing).toHaveLength(1);
});
