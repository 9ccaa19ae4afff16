/*
 * Sends a receipt into the app the way a share from another app does, while nobody is signed in,
 * and checks that it still finds its purchase after the password and the PIN. The order at the
 * start counts: the service worker has to be ready, and the page loaded again, before the form is
 * submitted.
 */
import { test } from "vitest";
import { createSandbox } from "~/sandbox/sandbox";
import { missingReceipt } from "~/testing/missingReceipt";
import { openApp } from "./phone";
import { choosePin, logIn } from "./signIn";

test("a receipt that another app shares finds its purchase after the sign-in", async () => {
  const { buyer, merchant, receipt } = missingReceipt(createSandbox().store);
  const page = await openApp("", { isInstalled: true });
  await page.evaluate(async () => void (await navigator.serviceWorker.ready));
  await page.reload(); // from now on the service worker answers

  // The phone's share sheet sends such a form.
  await page.evaluate(() => {
    // Replaces the whole body, so that the plain `input` locator and `document.forms[0]` below
    // find this form.
    document.body.innerHTML =
      '<form method="POST" action="/share-target" enctype="multipart/form-data"><input type="file" name="files"></form>';
  });
  const buffer = Buffer.from(await receipt.arrayBuffer());
  await page.locator("input").setInputFiles({ name: "receipt.pdf", mimeType: receipt.type, buffer });
  await page.evaluate(() => document.forms[0]?.submit());

  await page.getByLabel("Email").waitFor();
  await logIn(page, buyer);
  await choosePin(page, "1379");
  await page.getByText("We matched your receipt").waitFor({ timeout: 40_000 });
  await page.getByText(merchant).first().waitFor();
  await page.getByRole("button", { name: "Save" }).click();
  await page.getByText("Transaction completed.").waitFor();
});
