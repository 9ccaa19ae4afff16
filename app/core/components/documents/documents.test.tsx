/*
 * Drives the document list and the viewer in a real browser, mostly through the buttons a user
 * would press. Tests of the list render Receipts, a small owner that keeps its items in state and
 * notes deletions in a shared array. Tests of the viewer alone open its route with chosen
 * settings. One test runs the whole path of a receipt, from picking a file to deleting it, as a
 * signed-in user.
 */
import { type ComponentProps, useState } from "react";
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { copyToCaches } from "~/platform/files";
import { chooseInBrowser } from "~/testing/chooseInBrowser";
import { pdfOf } from "~/testing/pdf";
import { sendUploadsThroughFetch } from "~/testing/uploads";
import { setFeatureFlagsService, setProductAnalytics } from "../../../configuration/registries";
import { openScreen } from "../../navigation/openScreen";
import { currentRoute, openCoreApp } from "../../testing/openCoreApp";
import type { DocumentViewerProps } from "../document-viewer/DocumentViewer";
import { ReceiptsOfPurchase } from "./__stories__/ReceiptsOfPurchase";
import type { DocumentItem } from "./DocumentItem";
import { DocumentList } from "./DocumentList";

beforeEach(() => {
  // Emptied in place, because the tests and Receipts share this one array.
  deleted.length = 0;
  setFeatureFlagsService({ fetchFlags: async (defaults) => ({ ...defaults, "mobile-picture-cropping": true }) });
});

afterEach(() => {
  setFeatureFlagsService({});
  // Some tests stub fetch; without this their answers would reach the tests that follow.
  vi.unstubAllGlobals();
});

const press = (name: string) => page.getByRole("button", { name }).click();
const title = (name: string) => page.getByRole("heading", { name });

async function choose(action: string) {
  await press("more actions");
  await press(action);
}

async function pictures(...names: string[]): Promise<DocumentItem[]> {
  const canvas = new OffscreenCanvas(60, 80);
  canvas.getContext("2d")!.fillRect(0, 0, 60, 80);
  const picture = await canvas.convertToBlob();
  // The id equals the filename, so a test can compare the titles it sees with the ids that were
  // deleted.
  const items = names.map(async (filename) => ({ id: filename, filename, url: await copyToCaches(picture, filename) }));
  return Promise.all(items);
}

type Owner = Partial<ComponentProps<typeof DocumentList>>;

/** Tells which documents the viewer has deleted. */
const deleted: string[] = [];

function Receipts({ items, ...owner }: Owner) {
  const [current, setCurrent] = useState(items ?? []);
  const onDelete: Owner["onDelete"] = ({ id }, resolve) => {
    deleted.push(id);
    // Filters the latest state by id, so several deletions in a row from the same open viewer add
    // up.
    setCurrent((all) => all.filter((item) => item.id !== id));
    resolve();
  };
  // The owner's props come last, so a test can replace onDelete, for instance by one that refuses.
  return <DocumentList items={current} onDelete={onDelete} {...owner} />;
}

test("the document that is seen is the one that is deleted, however many went before it", async () => {
  await openCoreApp(<Receipts items={await pictures("a", "b", "c")} />);
  await press("a");
  // Once a is gone, c is expected on screen before b. A deletion that went by the list's order
  // would take b and fail here.
  for (const name of ["a", "c", "b"]) {
    await expect.element(title(name)).toBeVisible();
    await choose("Delete file");
  }
  await expect.element(page.getByTestId("photo of receipt")).not.toBeInTheDocument();
  expect(deleted).toEqual(["a", "c", "b"]);
  // With its last document deleted, the viewer is expected to close by itself.
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
});

test("a document that couldn't be deleted stays", async () => {
  // The rejection travels through the list's promise to deleteDocument, which then leaves the
  // document where it is.
  const refuse: Owner["onDelete"] = (_, __, reject) => reject(new Error("offline"));
  await openCoreApp(<Receipts items={await pictures("a")} onDelete={refuse} />);
  await press("a");
  await choose("Delete file");
  await expect.element(page.getByRole("button", { name: "more actions" })).toBeVisible();
  await expect.element(title("a")).toBeVisible();
});

test.each([
  [true, ["a"]],
  [false, []],
])("the original of a cropped copy goes only if the copy is attached: %s", async (isAttached, expected) => {
  const uploadCroppedReceipt = vi.fn(async () => isAttached);
  await openCoreApp(<Receipts items={await pictures("a", "b")} uploadCroppedReceipt={uploadCroppedReceipt} />);
  await press("a");
  await choose("Crop & Rotate");
  await press("Done");
  // Where nothing may be deleted, the last check would pass at once. Waiting for the upload and
  // for the closed viewer first gives it something to prove.
  await vi.waitFor(() => expect(uploadCroppedReceipt).toHaveBeenCalledOnce());
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
  await vi.waitFor(() => expect(deleted).toEqual(expected));
});

test("while something is uploaded, its progress is seen and no document opens", async () => {
  // 42.9 tells truncating from rounding: the label must read 42%, not 43%.
  await openCoreApp(<Receipts items={await pictures("a")} uploadProgress={42.9} />);
  await expect.element(page.getByRole("progressbar", { name: "Uploading" })).toHaveTextContent("42%");
  // The thumbnail is disabled during an upload, and a plain click would wait for it to become
  // enabled; force clicks regardless.
  await page.getByTestId("photo of receipt").click({ force: true });
  expect(currentRoute()).toBe("screen");
});

