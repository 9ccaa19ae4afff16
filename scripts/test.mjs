// All that CI checks. `--quick` leaves out what needs the built app.
import { installPackages, run, tool } from "./run.mjs";

await installPackages();
const { requireChromium } = await import("./chromium.mjs");
process.env.CHROMIUM_PATH = await requireChromium();

await run("node", "scripts/contract.mjs");
await tool("tsc");
await tool("tsc", "-p", "platform/serviceWorker");
await tool("biome", "check", "--error-on-warnings", ".");
await tool("vitest", "run", "--project", "node", "--project", "browser");
if (!process.argv.includes("--quick")) await tool("vitest", "run", "--project", "journeys");
