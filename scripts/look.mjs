// Takes a picture of stories, to look at what was built:
//   npm run look -- "Title--Name" [more ids] [--dark] [--height 1600]    writes .cache/look/<id>.png and prints its path
// Without an id it takes one of every story, which shows those that fail.
import { mkdirSync } from "node:fs";
import { parseArgs } from "node:util";
import { requireChromium } from "./chromium.mjs";
import { prepare } from "./run.mjs";

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: {
    dark: { type: "boolean" },
    height: { type: "string", default: "844" },
    width: { type: "string", default: "390" },
  },
});
await prepare();
const { chromium } = await import("playwright-core");
const { createServer } = await import("vite");
const server = await createServer({ server: { port: 0 }, logLevel: "error" });
await server.listen();
const browser = await chromium.launch({ executablePath: await requireChromium() });
const page = await browser.newPage({
  viewport: { width: Number(values.width), height: Number(values.height) },
  deviceScaleFactor: 2,
});
page.on("pageerror", (error) => console.error(error.message));
page.on("console", (message) => message.type() === "error" && console.error(message.text()));
mkdirSync(".cache/look", { recursive: true });
const { stories } = await server.ssrLoadModule("/gallery/stories.ts");
for (const story of positionals.length ? positionals : stories.map(({ id }) => id)) {
  const theme = values.dark ? "dark" : "light";
  await page.goto(`${server.resolvedUrls.local[0]}gallery/canvas.html?${new URLSearchParams({ story, theme })}`, {
    waitUntil: "networkidle", // the first load of many modules takes its time
  });
  await page.waitForSelector("#root *");
  await page.waitForSelector('[data-testid="story is loading"]', { state: "detached" });
  await page.waitForTimeout(600);
  const file = `.cache/look/${story.replace(/[^\w-]+/g, "-")}-${theme}.png`;
  await page.screenshot({ path: file });
  console.log(file);
}
await browser.close();
await server.close();
