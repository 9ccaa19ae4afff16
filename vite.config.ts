import { spawn } from "node:child_process";
import { defineConfig, type Plugin } from "vite";
import { scriptPolicy } from "./platform/scriptPolicy.ts";
import { serviceWorker } from "./platform/serviceWorker/plugin.ts";
import { sandbox } from "./sandbox/plugin.ts";
import { compileAtOnce, filesOfApp, refuseCircles } from "./vite.files.ts";
import { notices } from "./vite.notices.ts";
import { headers, reactNativeOnTheWeb } from "./vite.shared.ts";

/**
 * Warnings about sources that aren't ours, and about imports that only put something off: vite.files.ts says which module
 * goes into which file.
 */
const expectedWarnings = ["MODULE_LEVEL_DIRECTIVE", "SHIMMED_EXPORT", "INEFFECTIVE_DYNAMIC_IMPORT"];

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

export default defineConfig(({ command }) => ({
  ...reactNativeOnTheWeb,
  plugins: [
    ...reactNativeOnTheWeb.plugins,
    sandbox(),
    contractTypes(),
    scriptPolicy(),
    refuseCircles,
    compileAtOnce,
    notices(),
    serviceWorker(),
  ],
  cacheDir: ".cache/vite",
  preview: { headers },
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
      output: { codeSplitting: filesOfApp() },
      onwarn: (warning, show) => expectedWarnings.includes(warning.code ?? "") || show(warning),
    },
  },
}));
