/*
 * Bundles the sandbox with Vite into one server module, then imports what was written and checks
 * that it can seed a store.
 */
import { fileURLToPath } from "node:url";
import { build } from "vite";
import { expect, test } from "vitest";
import { contractTexts } from "./contractTexts";

test("a build, which loads the features in another order, opens a demo company too", async () => {
  const root = fileURLToPath(new URL("../", import.meta.url));
  const outDir = `${root}.cache/sandbox`;
  await build({
    root,
    configFile: false,
    publicDir: false,
    logLevel: "error",
    plugins: [contractTexts],
    resolve: { alias: [{ find: /^~\//, replacement: root }] },
    build: { ssr: "sandbox/sandbox.ts", outDir },
    ssr: { noExternal: true },
  });
  const { createSandbox } = await import(/* @vite-ignore */ `${outDir}/sandbox.js`);
  // Seeding has to run inside the bundle to pass this; an import that merely succeeds isn't
  // enough.
  expect(createSandbox().store.all("Transaction").length).toBeGreaterThan(100);
});
