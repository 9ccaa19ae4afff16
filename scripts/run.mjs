// Small helpers of the scripts in this folder.
import { spawn } from "node:child_process";
import { existsSync, statSync } from "node:fs";

/** Runs a command and shows what it prints; a failure ends the script with the command's own exit code. */
export function run(command, ...args) {
  return new Promise((resolve) => {
    const child = spawn(command, args, { stdio: "inherit", env: { ...process.env, FORCE_COLOR: "1" } });
    child.on("exit", (code) => (code === 0 ? resolve() : process.exit(code ?? 1)));
  });
}

/** Runs a tool that npm has installed here. */
export const tool = (name, ...args) => run(`node_modules/.bin/${name}`, ...args);

/** What everything else here needs: the packages, and the files that are written from the API contract. */
export async function prepare() {
  await installPackages();
  await run("node", "scripts/contract.mjs");
}

/** Installs the packages when there are none, or when the lock file is newer than they are. */
async function installPackages() {
  const installed = "node_modules/.package-lock.json";
  const upToDate = existsSync(installed) && statSync(installed).mtimeMs >= statSync("package-lock.json").mtimeMs;
  if (!upToDate) await run("npm", "ci", "--no-audit", "--no-fund");
}
