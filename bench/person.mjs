// Somebody who opens the app for the first time, and how long it lets them wait.
import { timeOnPhone, traced } from "./trace.mjs";

const slowNetwork = { offline: false, latency: 60, downloadThroughput: 1.6e6, uploadThroughput: 0.75e6 };

/** How long a person takes for each, in milliseconds. */
const pace = { typeLogin: 3000, choose: 1000, digit: 200 };

/** A new phone with a slow network. */
export async function openPhone(browser) {
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, serviceWorkers: "block" });
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send("Network.enable");
  await devTools.send("Network.emulateNetworkConditions", slowNetwork);
  await page.addInitScript(() => {
    for (const type of ["click", "keydown"]) addEventListener(type, () => performance.mark("touched"), true);
  });
  return { page, devTools, close: () => context.close() };
}

/** Does something, waits until the page has laid out what a person can use then, and notes the moment. */
async function until(page, selector, act) {
  const shown = page.evaluate(
    (selector) =>
      new Promise((resolve) => {
        const observer = new MutationObserver(look);
        observer.observe(document, { subtree: true, childList: true, attributes: true });
        addEventListener("focusin", look);
        look();

        function look() {
          if (document.getElementById("splash")) return;
          if (![...document.querySelectorAll(selector)].some((element) => !element.closest("[inert]"))) return;
          observer.disconnect();
          removeEventListener("focusin", look);
          document.body.getBoundingClientRect();
          performance.mark("shown");
          resolve();
        }
      }),
    selector,
  );
  await act?.();
  await shown;
}

/** How long the page let somebody wait for each thing that it has shown: since their last touch, else since the start. */
function waits(trace) {
  const marks = trace.marks.filter(({ name }) => name === "shown" || name === "touched");
  return marks.flatMap(({ name, ts, args }, index) => {
    if (name !== "shown") return [];
    const before = marks[index - 1];
    return timeOnPhone(trace, before?.name === "touched" ? before.ts : ts - args.data.startTime * 1000, ts);
  });
}

/** How long a page takes to show a list that it has asked the server for at a touch, once the answer is there. */
export async function drawing(browser, page, selector, touch) {
  const trace = await traced(browser, page, () => until(page, selector, touch));
  const passed = await page.evaluate(() => {
    const [touched, shown] = ["touched", "shown"].map((name) => performance.getEntriesByName(name).at(-1).startTime);
    const isList = ({ startTime, decodedBodySize }) => startTime > touched && decodedBodySize > 50_000;
    return shown - performance.getEntriesByType("resource").find(isList).responseEnd;
  });
  const shown = trace.marks.findLast(({ name }) => name === "shown").ts;
  return timeOnPhone(trace, shown - passed * 1000, shown);
}

/** What it takes until a page's login can be used. */
export async function openLogin(browser, { page, devTools }, address) {
  const trace = await traced(browser, page, async () => {
    await page.goto(address, { waitUntil: "commit" });
    await until(page, "input");
  });
  const scriptBytes = await page.evaluate(() => {
    const [login] = performance.getEntriesByName("shown");
    const files = performance.getEntriesByType("resource").filter(({ name }) => name.endsWith(".js"));
    const before = files.filter(({ responseEnd }) => responseEnd < login.startTime);
    return before.reduce((sum, { transferSize }) => sum + transferSize, 0);
  });
  await devTools.send("HeapProfiler.collectGarbage");
  const { usedSize } = await devTools.send("Runtime.getHeapUsage");
  return { milliseconds: waits(trace)[0], kilobytes: scriptBytes / 1000, megabytes: usedSize / 1e6 };
}

const field = (title) => `input[aria-label="${title}"]:focus`;

/** How long somebody waits in all who logs in and chooses a PIN, and how long for another tab. */
export async function logIn(browser, { page }, email = "member@corvena.test") {
  await page.waitForTimeout(pace.typeLogin);
  const trace = await traced(browser, page, async () => {
    await page.getByLabel("Email").fill(email);
    await page.getByLabel("Password", { exact: true }).fill(process.env.SANDBOX_PASSWORD ?? "corvena-demo");
    await until(page, '[data-testid="list item"]', () => page.getByRole("button", { name: "Log In" }).click());
    await page.waitForTimeout(pace.choose);
    const typePin = () => page.keyboard.type("1379", { delay: pace.digit });
    await until(page, field("Choose 4-digit PIN"), () => page.getByText("Create a PIN").click());
    await until(page, field("Re-enter your PIN"), typePin);
    await until(page, "[role=tab]", typePin);

    const tabs = await page.locator("[role=tab][aria-label]").all(); // those of the bar; a page has tabs without icons
    for (const tab of [...tabs.slice(1), ...tabs]) {
      const name = await tab.getAttribute("aria-label");
      await until(page, `[role=tab][aria-label="${name}"][aria-selected=true]`, () => tab.click());
    }
  });
  const [choice, pin, confirmation, tabs, ...switches] = waits(trace);
  return { toTabs: choice + pin + confirmation + tabs, toOtherTab: Math.max(...switches) };
}
