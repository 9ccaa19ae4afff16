import { readFileSync } from "node:fs";
import { test } from "vitest";
import { openApp } from "./phone";
import { choosePin, logIn } from "./signIn";

test("a picture that another app shares opens after the sign-in", async () => {
  const page = await openApp("", { isInstalled: true });
  await page.evaluate(async () => void (await navigator.serviceWorker.ready));
  await page.reload(); // from now on the service worker answers

  // The phone's share sheet sends such a form.
  await page.evaluate(() => {
    document.body.innerHTML =
      '<form method="POST" action="/share-target" enctype="multipart/form-data"><input type="file" name="files"></form>';
  });
  const buffer = readFileSync("public/icon-512.png");
  await page.locator("input").setInputFiles({ name: "lunch receipt.png", mimeType: "image/png", buffer });
  await page.evaluate(() => document.forms[0]?.submit());

  await page.getByLabel("Email").waitFor();
  await logIn(page, "member@corvena.test");
  await choosePin(page, "1379");
  await page.getByText("lunch receipt").first().waitFor();
});
