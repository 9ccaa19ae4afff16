import type { IncomingMessage, ServerResponse } from "node:http";
import { buffer } from "node:stream/consumers";
import { fileURLToPath } from "node:url";
import { type Connect, type Plugin, runnerImport } from "vite";
import { backendPaths } from "../platform/backendPaths.ts";
import { contractTexts } from "./contractTexts.ts";
import type { Size } from "./features.ts";

/** Serves one sandbox beside the app, in development and for the built app. An edit of its sources starts it afresh. */
export function sandbox(): Plugin {
  let running: Promise<{ fetch(request: Request): Promise<Response> }> | undefined;

  async function start(size?: Size) {
    const { module } = await runnerImport<typeof import("./sandbox")>(
      fileURLToPath(new URL("./sandbox.ts", import.meta.url)),
      {
        configFile: false,
        plugins: [contractTexts],
        resolve: { alias: [{ find: /^~\//, replacement: fileURLToPath(new URL("../", import.meta.url)) }] },
      },
    );
    return module.createSandbox(size);
  }

  async function answer(incoming: IncomingMessage, outgoing: ServerResponse, url: string) {
    // Takes the journeys back to the first day; with "?purchases=10000" to that of a company that has bought so much,
    // with "?cards=200" to that of one where an employee has so many cards, with "?people=5000" to a large one, and with
    // "?reimbursements=5000" to one whose people have asked so much back.
    const { pathname, searchParams } = new URL(url, "http://sandbox");
    const isReset = pathname === "/sandbox/reset";
    const sizes = ["purchases", "cards", "people", "reimbursements"] satisfies (keyof Size)[];
    if (isReset) running = start(Object.fromEntries(sizes.map((what) => [what, Number(searchParams.get(what))])));
    running ??= start();
    const sandbox = await running;
    if (isReset) return outgoing.writeHead(204).end();
    const { method, headers } = incoming;
    const body = await buffer(incoming);
    const request = new Request(`http://${headers.host}${url}`, {
      method,
      headers: Object.entries(headers).map(([name, value]): [string, string] => [name, String(value)]),
      body: body.length ? new Uint8Array(body) : null,
    });
    const response = await sandbox.fetch(request);
    outgoing.statusCode = response.status;
    for (const [name, value] of response.headers) if (name !== "set-cookie") outgoing.setHeader(name, value);
    const cookies = response.headers.getSetCookie();
    if (cookies.length) outgoing.setHeader("set-cookie", cookies);
    outgoing.end(Buffer.from(await response.arrayBuffer()));
  }

  function serve({ middlewares }: { middlewares: Connect.Server }) {
    middlewares.use((incoming, outgoing, next) => {
      const url = incoming.originalUrl ?? "/";
      if (!backendPaths.test(url) || /\.(tsx?|graphql)(\?|$)/.test(url)) return next();
      answer(incoming, outgoing, url).catch((error) => {
        if (!incoming.aborted) next(error); // the page that has asked is gone
      });
    });
  }

  return {
    name: "sandbox",
    configureServer: serve,
    configurePreviewServer: serve,
    watchChange(file) {
      if (file.includes("/sandbox/")) running = undefined;
    },
  };
}
