import { test } from "vitest";
import { openApp } from "./phone";
import { missingReceipt } from "./receiptFile";
import { choosePin, logIn } from "./signIn";

test("a receipt on the phone goes onto its purchase, and counts as matched", async () => {
  const { merchant, total, file } = await missingReceipt();
  const page = await openApp();
  await logIn(page, "member@corvena.test");
  await choosePin(page, "1379");
  await page.getByRole("tab", { name: "Transactions" }).tap();
  await page.getByRole("button", { name: merchant }).filter({ hasText: total }).tap();

  await page.getByRole("button", { name: "Add receipt", exact: true }).tap();
  const chooser = page.waitForEvent("filechooser");
  await page.getByText("Choose from Files...").tap();
  await (await chooser).setFiles(file);
  await page.getByText("Transaction completed.").waitFor();
  await page.getByText("Receipt matched").waitFor({ timeout: 40_000 });
});
