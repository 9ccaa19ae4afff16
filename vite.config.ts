import { spawn } from "node:child_process";
import { defineConfig, type Plugin, type Rolldown } from "vite";
import { scriptPolicy } from "./platform/scriptPolicy.ts";
import { serviceWorker } from "./platform/serviceWorker/plugin.ts";
import { sandbox } from "./sandbox/plugin.ts";
import { reactNativeOnTheWeb } from "./vite.shared.ts";

/** Warnings about sources that aren't ours, and that nothing can be done about here. */
const expectedWarnings = ["MODULE_LEVEL_DIRECTIVE", "SHIMMED_EXPORT"];

/** Writes the documents' types anew while somebody edits them or the API contract. */
function contractTypes(): Plugin {
  let waiting: NodeJS.Timeout | undefined;
  return {
    name: "contract-types",
    apply: "serve",
    watchChange(file) {
      if (file.includes("/generated/") || !/\.(graphql|tsx?)$/.test(file)) return;
      clearTimeout(waiting); // a change of branch touches many files at once
      waiting = setTimeout(() => spawn("node", ["scripts/contract.mjs"], { stdio: "inherit" }), 100);
    },
  };
}

/**
 * One file for what the login needs, one for each feature, and one for each set of features that share something:
 * a phone asks for a hundred small files much longer than for a few.
 */
const files: Rolldown.OutputOptions["codeSplitting"] = {
  groups: [
    {
      name: "start",
      tags: ["$initial"],
      test: (id) => !/platform\/(serviceWorker\/|backendPaths)/.test(id), // the worker can't read the app's file
      includeDependenciesRecursively: false,
      priority: 3,
    },
    {
      name: "common",
      test: /\/(lumbrel\/src|app\/core)\/(?!.*__stories__|sharedIn)/,
      minShareCount: 2,
      entriesAware: true,
      priority: 2,
    },
    { name: (id) => id.match(/\/zathen\/([^/]+)\//)?.[1] ?? null, debugName: "features", priority: 1 },
  ],
};

/** Chromium then compiles the file while it arrives, and not each function when it is called. */
const compileAtOnce = (chunk: { name: string }) => (chunk.name === "main" ? "//# allFunctionsCalledOnLoad" : "");

export default defineConfig(({ command }) => ({
  ...reactNativeOnTheWeb,
  plugins: [...reactNativeOnTheWeb.plugins, sandbox(), contractTypes(), scriptPolicy(), serviceWorker()],
  cacheDir: ".cache/vite",
  define: { __DEV__: JSON.stringify(command === "serve"), global: "globalThis" },
  // A package that is found later reloads the page, and what was typed into it is gone.
  optimizeDeps: { ...reactNativeOnTheWeb.optimizeDeps, entries: ["index.html", "platform/**/*.worker.ts"] },
  build: {
    chunkSizeWarningLimit: 1100, // `npm run bench` watches what is loaded before the login
    rolldownOptions: {
      shimMissingExports: true,
      // No module of these acts by being loaded, so that of their namespaces a bundle holds only what is used.
      treeshake: {
        moduleSideEffects: [
          { test: /\/(lumbrel|app\/core)\/.*\.tsx?$/, sideEffects: false },
          { test: /@react-navigation\/core/, sideEffects: false },
        ],
      },
      output: { codeSplitting: files, postBanner: compileAtOnce },
      onwarn: (warning, show) => expectedWarnings.includes(warning.code ?? "") || show(warning),
    },
  },
}));
