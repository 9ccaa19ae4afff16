import { type Browser, type BrowserContextOptions, chromium, type Page } from "playwright-core";
import { afterAll, beforeAll, expect, inject, onTestFinished } from "vitest";
import { findChromium } from "../scripts/chromium.mjs";
import { patience } from "../testing/patience";

const aPhone: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  isMobile: true,
  hasTouch: true,
  userAgent: "Mozilla/5.0 (Linux; Android 14; Pixel 8) AppleWebKit/537.36 Chrome/156.0.0.0 Mobile Safari/537.36",
};

/** Where this journey's own demo company is. */
export const appAddress = () => inject("addresses")[Number(process.env.VITEST_POOL_ID) - 1]!;

let browser: Browser;

beforeAll(async () => {
  browser = await chromium.launch({ executablePath: findChromium() });
});

afterAll(() => browser.close());

/**
 * A new phone with the app open, on the demo company's first day. An error in the page fails the journey. An installed app
 * has a window of its own in place of a browser's tab.
 */
export async function openApp(path = "", { isInstalled = false } = {}): Promise<Page> {
  const address = appAddress();
  await fetch(new URL("/sandbox/reset", address), { method: "POST" });
  const context = isInstalled
    ? await chromium.launchPersistentContext("", {
        ...aPhone,
        isMobile: false, // which would make a tab of it
        executablePath: findChromium(),
        args: [`--app=${address}`],
      })
    : await browser.newContext(aPhone);
  const page = context.pages()[0] ?? (await context.newPage());
  const errors: Error[] = [];
  page.on("pageerror", (error) => errors.push(error));
  onTestFinished(async () => {
    await context.close();
    expect(errors).toEqual([]);
  });
  page.setDefaultTimeout(patience);
  await page.goto(new URL(path, address).href);
  return page;
}
