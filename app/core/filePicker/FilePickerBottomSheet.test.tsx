/*
 * Drives the sheet inside a running app, from `FilePicker.getFile` through a press on a button to
 * the picked file, the alerts about the camera or the call of `onCancel`. The app is opened anew
 * before each test, and the platform variant and the spies are put back afterwards, so that a test
 * posing as iOS doesn't colour the next. Promises marked `void` stay pending, since no file is
 * chosen in those tests.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { chooseInBrowser } from "~/testing/chooseInBrowser";
import { pdfOf } from "~/testing/pdf";
import { currentRoute, openCoreApp } from "../testing/openCoreApp";
import { FilePicker } from "./FilePicker";

const row = (name: string) => page.getByRole("button", { name });

beforeEach(() => openCoreApp());

afterEach(() => {
  setPlatformVariant();
  vi.restoreAllMocks();
});

test("a file is picked after the sheet has gone", async () => {
  const invoice = pdfOf(["Total $18.40"]);
  chooseInBrowser(new File([invoice], "invoice.pdf", { type: "application/pdf" }));
  const picked = FilePicker.getFile();
  await row("Choose from Files...").click();
  expect(await picked).toMatchObject({ name: "invoice.pdf", type: "application/pdf", size: invoice.size });
  expect(currentRoute()).toBe("screen");
});

test("a refused camera is no choice, and says how to allow it", async () => {
  vi.spyOn(navigator.permissions, "query").mockResolvedValue({ state: "denied" } as PermissionStatus);
  const onCancel = vi.fn();
  void FilePicker.getFile(false, false, false, onCancel);
  await row("Take photo...").click();
  await row("Open Settings").click();
  await expect.element(page.getByText(/permissions of this site/)).toBeVisible();
  // The refusal itself calls `onCancel`, whichever button of the alert is pressed later, so "Open
  // Settings" adds no second call.
  expect(onCancel).toHaveBeenCalledOnce();
  await row("Ok").click();
});

test.each<[PlatformVariant, string, string]>([
  ["android", "NotAllowedError", "Allow camera access"],
  ["android", "NotReadableError", "There's no camera available on this device."],
  ["ios", "NotAllowedError", ""],
])("on %s, a request that ends with %s says %j", async (variant, name, says) => {
  setPlatformVariant(variant);
  const query = vi.spyOn(navigator.permissions, "query").mockResolvedValue({ state: "prompt" } as PermissionStatus);
  // The refusal comes during the request: the query says "prompt" before it and "denied" after it.
  // On Android the name of the error decides which alert follows; on iOS a fresh refusal brings
  // none, and only the sheet goes.
  vi.spyOn(navigator.mediaDevices, "getUserMedia").mockImplementation(async () => {
    query.mockResolvedValue({ state: "denied" } as PermissionStatus);
    throw new DOMException("", name);
  });
  const onCancel = vi.fn();
  void FilePicker.getFile(false, false, false, onCancel);
  await row("Take photo...").click();
  await vi.waitFor(() => expect(onCancel).toHaveBeenCalledOnce());
  if (says) await expect.element(page.getByText(says)).toBeVisible();
  else expect(currentRoute()).toBe("screen");
});

test("Cancel is told, once; a press beside the sheet isn't", async () => {
  const onCancel = vi.fn();
  void FilePicker.getFile(false, false, false, onCancel);
  // The second click comes while the sheet may still be closing; `isAnswered` in the dialog keeps
  // it from calling `onCancel` again.
  await userEvent.dblClick(row("Cancel"));
  await vi.waitFor(() => expect(onCancel).toHaveBeenCalledOnce());

  void FilePicker.getFile(false, false, false, onCancel);
  await expect.element(row("Take photo...")).toBeVisible();
  await page.getByTestId("BottomSheet Overlay").click({ position: { x: 10, y: 10 } });
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
  // The spy isn't reset in between, so this one call is still the one from "Cancel" above.
  expect(onCancel).toHaveBeenCalledOnce();
});

test.each<[PlatformVariant, boolean, string[]]>([
  ["android", false, ["Take photo...", "Choose from Files..."]],
  ["ios", false, ["Take photo...", "Choose from Photo Library...", "Choose from Files..."]],
  ["ios", true, ["Take photo...", "Choose from library...", "Choose from Photo Library..."]],
])("on %s, for images only %s, the rows are %j", async (variant, isOnlyImage, labels) => {
  setPlatformVariant(variant);
  void FilePicker.getFile(isOnlyImage);
  await expect.element(row("Take photo...")).toBeVisible();
  // Takes the buttons whose names end in three dots, which leaves "Cancel" out. They come in the
  // order of the page, so the order of the rows is checked as well.
  const shown = page.getByRole("button", { name: /\.\.\.$/ }).elements();
  expect(shown.map((element) => element.textContent)).toEqual(labels);
  await row("Cancel").click();
});
