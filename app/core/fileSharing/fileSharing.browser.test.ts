/*
 * Runs downloads and shares with a stubbed `fetch`, and checks which files are saved and what the
 * user is told. A click on a link is replaced by a recorder that puts the link's `download` name
 * and its content into `saved`. The recorder works asynchronously, so tests that expect a file
 * poll for it. The document cache is emptied before each test, because several of them use the
 * same address.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { APM } from "../APM";
import { documentCache, localDocument } from "../documentCache/documentCache";
import { downloadFile, shareFile } from "./fileSharing";

const address = "https://files.test/receipts/7?signature=secret";
const feedback = { showToast: vi.fn(), showCriticalAlert: vi.fn() };

/** What the browser was told to save, in the place of its downloads folder. */
const saved: { name: string; text: string }[] = [];

beforeEach(async () => {
  await documentCache.clearAll();
  // A `function` and not an arrow, because `this` is the link that was clicked. The content is
  // read with `realFetch`, as the stub would answer "bytes" for whatever address it got.
  vi.spyOn(HTMLAnchorElement.prototype, "click").mockImplementation(async function (this: HTMLAnchorElement) {
    const name = this.download;
    saved.push({ name, text: await (await realFetch(this.href)).text() });
  });
});

/**
 * Kept while the module loads, before a test can stub `fetch`. The hook above may name it already,
 * since its callback runs later.
 */
const realFetch = fetch;

afterEach(() => {
  vi.restoreAllMocks();
  // `restoreAllMocks` doesn't undo stubbed globals, so `fetch` and `navigator` are put back here.
  vi.unstubAllGlobals();
  feedback.showToast.mockReset();
  feedback.showCriticalAlert.mockReset();
  saved.length = 0;
});

const answerWith = (status: number, disposition?: string) =>
  vi.stubGlobal("fetch", async () => {
    const headers = { "content-type": "image/png", ...(disposition && { "content-disposition": disposition }) };
    // Made anew for each call, because the body of a response can be read only once.
    return new Response("bytes", { status, headers });
  });

test("a download keeps its name and leaves its folders behind", async () => {
  // Decoded, the name is "../../system/My receipt.png", of which just the last part may remain.
  answerWith(200, 'attachment; filename="..%2F..%2Fsystem%2FMy%20receipt.png"');
  await downloadFile({ url: address, filename: "receipt" }, feedback, APM);
  await expect.poll(() => saved).toEqual([{ name: "My receipt.png", text: "bytes" }]);
  expect(feedback.showToast).toHaveBeenCalledWith({ text: "File downloaded!" });
});

test("a PDF given inline needs no server", async () => {
  await downloadFile({ url: `data:application/pdf;base64,${btoa("%PDF")}`, filename: "June" }, feedback, APM);
  await expect.poll(() => saved).toEqual([{ name: "June.pdf", text: "%PDF" }]);
});

test("a document that is on the phone needs no address that is still valid, and keeps its name", async () => {
  answerWith(200, 'attachment; filename="Lunch.png"');
  // Fills the cache while the address still works. The 403 that follows shows that neither call
  // below depends on the server, and "Lunch.png" wins over the given "receipt".
  await localDocument(address);
  answerWith(403);
  await downloadFile({ url: address, filename: "receipt" }, feedback, APM);
  await shareFile(address, feedback, APM);
  await expect.poll(() => saved).toEqual(Array(2).fill({ name: "Lunch.png", text: "bytes" }));
  expect(feedback.showCriticalAlert).not.toHaveBeenCalled();
});

test("an expired address saves nothing and says so", async () => {
  answerWith(403);
  await downloadFile({ url: address, filename: "receipt" }, feedback, APM);
  await shareFile(address, feedback, APM);
  expect(saved).toEqual([]);
  expect(feedback.showToast).not.toHaveBeenCalled();
  expect(feedback.showCriticalAlert.mock.calls).toEqual(
    Array(2).fill([{ title: "Error", message: "Something went wrong. Please try again later." }]),
  );
});

// The last column counts the downloads. Closing the share sheet is the user's own decision and
// brings no toast, alert or file, whereas a refusal by the browser falls back to saving the file.
test.each([
  ["the share sheet took it", undefined, "File shared!", 0],
  ["the user closed the share sheet", "AbortError", undefined, 0],
  ["the browser refused the share sheet", "NotAllowedError", "File downloaded!", 1],
])("%s", async (_, failure, toast, downloads) => {
  answerWith(200, 'attachment; filename="7.png"');
  const share = vi.fn(async () => {
    if (failure) throw new DOMException("", failure);
  });
  // The new object inherits from the real `navigator`, so `share` and `canShare` are laid over it
  // without changing the browser's own.
  vi.stubGlobal("navigator", Object.assign(Object.create(navigator), { share, canShare: () => true }));
  await shareFile(address, feedback, APM);
  expect(share).toHaveBeenCalledWith({ files: [expect.objectContaining({ name: "7.png", type: "image/png" })] });
  expect(feedback.showToast.mock.calls).toEqual(toast ? [[{ text: toast }]] : []);
  await expect.poll(() => saved).toHaveLength(downloads);
  expect(feedback.showCriticalAlert).not.toHaveBeenCalled();
});
