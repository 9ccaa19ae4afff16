// Finds the Chromium that tests, journeys and measurements run in, and installs one where there is none.
import { execFileSync, spawnSync } from "node:child_process";
import { findProgram, installPackages, isExecutable } from "./programs.mjs";

const names = ["chromium", "chromium-browser", "google-chrome-stable", "google-chrome"];

/** The path of a Chromium: the setting CHROMIUM_PATH, else the first one on the PATH, else Playwright's own. */
export function findChromium() {
  return process.env.CHROMIUM_PATH ?? findProgram(...names);
}

/** As `findChromium`, but a missing one is installed: Debian's package as root, else Playwright's own. */
export async function requireChromium() {
  const found = findChromium();
  if (found) return found;
  console.log("No Chromium found; installing one for the tests.");
  if (!installPackages("chromium")) {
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
