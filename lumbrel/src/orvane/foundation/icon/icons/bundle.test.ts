/*
 * Builds a small made-up screen with Vite, in memory, and checks which icons end up in its code.
 */
import type { Rolldown } from "vite";
import { build } from "vite";
import { expect, test } from "vitest";
import { reactNativeOnTheWeb } from "~/vite.shared";

/**
 * Two icons are named directly and one through the namespace, which must not pull in the rest.
 */
const screen = `import { HomeIcon, OrvaneIcons, VisaIcon } from "~/lumbrel/src/orvane/foundation/icon";
export default [HomeIcon, OrvaneIcons.Search, VisaIcon];`;

test("a screen that shows three icons loads three", async () => {
  const { output } = (await build({
    configFile: false,
    logLevel: "error",
    resolve: reactNativeOnTheWeb.resolve,
    plugins: [
      {
        name: "screen",
        resolveId: (id) => (id === "screen" ? id : null),
        load: (id) => (id === "screen" ? screen : null),
      },
    ],
    build: {
      write: false,
      minify: false,
      rolldownOptions: { input: "screen", external: /^react/, preserveEntrySignatures: "strict" },
    },
  })) as Rolldown.RolldownOutput;
  // A drawing's name is a string that createIcon receives, so finding it means that the icon was
  // bundled.
  const drawings = output.flatMap((file) => ("code" in file ? (file.code.match(/\b\w+SVG\b/g) ?? []) : []));
  expect(new Set(drawings)).toEqual(new Set(["HomeSVG", "SearchSVG", "VisaSVG"]));
});
