import { fileURLToPath } from "node:url";
import type { UserConfig } from "vite";
import { aboutStories } from "./gallery/aboutStories.ts";
import { contractTexts } from "./sandbox/contractTexts.ts";

/** React Native sources name their web versions by these endings. */
const resolve = {
  extensions: [".web.tsx", ".web.ts", ".web.jsx", ".web.js", ".tsx", ".ts", ".jsx", ".mjs", ".js", ".json"],
  mainFields: ["browser", "module", "main"],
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
