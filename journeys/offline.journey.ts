import { test } from "vitest";
import { openApp } from "./phone";

test("after the first visit the app starts without a connection, and says so", async () => {
  const page = await openApp();
  // This page, too, takes what it hasn't loaded yet from the phone: a release may take that off the server.
  await page.waitForFunction(() => navigator.serviceWorker.controller);
  await page.context().setOffline(true);
  await page.reload();
  await page.getByLabel("Email").waitFor();
  await page.getByText("No internet connection").waitFor();
  await page.context().setOffline(false);
  await page.getByText("No internet connection").waitFor({ state: "detached" });
});
