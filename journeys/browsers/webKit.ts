/*
 * Starts a virtual screen and a WebDriver server that draws on it, and offers the two as one
 * Browser. Each command is an HTTP request to that server, under the session that is opened first;
 * an answer that isn't ok becomes an error that names the place.
 */
import { spawn } from "node:child_process";
import { freePort, soon, stopped } from "./processes";
import type { Browser } from "./webDriver";

/** Starts the engine that every iPhone has, in its smallest browser. It needs a screen, which Xvfb pretends to be. */
export async function openWebKit(path: string): Promise<Browser> {
  const port = await freePort();
  // The free port also numbers the display: port 40123 gives ":40123".
  const display = `:${port}`;
  const screen = spawn("Xvfb", [display, "-screen", "0", "800x1000x24"], { stdio: "ignore" });
  const driver = spawn(path, [`--port=${port}`], { stdio: "ignore", env: { ...process.env, DISPLAY: display } });

  async function send(method: string, place: string, parameters?: object) {
    const response = await fetch(`http://127.0.0.1:${port}/session${place}`, {
      method,
      body: parameters && JSON.stringify(parameters),
    });
    const { value } = (await response.json()) as { value: never };
    if (!response.ok) throw new Error(`${place}: ${(value as { message: string }).message}`);
    return value;
  }

  // Until the driver listens, fetch rejects, so the opening is tried again.
  const { sessionId } = await soon(() => send("POST", "", { capabilities: {} }) as Promise<{ sessionId: string }>);
  const post = (place: string, parameters = {}) => send("POST", `/${sessionId}/${place}`, parameters);
  return {
    goTo: (url) => post("url", { url }),
    run: (script, args) => post("execute/sync", { script, args }),
    click: (id) => post(`element/${id}/click`),
    type: (id, text) => post(`element/${id}/value`, { text }),
    back: () => post("back"),
    async close() {
      // A session that can't be ended is passed over, so that both processes are still stopped,
      // the screen after the driver that uses it.
      await send("DELETE", `/${sessionId}`).catch(() => {});
      await stopped(driver);
      await stopped(screen);
    },
  };
}
