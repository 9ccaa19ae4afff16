// Measures the built app on a slow phone (processor four times slower, a 4G-like network)
// beside a bare page of the same toolkit, so that the ratios mean the same on every machine.
import { chromium } from "playwright-core";
import { build, preview } from "vite";
import { longestFrame } from "../bench/frames.mjs";
import { chromiumVersion, requireChromium } from "./chromium.mjs";
import { installPackages, run } from "./run.mjs";

const limits = { scriptKilobytes: 350, longestFrameMs: 50 };
const slowdown = 4;
const slowNetwork = { offline: false, latency: 60, downloadThroughput: 1.6e6, uploadThroughput: 0.75e6 };

await installPackages();
await run("node", "scripts/contract.mjs");
const executablePath = await requireChromium();

process.env.NODE_ENV = "production";
await build({ logLevel: "error" });
await build({
  logLevel: "error",
  build: {
    outDir: ".cache/bench",
    emptyOutDir: true,
    rolldownOptions: { input: { bare: "bench/bare.html", list: "bench/list.html" } },
  },
});
const app = await preview({ preview: { port: 0 }, logLevel: "error" });
const pages = await preview({ preview: { port: 0 }, build: { outDir: ".cache/bench" }, logLevel: "error" });
const browser = await chromium.launch({ executablePath });

/** Opens an address on a slow phone and waits until `ready` can be used. */
async function open(address, ready) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, serviceWorkers: "block" });
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send("Network.enable");
  await devTools.send("Network.emulateNetworkConditions", slowNetwork);
  await devTools.send("Emulation.setCPUThrottlingRate", { rate: slowdown });
  const scripts = new Set();
  let scriptBytes = 0;
  devTools.on("Network.responseReceived", ({ requestId, type }) => type === "Script" && scripts.add(requestId));
  devTools.on("Network.loadingFinished", ({ requestId, encodedDataLength }) => {
    if (scripts.has(requestId)) scriptBytes += encodedDataLength;
  });
  const start = performance.now();
  await page.goto(address, { waitUntil: "commit" });
  await page.getByText(ready).first().waitFor();
  const readyMs = performance.now() - start;
  return { page, devTools, readyMs, scriptBytes, close: () => context.close() };
}

async function memoryOf({ devTools }) {
  await devTools.send("HeapProfiler.collectGarbage");
  const { usedSize } = await devTools.send("Runtime.getHeapUsage");
  return usedSize / 1e6;
}

/** From the tap on "Log In" to the tabs, with somebody who chooses a PIN as fast as the screens take it. */
async function timeToTabs({ page }) {
  await page.getByLabel("Email").fill("member@corvena.test");
  await page.getByLabel("Password", { exact: true }).fill(process.env.SANDBOX_PASSWORD ?? "corvena-demo");
  const start = performance.now();
  await page.getByRole("button", { name: "Log In" }).click();
  await page.getByText("Create a PIN").click();
  for (const title of ["Choose 4-digit PIN", "Re-enter your PIN"]) {
    await page.locator(`input[aria-label="${title}"]:focus`).waitFor({ state: "attached" });
    await page.keyboard.type("1379");
  }
  await page.getByLabel("navigation home").waitFor();
  return performance.now() - start;
}

const bare = await open(`${pages.resolvedUrls.local[0]}bench/bare.html`, "Sign in");
const login = await open(app.resolvedUrls.local[0], "Log in");
const measured = [
  ["script before login (kB)", login.scriptBytes / 1000, bare.scriptBytes / 1000],
  ["login can be used (ms)", login.readyMs, bare.readyMs],
  ["memory at login (MB)", await memoryOf(login), await memoryOf(bare)],
];
const tabsMs = await timeToTabs(login);
const list = await open(`${pages.resolvedUrls.local[0]}bench/list.html`, "Merchant 1");
await list.devTools.send("Emulation.setCPUThrottlingRate", { rate: 1 });
const frame = await longestFrame(browser, list.page, slowdown);

console.log(`\n${chromiumVersion(executablePath)}, processor slowed four times, 4G-like network\n`);
console.log("".padEnd(28), "app".padStart(8), "bare".padStart(8), "ratio".padStart(8));
for (const [name, ours, theirs] of measured) {
  console.log(name.padEnd(28), ...[ours, theirs, ours / theirs].map((value) => value.toFixed(1).padStart(8)));
}
console.log("sign-in to the tabs (ms)".padEnd(28), tabsMs.toFixed(1).padStart(8));
console.log("longest frame, 10,000 rows".padEnd(28), frame.toFixed(1).padStart(8));

await browser.close();
await Promise.all([app.close(), pages.close()]);
const missed = [
  login.scriptBytes / 1000 > limits.scriptKilobytes && `more than ${limits.scriptKilobytes} kB of script before login`,
  frame > limits.longestFrameMs && `a frame longer than ${limits.longestFrameMs} ms`,
].filter(Boolean);
if (missed.length) {
  console.error(`\nMissed: ${missed.join("; ")}`);
  process.exitCode = 1;
}
