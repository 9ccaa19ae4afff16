// Serves the app with the demo company. `--dev` serves the sources with live reload in place of the built app,
// `--build` only writes the app to dist/.
import { parseArgs } from "node:util";
import { prepare } from "./run.mjs";

const { values } = parseArgs({
  options: { dev: { type: "boolean" }, build: { type: "boolean" }, host: { type: "string" } },
});

await prepare();

const vite = await import("vite");
// Only this machine can reach the demo company, unless `--host` says otherwise.
const options = { port: Number(process.env.PORT ?? 4000), host: values.host ?? "localhost", strictPort: true };
if (values.dev) {
  const server = await vite.createServer({ server: options });
  await server.listen();
} else {
  await vite.build({ logLevel: "warn" });
  if (values.build) process.exit();
  await vite.preview({ preview: options });
}

console.log(`
  Corvena is at http://${options.host}:${options.port}${values.dev ? `\n  Its components are at http://${options.host}:${options.port}/gallery/` : ""}

  Sign in as      admin@corvena.test
                  manager@corvena.test
                  member@corvena.test
  with password   ${process.env.SANDBOX_PASSWORD ?? "corvena-demo"}

  What the demo company's backend "sent" is at http://${options.host}:${options.port}/sandbox/mailbox
`);
