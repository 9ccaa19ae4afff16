import { test } from "vitest";
import { openApp } from "./phone";

test("after the first visit the app starts without a connection, and says so", async () => {
  const page = await openApp();
  await page.evaluate(async () => void (await navigator.serviceWorker.ready));
  await page.context().setOffline(true);
  await page.reload();
  await page.getByLabel("Email").waitFor();
  await page.getByText("No internet connection").waitFor();
  await page.context().setOffline(false);
  await page.getByText("No internet connection").waitFor({ state: "detached" });
});
