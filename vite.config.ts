import { defineConfig } from "vite";
import { reactNativeOnTheWeb } from "./vite.shared.ts";

export default defineConfig({
  ...reactNativeOnTheWeb,
  cacheDir: ".cache/vite",
  define: { __DEV__: "false", global: "globalThis" },
  build: { rolldownOptions: { shimMissingExports: true } },
});
