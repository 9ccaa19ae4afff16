/*
 * Compares the font families that the code names with those that the stylesheet declares.
 */
import { readFileSync } from "node:fs";
import { expect, test } from "vitest";
import { defaultTypographyTheme as orvane } from "../orvane/foundation/typography/typography";
import { FontName } from "../vessra/theme/FontName";
import { serifFonts, sohneFonts } from "./defaultThemes/fonts";

test("every face that a text style names is registered", () => {
  const css = readFileSync("lumbrel/assets/fonts/fonts.css", "utf8");
  // Each match holds the whole text first and the family second, hence the skipped element.
  const registered = new Set([...css.matchAll(/font-family: "([^"]+)"/g)].map(([, family]) => family));
  const styles = [orvane, serifFonts, sohneFonts].flatMap<{ fontFamily?: string }>(Object.values);
  const named = new Set([...Object.values(FontName), ...styles.map(({ fontFamily }) => fontFamily)]);
  // Comparing the leftovers with an empty list makes a failure show the missing families. A style
  // without a family leaves undefined here and fails too.
  expect([...named].filter((family) => !registered.has(family))).toEqual([]);
});
