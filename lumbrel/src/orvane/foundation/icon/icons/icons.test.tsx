/*
 * Checks the whole icon set in a real browser, since getBBox needs real layout. The first two
 * tests go over every icon: the exports must match the modules in the folder, and each drawing
 * must keep to its grid and name. The others check on chosen icons how the testID and fill props
 * combine with an icon's own defaults.
 */
import type { ComponentType, ReactElement } from "react";
import { expect, test } from "vitest";
import { render } from "~/testing/render";
import { ThemeProvider, themeLight } from "../../../../theme/theme";
import type { IconProps } from "../Drawing";
import * as set from ".";

type Icon = ComponentType<IconProps>;
/**
 * Typed as a record so that the tables below can look icons up by name.
 */
const icons: Record<string, Icon> = set;
const modules = import.meta.glob<{ default: Icon }>("./*Icon.tsx", { eager: true });
const { iconPrimary, iconWarning } = themeLight.colors;

/**
 * Waits until there are as many drawings as elements, and returns them in the order given.
 */
async function draw(...elements: ReactElement[]) {
  const { container } = render(<ThemeProvider theme={themeLight}>{elements}</ThemeProvider>);
  await expect.poll(() => container.querySelectorAll("svg").length).toBe(elements.length);
  return [...container.querySelectorAll("svg")];
}

test("the set offers the icon of every module under the module's name", () => {
  // "./WalletIcon.tsx" becomes "WalletIcon": the slice drops "./" and the extension.
  const drawn = Object.entries(modules).map(([file, { default: Icon }]) => [file.slice(2, -".tsx".length), Icon]);
  expect({ ...set }).toEqual(Object.fromEntries(drawn));
});

test("every icon draws inside its grid, under its own name or none", async () => {
  const drawings = await draw(...Object.entries(icons).map(([name, Icon]) => <Icon key={name} />));
  // Drawings come in the order of the entries, so the index pairs each with its icon.
  Object.entries(icons).forEach(([name, Icon], i) => {
    const drawingName = name.replace(/Icon$/, "SVG");
    expect(Icon.displayName ?? Icon.name).toBe(drawingName);
    const testID = name === "TransactionsIcon" ? "TransactionSVG" : drawingName;
    expect([null, testID]).toContain(drawings[i]!.getAttribute("data-testid"));
    for (const path of drawings[i]!.querySelectorAll("path")) {
      const { x, y, width, height } = path.getBBox();
      expect(width, name).toBeGreaterThan(0);
      // The smallest of the four distances to the edges of the 24-unit grid. A path from 2 to 22
      // leaves 2 on each side; a negative result means that it sticks out.
      expect(Math.min(x, y, 24 - x - width, 24 - y - height), name).toBeGreaterThanOrEqual(0);
    }
  });
});

// Leaving the identifier out gives the icon's default, if it has one; null removes it, and text
// replaces it.
test.each([
  { name: "HomeIcon", given: undefined, expected: "HomeSVG" },
  { name: "HomeIcon", given: "house", expected: "house" },
  { name: "HomeIcon", given: null, expected: null },
  { name: "TransactionsIcon", given: undefined, expected: "TransactionSVG" },
  { name: "DarkModeIcon", given: undefined, expected: null },
  { name: "VisaIcon", given: "network", expected: "network" },
])("$name with the test identifier $given carries $expected", async ({ name, given, expected }) => {
  const Icon = icons[name]!;
  const [drawing] = await draw(<Icon key={name} testID={given} />);
  expect(drawing!.getAttribute("data-testid")).toBe(expected);
});

// A given fill replaces the first path's colour in the two-coloured icons, leaves MasterCardIcon
// as it is, and counts as not given when empty.
test.each([
  { name: "FeedbackWarningIcon", fill: undefined, expected: [iconWarning, iconPrimary] },
  { name: "FeedbackWarningIcon", fill: "#0000ff", expected: ["#0000ff", iconPrimary] },
  { name: "SupportTicketIcon", fill: "#0000ff", expected: ["#0000ff", "#1C1B1B"] },
  { name: "MasterCardIcon", fill: "#0000ff", expected: ["#FF5F00", "#EB001B", "#F79E1B"] },
  { name: "VisaIcon", fill: "", expected: ["#1A1F71"] },
  { name: "VisaIcon", fill: "#ffffff", expected: ["#ffffff"] },
])("$name with the colour $fill is painted $expected", async ({ name, fill, expected }) => {
  const Icon = icons[name]!;
  const [drawing] = await draw(<Icon key={name} fill={fill} />);
  expect([...drawing!.querySelectorAll("path")].map((path) => path.getAttribute("fill"))).toEqual(expected);
});
