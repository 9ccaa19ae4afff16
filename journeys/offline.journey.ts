import { readdirSync } from "node:fs";
import { expect, test } from "vitest";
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

test("a phone without room for more still gets what is loaded on demand", async () => {
  const page = await openApp();
  await page.waitForFunction(() => navigator.serviceWorker.controller);
  const devTools = await page.context().newCDPSession(page);
  await devTools.send("Storage.overrideQuotaForOrigin", { origin: new URL(page.url()).origin, quotaSize: 1 });
  const decoder = readdirSync("dist/assets").find((name) => name.endsWith(".wasm")); // which isn't kept ahead
  expect(await page.evaluate(async (name) => (await fetch(`/assets/${name}`)).ok, decoder)).toBe(true);
});
