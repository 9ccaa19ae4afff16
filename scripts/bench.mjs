// Measures the built app as on a slow phone (processor four times slower, a 4G-like network)
// beside a bare page of the same toolkit, so that the ratios mean the same on every machine.
import { measureCards } from "../bench/cards.mjs";
import { longestFrame, scroll } from "../bench/frames.mjs";
import { logIn, openLogin, openPhone } from "../bench/person.mjs";
import { measureTransactions } from "../bench/transactions.mjs";
import { chromiumVersion, requireChromium } from "./chromium.mjs";
import { prepare } from "./run.mjs";

const rounds = 5;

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

// Each round measures everything, so that a busy minute of this machine spoils one round, and not all of one figure.
const found = [];
for (let round = 0; round < rounds; round += 1) {
  await fetch(new URL("sandbox/reset", appAddress), { method: "POST" }); // the demo company takes its time to start
  found.push({
    ...(await measureLogin()),
    transactions: await measureTransactions(browser, appAddress, pagesAddress),
    swiping: await measureCards(browser, appAddress),
    listFrame: await longestFrameOf("list"),
    walletFrame: await longestFrameOf("wallet"),
  });
}
await browser.close();
await Promise.all([app.close(), pages.close()]);

/** Other programs only make things worse, so that the best round is the truest. */
const least = (time) => Math.min(...found.map(time));
const loginMs = least(({ login }) => login.milliseconds);
const bareMs = least(({ bare }) => bare.milliseconds);
const listMs = least(({ transactions }) => transactions.opening.app);
const plainMs = least(({ transactions }) => transactions.opening.bare);
const [{ login, bare }] = found;
const results = [
  { name: "script before the login (kB)", app: login.kilobytes, bare: bare.kilobytes, atMost: 200 },
  { name: "memory at the login (MB)", app: login.megabytes, bare: bare.megabytes },
  { name: "until the login can be used (ms)", app: loginMs, bare: bareMs },
  { name: "  times the bare page's", app: loginMs / bareMs, atMost: 2 },
  { name: "waiting from Log In to tabs (ms)", app: least(({ toTabs }) => toTabs), atMost: 1200 },
  { name: "until another tab is open (ms)", app: least(({ toOtherTab }) => toOtherTab), atMost: 100 },
  { name: "longest frame, 10,000 rows (ms)", app: least(({ listFrame }) => listFrame), atMost: 50 },
  { name: "longest frame, 200 cards (ms)", app: least(({ walletFrame }) => walletFrame), atMost: 50 },
  { name: "  swiping from one to the next (ms)", app: least(({ swiping }) => swiping), atMost: 50 },
  { name: "10,000 transactions: first page (ms)", app: listMs, bare: plainMs },
  { name: "  times the plain rows'", app: listMs / plainMs, atMost: 1.5 },
  { name: "  longest frame, scrolling (ms)", app: least(({ transactions }) => transactions.scrolling), atMost: 50 },
  { name: "  longest frame, searching (ms)", app: least(({ transactions }) => transactions.searching), atMost: 50 },
  { name: "  longest frame, selecting (ms)", app: least(({ transactions }) => transactions.selecting), atMost: 50 },
];
const row = (name, ...cells) => console.log(name.padEnd(38), ...cells.map((cell) => String(cell).padStart(8)));
const rounded = (value) => value?.toFixed(1) ?? "";
console.log(`\n${chromiumVersion(executablePath)}, processor four times slower, 4G-like network\n`);
row("", "app", "bare", "at most");
for (const { name, app, bare, atMost } of results) {
  const isMissed = app > atMost;
  row(name, rounded(app), rounded(bare), atMost ?? "", isMissed ? "MISSED" : "");
  if (isMissed) process.exitCode = 1;
}
