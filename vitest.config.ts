import { playwright } from "@vitest/browser-playwright";
import type { Plugin } from "vite";
import { defineConfig } from "vitest/config";
import { contractTexts } from "./sandbox/contractTexts.ts";
import { findChromium } from "./scripts/chromium.mjs";
import { patience } from "./testing/patience.ts";
import { reactNativeOnTheWeb } from "./vite.shared.ts";

const sources = "{app,authentication,gallery,lumbrel,platform,sandbox,testing,zathen}";
/** Each test file has a frame of its own, which takes unchanged modules from the browser's memory. */
const keepModules: Plugin = {
  name: "keep-modules",
  configureServer({ middlewares }) {
    if (!process.argv.includes("run")) return; // somebody edits them
    middlewares.use((_, response, next) => {
      const { setHeader } = response;
      response.setHeader = (name, value) =>
        setHeader.call(response, name, value === "no-cache" ? "max-age=3600" : value);
      next();
    });
  },
};

/** Where nobody can run a test again by hand, one that met a busy moment of the machine gets a second try. */
const onceMore = process.env.CI ? 1 : 0;

const inTheBrowser = ["**/*.test.tsx", "**/*.browser.test.ts"];

/** Plain functions are tested in Node; whatever has a screen or needs a web API, in Chromium. */
export default defineConfig({
  test: {
    projects: [
      {
        resolve: reactNativeOnTheWeb.resolve,
        plugins: [contractTexts],
        cacheDir: ".cache/vitest-journeys",
        test: {
          name: "journeys",
          environment: "node",
          include: ["journeys/**/*.journey.ts"],
          globalSetup: ["journeys/serve.ts"],
          maxWorkers: 4,
          testTimeout: 6 * patience, // each step has its own limit; a busy machine is slow at all of them
          hookTimeout: 60_000,
          retry: onceMore,
          expect: { poll: { timeout: patience } },
        },
      },
      {
        resolve: reactNativeOnTheWeb.resolve,
        plugins: [contractTexts],
        cacheDir: ".cache/vitest-node",
        test: {
          name: "node",
          environment: "node",
          isolate: false, // most of the time went into loading the same modules for each file
          include: [`${sources}/**/*.test.ts`],
          exclude: inTheBrowser,
          testTimeout: 30_000, // the demo company takes a busy machine seconds
        },
      },
      {
        ...reactNativeOnTheWeb,
        plugins: [...reactNativeOnTheWeb.plugins, keepModules],
        cacheDir: ".cache/vitest-browser",
        define: { __DEV__: "false", global: "globalThis" },
        optimizeDeps: {
          ...reactNativeOnTheWeb.optimizeDeps,
          // A dependency that is found only during a run reloads the page and can load React twice,
          // so all of them are looked for before each run, the new ones of a change included.
          force: true,
          entries: [`${sources}/**/*.{ts,tsx}`],
          include: ["react/jsx-dev-runtime", "react-dom/client"],
        },
        test: {
          name: "browser",
          include: [`${sources}/**/*.test.tsx`, `${sources}/**/*.browser.test.ts`],
          setupFiles: ["testing/setup.ts"],
          expect: { poll: { timeout: patience } },
          testTimeout: 3 * patience,
          retry: onceMore,
          // Pages in the background get few frames, so that movements end late.
          maxWorkers: 4,
          sequence: { groupOrder: 1 },
          browser: {
            enabled: true,
            headless: true,
            screenshotFailures: false,
            viewport: { width: 390, height: 844 },
            instances: [{ browser: "chromium" }],
            provider: playwright({
              // A name that nothing on the page has fails after this time, not after the whole test's.
              actionTimeout: patience,
              contextOptions: { permissions: ["notifications", "clipboard-read", "clipboard-write", "camera"] },
              launchOptions: {
                executablePath: findChromium(),
                args: ["--use-fake-ui-for-media-stream", "--use-fake-device-for-media-stream"],
              },
            }),
          },
        },
      },
    ],
  },
});
