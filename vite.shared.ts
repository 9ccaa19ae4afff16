import { fileURLToPath } from "node:url";
import type { UserConfig } from "vite";
import { aboutStories } from "./gallery/aboutStories.ts";
import { contractTexts } from "./sandbox/contractTexts.ts";

/** React Native sources name their web versions by these endings. */
const resolve = {
  extensions: [".web.tsx", ".web.ts", ".web.jsx", ".web.js", ".tsx", ".ts", ".jsx", ".mjs", ".js", ".json"],
  mainFields: ["browser", "module", "main"],
};

/** With these no other page can show the app, nor lead its window elsewhere. README.md asks every server for them. */
export const headers = {
  "Content-Security-Policy": "frame-ancestors 'none'",
  "Cross-Origin-Opener-Policy": "same-origin",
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
