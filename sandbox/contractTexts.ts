import type { Plugin } from "vite";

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
