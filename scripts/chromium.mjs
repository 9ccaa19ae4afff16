// Finds the Chromium that tests, journeys and measurements run in, and installs one where there is none.
import { execFileSync, spawnSync } from "node:child_process";
import { accessSync, constants } from "node:fs";
import { delimiter, join } from "node:path";

const names = ["chromium", "chromium-browser", "google-chrome-stable", "google-chrome"];

/** The path of a Chromium: the setting CHROMIUM_PATH, else the first one on the PATH, else Playwright's own. */
export function findChromium() {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  const folders = (process.env.PATH ?? "").split(delimiter);
  return folders.flatMap((folder) => names.map((name) => join(folder, name))).find(isExecutable);
}

function isExecutable(file) {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** As `findChromium`, but a missing one is installed: Debian's package as root, else Playwright's own. */
export async function requireChromium() {
  const found = findChromium();
  if (found) return found;
  console.log("No Chromium found; installing one for the tests.");
  if (process.getuid?.() === 0 && isExecutable("/usr/bin/apt-get")) {
    spawnSync("apt-get", ["update", "-qq"], { stdio: "inherit" });
    spawnSync("apt-get", ["install", "-y", "-qq", "chromium"], { stdio: ["ignore", "ignore", "inherit"] });
  } else {
    spawnSync(process.execPath, ["node_modules/playwright-core/cli.js", "install", "chromium"], { stdio: "inherit" });
    const { chromium } = await import("playwright-core");
    if (isExecutable(chromium.executablePath())) return chromium.executablePath();
  }
  const installed = findChromium();
  if (!installed) throw new Error("The tests need Chromium: install it, or set CHROMIUM_PATH to its path.");
  return installed;
}

/** The installed Chromium's version line, to show beside what it measured. */
export const chromiumVersion = (path) => execFileSync(path, ["--version"], { encoding: "utf8" }).trim();
