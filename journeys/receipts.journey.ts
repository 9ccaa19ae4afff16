/*
 * Puts a receipt's PDF onto a purchase through the phone's file chooser. Buyer, merchant and total
 * come from a sandbox made in the test, and serve to find the same purchase in the served app.
 */
import { test } from "vitest";
import { createSandbox } from "~/sandbox/sandbox";
import { missingReceipt } from "~/testing/missingReceipt";
import { openApp } from "./phone";
import { choosePin, logIn } from "./signIn";

test("a receipt on the phone goes onto its purchase, and counts as matched", async () => {
  const { buyer, merchant, total, receipt } = missingReceipt(createSandbox().store);
  const page = await openApp();
  await logIn(page, buyer);
  await choosePin(page, "1379");
  await page.getByRole("tab", { name: "Transactions" }).tap();
  await page.getByRole("button", { name: merchant }).filter({ hasText: total }).tap();

  await page.getByRole("button", { name: "Add receipt", exact: true }).tap();
  // The wait begins before the tap and is awaited after it, as a chooser that opens while nobody
  // listens would be missed.
  const chooser = page.waitForEvent("filechooser");
  await page.getByText("Choose from Files...").tap();
  await (await chooser).setFiles({
    name: "receipt.pdf",
    mimeType: receipt.type,
    buffer: Buffer.from(await receipt.arrayBuffer()),
  });
  await page.getByText("Transaction completed.").waitFor();
  await page.getByText("Receipt matched").waitFor({ timeout: 40_000 });
});
