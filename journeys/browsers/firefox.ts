/*
 * Launches a headless Firefox with a throwaway profile and turns its socket into a Browser. The
 * profile's settings carry the port, so they are written before the process starts. From then on
 * send numbers each command and parks a resolver under that number in waiting; the data handler
 * settles it once the answer with the same number has arrived whole. A session is opened before
 * the Browser is handed out.
 */
import { spawn } from "node:child_process";
import { mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { connect } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { freePort, soon, stopped } from "./processes";
import type { Browser } from "./webDriver";

/** What a phone's owner has allowed or never sees; the rest stays as Firefox ships it. */
const settings = (port: number) => ({
  "marionette.port": port,
  "browser.shell.checkDefaultBrowser": false,
  "datareporting.policy.dataSubmissionEnabled": false,
  "app.update.auto": false,
  "network.captive-portal-service.enabled": false,
  "network.connectivity-service.enabled": false,
});

/**
 * Starts a Firefox without a window. It speaks the commands of WebDriver by itself, over a plain socket: each message is
 * its length, a colon and a JSON list.
 */
export async function openFirefox(path: string): Promise<Browser> {
  const profile = mkdtempSync(join(tmpdir(), "firefox-"));
  const port = await freePort();
  const lines = Object.entries(settings(port)).map(
    ([name, value]) => `user_pref("${name}", ${JSON.stringify(value)});`,
  );
  writeFileSync(join(profile, "user.js"), lines.join("\n"));
  const firefox = spawn(path, ["--headless", "--marionette", "--no-remote", "--profile", profile], { stdio: "ignore" });
  const socket = await soon(
    () =>
      new Promise<ReturnType<typeof connect>>((resolve, reject) => {
        const tried = connect(port, "127.0.0.1", () => resolve(tried)).once("error", reject);
      }),
  );

  const waiting = new Map<number, (answer: { error: { message: string } | null; result: unknown }) => void>();
  let received = Buffer.alloc(0);
  socket.on("data", (bytes: Buffer) => {
    received = Buffer.concat([received, bytes]);
    // One chunk may hold several messages or only a part of one, so the loop takes out what is
    // whole and keeps the rest for the next chunk. With "12:" and twelve bytes after it, colon is
    // 2 and end is 2 + 1 + 12 = 15.
    for (;;) {
      const colon = received.indexOf(":");
      const end = colon + 1 + Number(received.subarray(0, colon));
      if (colon < 0 || received.length < end) return;
      const message = JSON.parse(received.subarray(colon + 1, end).toString());
      received = received.subarray(end);
      if (!Array.isArray(message)) continue; // its greeting
      const [, id, error, result] = message;
      waiting.get(id)?.({ error, result });
      waiting.delete(id);
    }
  });

  let last = 0;
  async function send(command: string, parameters: object = {}) {
    last += 1;
    const message = JSON.stringify([0, last, `WebDriver:${command}`, parameters]);
    const answer = new Promise<{ error: { message: string } | null; result: unknown }>((resolve) => {
      waiting.set(last, resolve);
    });
    // The length counts bytes, not characters: an "é" in the text adds two to it.
    socket.write(`${Buffer.byteLength(message)}:${message}`);
    const { error, result } = await answer;
    if (error) throw new Error(`${command}: ${error.message}`);
    return result as { value: unknown };
  }

  await send("NewSession", { capabilities: { alwaysMatch: { "moz:firefoxOptions": {} } } });
  return {
    goTo: (url) => send("Navigate", { url }),
    run: async (script, args) => (await send("ExecuteScript", { script, args })).value,
    click: (id) => send("ElementClick", { id }),
    type: (id, text) => send("ElementSendKeys", { id, text }),
    back: () => send("Back"),
    async close() {
      // Firefox must have exited before its profile is deleted, as a running one still writes
      // there.
      socket.destroy();
      await stopped(firefox);
      rmSync(profile, { recursive: true, force: true });
    },
  };
}
