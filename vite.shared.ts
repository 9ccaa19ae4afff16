import { fileURLToPath } from "node:url";
import type { Plugin, UserConfig } from "vite";
import { aboutStories } from "./gallery/aboutStories.ts";

/** React Native sources name their web versions by these endings. */
const resolve = {
  extensions: [".web.tsx", ".web.ts", ".web.jsx", ".web.js", ".tsx", ".ts", ".jsx", ".mjs", ".js", ".json"],
  mainFields: ["browser", "module", "main"],
};

/**
 * Contracts are imported as their text. With Vite's own "?raw" behind the name, `vitest run --changed` would take none of
 * them for the file that was changed.
 */
export const contractTexts: Plugin = {
  name: "contract-texts",
  transform: {
    filter: { id: /\.graphql$/ },
    handler: (text) => ({ code: `export default ${JSON.stringify(text)}`, map: null }),
  },
};

/** What the build, the development server and the tests need alike to run React Native sources in a browser. */
export const reactNativeOnTheWeb = {
  plugins: [aboutStories(), contractTexts],
  resolve: {
    ...resolve,
    alias: [
      { find: /^~\//, replacement: fileURLToPath(new URL("./", import.meta.url)) },
      { find: /^react-native$/, replacement: "react-native-web" },
      // The app has a list of its own; the toolkit's two would come along with every animation.
      { find: /^\.\/components\/Animated(Flat|Section)List\.js$/, replacement: "./components/AnimatedView.js" },
    ],
  },
  // The dependency optimizer does not take these over from `resolve`.
  optimizeDeps: { rolldownOptions: { shimMissingExports: true, resolve } },
} satisfies UserConfig;
