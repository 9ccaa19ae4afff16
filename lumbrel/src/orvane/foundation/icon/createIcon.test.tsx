/*
 * Checks in a browser page which fill each path of an icon gets from the caller, the theme or the
 * shape itself, and that a new theme reaches an icon already on screen.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { render } from "~/testing/render";
import type { Theme } from "../../../theme/Theme";
import { OrvaneThemeProvider } from "../../theme/orvaneTheme";
import { createIcon } from "./createIcon";

/**
 * The cast lets a theme hold just the two colours that Flag reads.
 */
const light = { colors: { iconPrimary: "#111111", iconDanger: "#cc0000" } } as unknown as Theme;
const dark = { colors: { iconPrimary: "#eeeeee", iconDanger: "#ff6666" } } as unknown as Theme;

/**
 * One shape for each way of being coloured, in this order: none of its own, a theme token, a fixed
 * string.
 */
const Flag = createIcon(
  "FlagSVG",
  "iconPrimary",
  [
    { d: "M2 2H22V22H2Z", evenOdd: true },
    { d: "M4 4H8V8H4Z", color: { token: "iconDanger" } },
    { d: "M9 9H12V12H9Z", color: "#F47C4A", strokeWidth: 2 },
  ],
  { testID: "FlagSVG" },
);

// A null fill falls back to the theme just as undefined does. With #0000ff the first path changes,
// while the second stays #cc0000 and the third #F47C4A.
test.each([
  { given: "no fill", fill: undefined, theme: light, expected: ["#111111", "#cc0000", "#F47C4A"] },
  { given: "a null fill in the dark theme", fill: null, theme: dark, expected: ["#eeeeee", "#ff6666", "#F47C4A"] },
  { given: "a fill", fill: "#0000ff", theme: light, expected: ["#0000ff", "#cc0000", "#F47C4A"] },
  { given: "an empty fill", fill: "", theme: light, expected: ["", "#cc0000", "#F47C4A"] },
])("$given colours the shapes that have no colour of their own", async ({ fill, theme, expected }) => {
  render(
    <OrvaneThemeProvider theme={theme}>
      <Flag fill={fill} />
    </OrvaneThemeProvider>,
  );
  const drawing = await page.getByTestId("FlagSVG").findElement();
  expect([...drawing.querySelectorAll("path")].map((path) => path.getAttribute("fill"))).toEqual(expected);
});

test("a theme change recolours an icon that is already shown", async () => {
  const shown = (theme: Theme) => (
    <OrvaneThemeProvider theme={theme}>
      <Flag />
    </OrvaneThemeProvider>
  );
  const { rerender } = render(shown(light));
  await expect.element(page.getByTestId("FlagSVG")).toBeVisible();
  rerender(shown(dark));
  // Polls, since the new colour may reach the DOM after rerender returns. The first path is the
  // shape that follows iconPrimary.
  await expect.poll(() => document.querySelector("path")?.getAttribute("fill")).toBe("#eeeeee");
});
