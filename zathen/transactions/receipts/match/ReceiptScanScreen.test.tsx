/*
 * Follows a shared receipt from the scan to its purchase: found by the app, chosen by hand, or
 * left unfiled. scan prepares the phone, puts the file among the unfiled receipts and returns open
 * without calling it, so a test can first register its own answers and can open the same file more
 * than once. The outcome is read from the screen, the sandbox store and unfiledReceipts, which is
 * closed after each test.
 */
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { page } from "vitest/browser";
import { setProductAnalytics } from "~/app/configuration/registries";
import { openScreen } from "~/app/core/navigation";
import { unfiledReceipts } from "~/app/core/sharedIn";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { copyToCaches } from "~/platform/files";
import { processImage } from "~/platform/textExtraction/textExtraction";
import { closedGate } from "~/testing/gate";
import { missingReceipt } from "~/testing/missingReceipt";
import { button, shown } from "~/testing/screen";
import { sendUploadsThroughFetch } from "~/testing/uploads";
import * as routes from "../../routes";

beforeEach(() => {
  setProductAnalytics({ track() {} });
  // Nobody who wants no movement has to wait for it.
  const matchMedia = vi.spyOn(window, "matchMedia").mockReturnValue({ matches: true } as MediaQueryList);
  onTestFinished(() => {
    matchMedia.mockRestore();
    setProductAnalytics({});
    unfiledReceipts.close();
  });
});

/** Scans the receipt of a purchase, or one about another amount. */
async function scan(dollars?: string) {
  const phone = await openSignedInPhone("member@corvena.test");
  sendUploadsThroughFetch();
  const { purchase, receipt } = missingReceipt(phone.sandbox.store, dollars);
  const path = await copyToCaches(receipt, "scan.pdf");
  const file = { uri: path, fileCopyUri: path, type: "application/pdf", name: "scan.pdf", size: receipt.size };
  // Kept beforehand, so that a test can see the file leave the list when it is filed or discarded,
  // and stay otherwise.
  unfiledReceipts.keep([file]);
  await openCoreApp(null, routes);
  await processImage(path); // a busy machine takes long to load the reader, and nobody waits long for it
  const open = () => openScreen("share", { screen: "receiptScanScreen", params: { documents: [file] } });
  return { ...phone, purchase, open };
}

test("a receipt goes onto the purchase that it fits, however long that takes to find", async () => {
  const { purchase, open, meet } = await scan();
  // Holds the answer back until gate.open, so the waiting text can be seen however fast the
  // machine is.
  const gate = closedGate();
  const asked = vi.fn();
  meet("GetMatchingTransactions", async (answer) => {
    asked();
    await gate.opened;
    return answer();
  });
  open();
  await expect.poll(() => asked).toHaveBeenCalledOnce();
  await shown("Matching to a transaction");
  gate.open();
  await shown("We matched your receipt");
  await button("Save").click();
  await shown("Transaction completed.");
  expect(purchase.receipts).toMatchObject([{ filename: "scan.pdf", validated: true }]);
  expect(unfiledReceipts.list.get()).toEqual([]);
});

test("one that fits none goes where its owner puts it, and doesn't count as matched", async () => {
  const { open, sandbox } = await scan("1.23");
  open();
  await shown("We couldn't find a match");
  await page
    .getByRole("button", { name: /^Copper Gull Coffee/ })
    .first()
    .click();
  // The exact name matters: a purchase that the app found is headed "Matched transaction".
  await expect.element(page.getByRole("heading", { name: "Transaction", exact: true })).toBeVisible();
  await button("Save").click();
  // Missing requirements only call for a confirmation. Continue files the receipt all the same.
  await shown("2 missing requirements");
  await button("Continue").click();
  // The no-match screen goes away once the receipt is filed, so the store is read after that.
  await expect.element(page.getByText("We couldn't find a match")).not.toBeInTheDocument();
  // Looked up by name in the whole store, since the purchase picked from the list needn't be the
  // one from scan.
  const receipt = sandbox.store.all("Receipt").find(({ filename }) => filename === "scan.pdf");
  expect(receipt).toMatchObject({ validated: false });
});

test("a receipt that nobody has filed is kept, unless its owner discards it", async () => {
  const { open } = await scan("1.23");
  open();
  await button("Cancel").click();
  await button("Keep").click();
  // Waits until the screen is gone, or the next Cancel could be pressed on the old one.
  await expect.element(button("Cancel")).not.toBeInTheDocument();
  expect(unfiledReceipts.list.get()).toMatchObject([{ file: { name: "scan.pdf" } }]);
  open();
  await button("Cancel").click();
  await button("Discard").click();
  expect(unfiledReceipts.list.get()).toEqual([]);
});
