import { expect, test } from "vitest";
import { openApp } from "./phone";

test("after the first visit the app starts without a connection", async () => {
  const page = await openApp();
  await page.evaluate(async () => void (await navigator.serviceWorker.ready));
  await page.context().setOffline(true);
  await page.reload();
  await page.getByLabel("Email").waitFor();
  expect(await page.evaluate(() => navigator.onLine)).toBe(false);
});
