// Measures the built app as on a slow phone (processor four times slower, a 4G-like network)
// beside a bare page of the same toolkit. A figure is good when nobody notices it, or when it keeps its ratio to the
// bare page: the first alone would fail on a slow machine, the second where the bare page happens to be very quick.
import { measureCards } from "../bench/cards.mjs";
import { longestFrame, scroll } from "../bench/frames.mjs";
import { logIn, openLogin, openPhone } from "../bench/person.mjs";
import { measureTransactions } from "../bench/transactions.mjs";
import { chromiumVersion, requireChromium } from "./chromium.mjs";
import { prepare } from "./run.mjs";

const rounds = 3;

await prepare();
const executablePath = await requireChromium();
const { chromium } = await import("playwright-core");
const { build, preview } = await import("vite");

process.env.NODE_ENV = "production";
const ofPages = { configFile: "bench/vite.config.ts", logLevel: "error" };
await build({ logLevel: "error" });
await build(ofPages);
const app = await preview({ preview: { port: 0 }, logLevel: "error" });
const pages = await preview({ ...ofPages, preview: { port: 0 } });
const appAddress = app.resolvedUrls.local[0];
const pagesAddress = pages.resolvedUrls.local[0];
// A page that is steered from outside notes the place of every error object that is made. Without this option, Chromium
// reads the whole script once more for the first one, which nobody's phone has to do.
const browser = await chromium.launch({
  executablePath,
  args: ["--js-flags=--no-enable-lazy-source-positions,--expose-gc"],
});

/** Opens both pages on new phones, one after the other, so that a busy moment of this machine meets both. */
async function measureLogin() {
  const otherPhone = await openPhone(browser);
  const bare = await openLogin(browser, otherPhone, `${pagesAddress}bench/bare.html`);
  await otherPhone.close();
  const phone = await openPhone(browser);
  const login = await openLogin(browser, phone, appAddress);
  const { toTabs, toOtherTab } = await logIn(browser, phone);
  await phone.close();
  return { bare, login, toTabs, toOtherTab };
}

async function longestFrameOf(name) {
  const phone = await openPhone(browser);
  await phone.page.goto(`${pagesAddress}bench/${name}.html`);
  await phone.page.getByText("Merchant 1").first().waitFor();
  const frame = await longestFrame(browser, phone, () => scroll(phone.page, "list"));
  await phone.close();
  return frame;
}

/** One visit to everything, and what plain pages need for the like at the same time. */
async function measure() {
  await fetch(new URL("sandbox/reset", appAddress), { method: "POST" }); // the demo company takes its time to start
  const { bare, login, toTabs, toOtherTab } = await measureLogin();
  const { opening, ...list } = await measureTransactions(browser, appAddress, pagesAddress);
  /** In which a plain page draws 50 rows. */
  const frame = opening.bareFrame;
  return [
    { name: "script before the login (kB)", app: login.kilobytes, plain: bare.kilobytes, atMost: 200 },
    { name: "memory at the login (MB)", app: login.megabytes, plain: bare.megabytes },
    { name: "until the login can be used", app: login.milliseconds, plain: bare.milliseconds, ratio: 1.75 },
    { name: "waiting from Log In to tabs", app: toTabs, plain: bare.milliseconds, ratio: 2.3, atMost: 1200 },
    { name: "until another tab is open", app: toOtherTab, plain: frame, ratio: 1.3, atMost: 100 },
    { name: "10,000 transactions: first page", app: opening.app, plain: opening.bare, ratio: 1.5 },
    ...[
      { name: "  longest frame, scrolling", app: list.scrolling },
      { name: "  longest frame, searching", app: list.searching },
      { name: "  longest frame, selecting", app: list.selecting },
      { name: "longest frame, 10,000 rows", app: await longestFrameOf("list") },
      { name: "longest frame, 200 cards", app: await longestFrameOf("wallet") },
      { name: "  swiping from one to the next", app: await measureCards(browser, appAddress) },
    ].map((result) => ({ ...result, plain: frame, ratio: 0.8, atMost: 50 })),
  ];
}

/** Which limits hold: the figure's own, and that of its ratio to the plain page. */
const kept = ({ app, plain, atMost, ratio }) => [app <= atMost, app / plain <= ratio];
const hasLimit = ({ atMost, ratio }) => Boolean(atMost || ratio);
const isMissed = (result) => hasLimit(result) && !kept(result).includes(true);

/**
 * A busy moment of this machine only adds to a time, so that the least of each is the truest. As soon as every limit is
 * held, nothing more is to be found out.
 */
let results = await measure();
for (let round = 1; round < rounds && results.some(isMissed); round += 1) {
  const others = await measure();
  results = results.map((result, index) => {
    const { app, plain } = others[index];
    return { ...result, app: Math.min(app, result.app), plain: Math.min(plain, result.plain) };
  });
}
await browser.close();
await Promise.all([app.close(), pages.close()]);

const row = (name, ...cells) => console.log(name.padEnd(36), ...cells.map((cell) => String(cell).padStart(8)));
const rounded = (value) => value.toFixed(1);
console.log(
  `\n${chromiumVersion(executablePath)}, processor four times slower, 4G-like network; times in milliseconds\n`,
);
row("", "app", "at most", "plain", "ratio", "at most");
for (const result of results) {
  const { name, app, plain, atMost = "", ratio = "" } = result;
  const cells = [rounded(app), atMost, rounded(plain), (app / plain).toFixed(2), ratio];
  row(name, ...cells, isMissed(result) ? "MISSED" : "");
  if (isMissed(result)) process.exitCode = 1;
}
