/*
 * Signs somebody in with files shared or a quick action pending, and checks which documents reach
 * the share screen, here a mock. `ShareUtils` and `unfiledReceipts` are single objects that
 * outlive a test, as do the stored copies of receipts, so the cleanup after each test is what
 * keeps the tests apart.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { accept } from "~/platform/serviceWorker/sharedInbox";
import { pdfOf } from "~/testing/pdf";
import { shareIn } from "~/testing/shareIn";
import { setStrings } from "../../configuration/registries";
import { catchOpenedScreens } from "../testing/catchOpenedScreens";
import { ShareUtils, ShortcutType } from "./ShareUtils";
import { saveSkipShareSheetFlag } from "./skipShareSheet";
import { unfiledReceipts } from "./unfiledReceipts";

const openShareScreen = vi.fn();

beforeEach(() => {
  setStrings({ SKIP_SHARESHEET_KEY: "skipSharesheet" });
  openShareScreen.mockReset();
});

afterEach(() => {
  // Has to come before `onLogout()`, which empties the list: nothing would be found to settle
  // then, and the stored copies would turn up at the next test's sign-in.
  unfiledReceipts.settle(unfiledReceipts.list.get().map(({ file }) => file));
  ShareUtils.onLogout();
  vi.restoreAllMocks();
  setStrings({});
});

/**
 * Twice the 150 ms that the share screen is held back, so one that was going to open has had time
 * to.
 */
const moment = () => new Promise((resolve) => setTimeout(resolve, 300));

test("the quick action that started the app is answered at the first sign-in alone", async () => {
  // The parameter decodes to "Add Receipt", the value of `ShortcutType.ADD_RECEIPT`.
  const start = { name: `${location.origin}/?quick-action=Add%20Receipt` } as PerformanceEntry;
  vi.spyOn(performance, "getEntriesByType").mockReturnValue([start]);
  ShareUtils.onLogin(openShareScreen, false, "ada");
  ShareUtils.onLogin(openShareScreen, false, "ada");
  await page.getByRole("button", { name: "Take photo" }).click();
  await expect.poll(() => openShareScreen.mock.calls).toHaveLength(1);
  // Had the second sign-in answered the action too, its camera dialog would still be open.
  expect(document.querySelector("dialog")).toBeNull();
});

test("shared files wait for the next sign-in, also when one was to leave them alone", async () => {
  const invoice = pdfOf(["Total $18.40"]);
  await shareIn([new File([invoice], "invoice.pdf", { type: "application/pdf" })]);
  expect(await accept("made up")).toBe(false); // by a link that names an arrival which never was
  await saveSkipShareSheetFlag("true");
  // Finds the flag, sets it back to "false" and returns before it asks for the shared files, which
  // is why they are still there for the next sign-in.
  ShareUtils.onLogin(openShareScreen, false, "ada");
  await moment();
  expect(openShareScreen).not.toHaveBeenCalled();

  ShareUtils.onLogin(openShareScreen, false, "ada");
  await expect.poll(() => openShareScreen.mock.calls).toHaveLength(1);
  expect(openShareScreen).toHaveBeenCalledWith({
    documents: [expect.objectContaining({ name: "invoice.pdf", type: "application/pdf", size: invoice.size })],
  });

  ShareUtils.onLogin(openShareScreen, false, "ada"); // nobody has filed them yet
  await expect.poll(() => openShareScreen.mock.calls).toHaveLength(2);
  const [{ documents }] = openShareScreen.mock.lastCall!;
  // The removal of the stored copy is queued at once, and the sign-in below reads the stored notes
  // in the same queue, so it can't find the file again.
  unfiledReceipts.settle(documents);
  ShareUtils.onLogin(openShareScreen, false, "ada");
  await moment();
  expect(openShareScreen).toHaveBeenCalledTimes(2);
});

test("who shares what can't be read is told, and can file the rest", async () => {
  const opened = catchOpenedScreens();
  const invoice = new File([pdfOf(["Total $18.40"])], "invoice.pdf", { type: "application/pdf" });
  // The first file is a PDF by name and type only; its content isn't one.
  await shareIn([new File(["<p>"], "page.pdf", { type: "application/pdf" }), invoice]);
  ShareUtils.onLogin(openShareScreen, false, "ada");
  await expect.poll(() => opened).toHaveLength(1);
  expect(opened).toEqual([["CorvenaAlertDialog", expect.objectContaining({ title: "This file can't be read" })]]);
  // Needs no waiting of its own: the share screen is opened just before the alert, in the same
  // timeout.
  expect(openShareScreen).toHaveBeenCalledWith({ documents: [expect.objectContaining({ name: "invoice.pdf" })] });
});

test("the quick action takes one picture, however often the user has signed in", async () => {
  ShareUtils.onLogin(openShareScreen, false, "ada");
  ShareUtils.onLogin(openShareScreen, false, "ada");
  ShareUtils.triggerShortcut("Something else");
  // Each sign-in replaces the function that opens the share screen instead of adding one, so two
  // sign-ins still give one call. Without `useOcr` the camera opens directly.
  ShareUtils.triggerShortcut(ShortcutType.ADD_RECEIPT);
  await page.getByRole("button", { name: "Take photo" }).click();
  await expect.poll(() => openShareScreen.mock.calls).toHaveLength(1);
  expect(document.querySelector("dialog")).toBeNull();
});
