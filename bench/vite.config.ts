import { defineConfig } from "vite";
import { headers, reactNativeOnTheWeb } from "../vite.shared.ts";

/** Builds the pages that the app is measured beside: with its toolkit, and without anything of its own. */
export default defineConfig({
  ...reactNativeOnTheWeb,
  preview: { headers }, // a browser takes its time to shut a page off from others
  define: { __DEV__: "false", global: "globalThis" },
  build: {
    outDir: ".cache/bench",
    emptyOutDir: true,
    rolldownOptions: {
      shimMissingExports: true,
      input: ["bare", "list", "rows", "wallet"].map((name) => `bench/${name}.html`),
    },
  },
});
