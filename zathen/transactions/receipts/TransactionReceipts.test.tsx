/*
 * Drives the purchase page in a browser against a sandbox backend, through successful uploads, a
 * lost answer, a retry and a lost connection. openPurchase signs in, seeds a purchase and prepares
 * the file chooser; addFile then presses the two buttons. A test that needs other answers
 * registers them with meet between the two, before the request goes out. Results are checked on
 * screen, in the seeded purchase and in unfiledReceipts, which the tests share and which is
 * therefore closed after each of them.
 */
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { page } from "vitest/browser";
import { setFeatureFlagsService, setProductAnalytics } from "~/app/configuration/registries";
import { unfiledReceipts } from "~/app/core/sharedIn";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { chooseInBrowser } from "~/testing/chooseInBrowser";
import { missingReceipt } from "~/testing/missingReceipt";
import { button, shown } from "~/testing/screen";
import { sendUploadsThroughFetch } from "~/testing/uploads";
import { TransactionDetailsScreen } from "../details/TransactionDetailsScreen";
import * as routes from "../routes";

/**
 * Spread over the defaults the app asks for, so the receipt is read here although both reading
 * flags default to false.
 */
const flags = { addReceiptObjects: true, ocrExtractionMobile: true, ocrAndroid: true };

beforeEach(() => {
  setProductAnalytics({ track() {} });
  setFeatureFlagsService({ fetchFlags: async (defaults) => ({ ...defaults, ...flags }) });
  onTestFinished(() => {
    setProductAnalytics({});
    setFeatureFlagsService({});
    unfiledReceipts.close();
  });
});

/** The page of a purchase without its receipt, whose buyer has it at hand, or one about another amount. */
async function openPurchase(dollars?: string) {
  const phone = await openSignedInPhone("member@corvena.test");
  sendUploadsThroughFetch();
  const { purchase, receipt } = missingReceipt(phone.sandbox.store, dollars);
  // Set before anything is pressed, so that the choice is ready when addFile gets to the files.
  chooseInBrowser(new File([receipt], "receipt.pdf", { type: "application/pdf" }));
  await openCoreApp(<TransactionDetailsScreen transactionId={purchase.id} />, routes);
  // The purchase is the store's own object, so a test can look at its receipts after the upload
  // without fetching it again.
  return { ...phone, purchase };
}

async function addFile() {
  await button("Add receipt").click();
  await button("Choose from Files...").click();
}

test("a receipt is read, lies on its purchase and counts as matched", async () => {
  const { purchase } = await openPurchase();
  await addFile();
  await shown("Transaction completed.");
  await shown("Receipt matched");
  expect(purchase.receipts).toHaveLength(1);
  expect(unfiledReceipts.list.get()).toEqual([]);
});

test("one of another purchase is kept, and doesn't count as matched", async () => {
  const { purchase, meet } = await openPurchase("1.23");
  const asked = vi.fn();
  meet("GetCompanyMatchingTransactions", async (answer, { matchingTransactionArgs }) => {
    asked(matchingTransactionArgs);
    return answer();
  });
  await addFile();
  await shown("Transaction completed.");
  // The upload doesn't wait for the check, so the toast can come before this request does.
  await vi.waitFor(() => expect(asked).toHaveBeenCalledWith(expect.objectContaining({ amount: 1.23 })));
  expect(purchase.receipts).toMatchObject([{ validated: undefined }]);
});

test("one that was attached isn't called missing when only the answer got lost", async () => {
  const { purchase, meet } = await openPurchase();
  meet("AddReceiptObjectsMutation", async (answer) => {
    // Answering first puts the receipt on the purchase. The 500 then hides that from the phone.
    await answer();
    return new Response("", { status: 500 });
  });
  await addFile();
  await shown("Did that work?");
  await button("Ok").click();
  await expect.element(button("receipt.pdf")).toBeVisible();
  expect(page.getByText("Not uploaded yet").elements()).toEqual([]);
  expect(purchase.receipts).toHaveLength(1);
  expect(unfiledReceipts.list.get()).toEqual([]);
});

test("a receipt that can't be attached stays, and is sent again without being stored twice", async () => {
  const { purchase, meet, sandbox } = await openPurchase();
  let attempts = 0;
  meet("AddReceiptObjectsMutation", async (answer) => {
    attempts += 1;
    // Thrown before answer runs, so the first attempt leaves nothing on the purchase.
    if (attempts === 1) throw new TypeError("Failed to fetch");
    return answer();
  });
  await addFile();
  await shown("Did that work?");
  await button("Ok").click();
  await shown("Not uploaded yet");
  await button("Try again").click();
  await shown("Transaction completed.");
  await expect.element(page.getByText("Not uploaded yet")).not.toBeInTheDocument();
  expect(purchase.receipts).toHaveLength(1);
  // Counts over the whole store, so a second copy would show even if it lay on no purchase.
  expect(sandbox.store.all("Receipt").filter(({ filename }) => filename === "receipt.pdf")).toHaveLength(1);
});

test("without a connection, the photo that was taken is seen to wait, and isn't lost", async () => {
  const { meet } = await openPurchase();
  let loseConnection = () => {};
  meet("GenerateReceiptUploadUrlMutation", () => {
    // The request hangs until loseConnection rejects it, which gives the test time to see the
    // upload under way.
    return new Promise((_, reject) => {
      loseConnection = () => reject(new TypeError("Failed to fetch"));
    });
  });
  await addFile();
  await expect.element(page.getByRole("progressbar", { name: "Uploading" })).toBeVisible();
  await expect.element(button("+ Add receipt")).toBeDisabled();
  loseConnection();
  await shown("Looks like we had some trouble uploading your file.");
  await button("Ok").click();
  await shown("Not uploaded yet");
});
