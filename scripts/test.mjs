// All that CI checks. `--quick` leaves out what needs the built app.
import { requireChromium } from "./chromium.mjs";
import { wantOtherBrowsers } from "./otherBrowsers.mjs";
import { prepare, tool } from "./run.mjs";

await prepare();
process.env.CHROMIUM_PATH = await requireChromium();

await tool("tsc");
await tool("tsc", "-p", "platform/serviceWorker");
await tool("biome", "check", "--error-on-warnings", ".");
await tool("vitest", "run", "--project", "node", "--project", "browser");
if (!process.argv.includes("--quick")) {
  wantOtherBrowsers();
  await tool("vitest", "run", "--project", "journeys");
}