test("a receipt is picked, read, uploaded, opened and deleted", async () => {
  await openSignedInPhone("admin@corvena.test");
  setProductAnalytics({ track() {} });
  // The shared afterEach resets flags and globals but not analytics, so this test clears its own.
  onTestFinished(() => setProductAnalytics({}));
  sendUploadsThroughFetch();
  chooseInBrowser(new File([pdfOf(["BLUE DOOR CAFE", "03/14/2026", "TOTAL $18.40"])], "Lunch.pdf"));
  await openCoreApp(<ReceiptsOfPurchase transactionId={btoa("Transaction:1")} canAdd />);
  await press("Add receipt");
  await press("Choose from Files...");
  // The new thumbnail is labelled with its filename, so this press waits for the upload and the
  // refetch, then opens the viewer.
  await press("Lunch.pdf");
  await choose("Delete file");
  // The s flag lets .* cross the line breaks between the three values. They are kept in a state of
  // their own, so they outlast the deleted receipt; the date is expected as 2026-03-14 although
  // the PDF has 03/14/2026.
  await expect.element(page.getByText(/BLUE DOOR CAFE.*2026-03-14.*18\.40/s)).toBeVisible();
  await expect.element(page.getByTestId("photo of receipt")).not.toBeInTheDocument();
});

/**
 * Opens the viewer by its route, without a DocumentList, so that its settings can be given
 * directly.
 */
async function showViewer(params: DocumentViewerProps) {
  await openCoreApp();
  openScreen("DocumentViewer", params);
  await expect.element(page.getByRole("button", { name: "close button" })).toBeVisible();
}

/**
 * For the tests that pass these two, only their presence counts: it makes the viewer offer
 * deleting and cropping, and neither is pressed.
 */
const remove = async () => {};
const upload = async () => true;

// Each row gives the settings and the exact actions they leave. In the locked case deleteDisabled
// takes cropping away too, since cropping needs canDelete. In the last case there is no
// onDeletePress, so "Delete file" comes from showDeleteBankDoc.
test.each<[string, DocumentViewerProps, string[]]>([
  [
    "a receipt",
    { onDeletePress: remove, onCropPress: upload },
    ["Crop & Rotate", "Download file", "Delete file", "Share file"],
  ],
  [
    "a receipt of a locked transaction",
    { onDeletePress: remove, onCropPress: upload, deleteDisabled: true },
    ["Download file", "Share file"],
  ],
  [
    "a receipt of many transactions",
    { onDeletePress: remove, onCropPress: upload, isMultiEdit: true, shareDisabled: true },
    ["Download file", "Delete file"],
  ],
  ["a statement", { shareDisabled: true }, ["Download file"]],
  [
    "a bank document",
    { deleteDisabled: true, shareDisabled: true, downloadDisabled: true, showDeleteBankDoc: true },
    ["Delete file"],
  ],
])("%s can be used as its owner allows", async (_, settings, expected) => {
  await showViewer({ items: await pictures("a"), ...settings });
  await press("more actions");
  const sheet = page.getByTestId("BottomSheet Container");
  // Waits for the sheet, because elements() below reads the buttons once and doesn't retry.
  await expect.element(sheet.getByRole("button", { name: "Cancel" })).toBeVisible();
  const offered = sheet.getByRole("button").elements();
  expect(offered.map((button) => button.textContent)).toEqual([...expected, "Cancel"]);
});

test("a PDF can't be cropped, also when only its download tells that it is one", async () => {
  const headers = { "content-type": "application/pdf" };
  vi.stubGlobal("fetch", async () => new Response(pdfOf(["Invoice"]), { headers }));
  // The item has no filetype, so only the response's header can tell that it is a PDF. A random
  // address keeps an earlier cached copy from answering instead.
  const items = [{ id: "a", filename: "a", url: `https://storage.test/${crypto.randomUUID()}` }];
  await showViewer({ items, onDeletePress: remove, onCropPress: upload });
  // A canvas shows that the PDF has been loaded and drawn. Before that the viewer has no copy
  // whose type could rule out cropping.
  await expect.poll(() => document.querySelector("canvas")).not.toBeNull();
  await press("more actions");
  // Seeing this button first proves that the sheet is open, so the missing one below is truly not
  // offered.
  await expect.element(page.getByRole("button", { name: "Share file" })).toBeVisible();
  await expect.element(page.getByRole("button", { name: "Crop & Rotate" })).not.toBeInTheDocument();
});

test("while a document is enlarged, no other one is turned to", async () => {
  await showViewer({ items: await pictures("a", "b") });
  const next = page.getByRole("button", { name: "Next document" });
  const pictureOf = () => document.querySelector("img")!;
  await expect.poll(pictureOf).not.toBeNull();
  // A double click enlarges the picture and a second one takes it back. Document reports a scale
  // above 1 as swiping disabled, and the button for the next document follows.
  const doubleTap = () => pictureOf().dispatchEvent(new MouseEvent("dblclick", { bubbles: true }));
  doubleTap();
  await expect.element(next).toBeDisabled();
  doubleTap();
  await next.click();
  await expect.element(title("b")).toBeVisible();
});

test("an expired address says so, and its neighbours can still be seen", async () => {
  vi.stubGlobal("fetch", async () => new Response("<h1>Expired</h1>", { status: 403 }));
  const expired = { id: "old", filename: "old", url: `https://storage.test/${crypto.randomUUID()}` };
  // Index 7 lies beyond the two items, and the viewer is expected to start at a instead of
  // failing.
  await showViewer({ items: [...(await pictures("a")), expired], selectedIndex: 7 });
  await expect.element(title("a")).toBeVisible();
  await press("Next document");
  await expect.element(title("old")).toBeVisible();
  await expect.element(page.getByRole("alert")).toHaveTextContent("This document can't be shown.");
  // Going back shows that the failure belongs to the one document and leaves the viewer usable.
  await press("Previous document");
  await expect.element(title("a")).toBeVisible();
});
