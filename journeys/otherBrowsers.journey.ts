/*
 * Takes one journey, from the sign-in through a receipt's upload and back to the list, in Firefox
 * and in WebKit. Each test starts its browser and hands the pending promise to one shared
 * function, which resets the demo company, awaits the browser and then acts through the helpers of
 * `personAt`. A browser that isn't found has its test skipped, not failed.
 */
import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { onTestFinished, test, vi } from "vitest";
import { createSandbox } from "~/sandbox/sandbox";
import { missingReceipt } from "~/testing/missingReceipt";
import { findOtherBrowsers } from "../scripts/otherBrowsers.mjs";
import { openFirefox } from "./browsers/firefox";
import { personAt } from "./browsers/person";
import type { Browser } from "./browsers/webDriver";
import { openWebKit } from "./browsers/webKit";
import { appAddress } from "./phone";

/** A receipt's PDF in a folder of its own. */
async function saved(receipt: Blob): Promise<string> {
  const folder = mkdtempSync(join(tmpdir(), "receipt-"));
  // Registered before the file is written, so that the folder also goes when the writing fails.
  onTestFinished(() => rmSync(folder, { recursive: true }));
  const path = join(folder, "receipt.pdf");
  writeFileSync(path, Buffer.from(await receipt.arrayBuffer()));
  return path;
}

/**
 * Looked up while the module loads, since `skipIf` needs the answer when the tests are registered.
 * The `!` below holds because a skipped test's body doesn't run.
 */
const { firefox, webKit } = findOtherBrowsers();
vi.setConfig({ testTimeout: 180_000 }); // each starts a whole browser

test.skipIf(!firefox)("Firefox lets somebody sign in, add a receipt and go back", () =>
  addReceipt(openFirefox(firefox!)),
);

test.skipIf(!webKit)("an iPhone's WebKit lets somebody sign in, add a receipt and go back", () =>
  addReceipt(openWebKit(webKit!)),
);

async function addReceipt(opening: Promise<Browser>) {
  // The names come from a sandbox made in the test's own process, not from the served app, so both
  // have to start with the same data.
  const { buyer, merchant, receipt } = missingReceipt(createSandbox().store);
  const address = appAddress();
  await fetch(new URL("/sandbox/reset", address), { method: "POST" });
  const browser = await opening;
  onTestFinished(() => browser.close());
  const { see, press, fill, typeInto, chooseFile } = personAt(browser);

  await browser.goTo(address);
  await fill("Email", buyer);
  await fill("Password", "corvena-demo");
  await press("Log In");
  await press("Create a PIN");
  await typeInto("Choose 4-digit PIN", "1379");
  await typeInto("Re-enter your PIN", "1379");
  await see("To-do list");
  await browser.goTo(address); // while the app is still busy with what it keeps on the phone
  await typeInto("Enter PIN", "1379");

  await press("Transactions", "[role=tab]");
  await press(merchant);
  await press("Add receipt");
  await chooseFile("Choose from Files...", await saved(receipt));
  await see("Transaction completed.");
  await browser.back();
  await press(merchant); // the list is there, and takes a press
}
