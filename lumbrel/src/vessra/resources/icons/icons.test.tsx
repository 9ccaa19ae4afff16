/*
 * Checks the drawings in a real DOM: that the index matches the modules, which colours reach the
 * shapes in either theme, which test identifier and width the canvas gets, and that masks aren't
 * shared. Most of it goes through `draw`, which renders one drawing in a theme and returns its
 * `svg` element together with the colours found in it. The tables of cases compare those colours
 * with theme tokens or fixed values.
 */
import type { ReactNode } from "react";
import { afterEach, expect, test } from "vitest";
import { setPlatformVariant } from "~/platform/device";
import { render } from "~/testing/render";
import { ThemeProvider, themeDark, themeLight } from "../../../theme/theme";
import * as icons from ".";

const light = themeLight.colors;
const dark = themeDark.colors;

/**
 * The colours come without repeats, in the order in which the shapes first use them, so the order
 * in `expected` counts too.
 */
async function draw(drawing: ReactNode, theme = themeLight) {
  const { container } = render(<ThemeProvider theme={theme}>{drawing}</ThemeProvider>);
  // The `svg` may not be there right after rendering. Waiting for it also makes the `!` below
  // hold.
  await expect.poll(() => container.querySelector("svg")).not.toBeNull();
  // Looks at direct children of the `svg` alone. A shape without a `fill` counts with its
  // `stroke`, which is how icons made of lines are covered.
  const paints = [...container.querySelectorAll("svg > *")].map(
    (shape) => shape.getAttribute("fill") ?? shape.getAttribute("stroke"),
  );
  return { canvas: container.querySelector("svg")!, paints: [...new Set(paints)] };
}

// Without an argument this drops the variant a test has set, so that "android" doesn't leak into
// the next one.
afterEach(() => setPlatformVariant());

test("the index offers every drawing under the name of its module, which is also the module's default", () => {
  // Vite resolves the patterns when it transforms the file, so they have to be literals.
  const modules = import.meta.glob<Record<string, unknown>>(
    ["./*{Icon,Wordmark,Tagline}.tsx", "../card-patterns/*.tsx"],
    { eager: true },
  );
  const drawings = Object.entries(modules).map(([path, module]) => {
    // `\w` doesn't match a slash, so "./WalletIcon.tsx" gives "WalletIcon".
    const name = path.match(/(\w+)\.tsx$/)![1]!;
    // A further export fails here as well: a module may offer its drawing under these two names
    // and nothing else. The path is the message that tells which module it was.
    expect({ ...module }, path).toEqual({ [name]: module.default, default: module.default });
    return [name, module.default];
  });
  // Has to change with each drawing added or removed. It notices one that has gone from both the
  // folder and the index, which the comparison below can't.
  expect(drawings).toHaveLength(122);
  expect(Object.fromEntries(drawings)).toEqual({ ...icons });
});

// `isDarkMode` is a prop of the drawing and independent of the theme: these cases all run in the
// light one, hence `light.textWhite`. A `fill` wins over it.
test.each([
  { given: "an icon without a colour", drawing: <icons.AlertIcon />, expected: [light.basic] },
  { given: "an icon with a null colour", drawing: <icons.SearchIcon color={null} />, expected: [light.neutralStrong] },
  { given: "a warning with an empty colour", drawing: <icons.WarningIcon color="" />, expected: [light.basic] },
  { given: "an icon of lines with a colour", drawing: <icons.BankIcon color="red" />, expected: ["red"] },
  {
    given: "a cross on a coloured disc",
    drawing: <icons.SearchClearIcon color="red" />,
    expected: ["red", light.background],
  },
  {
    given: "a sign with one of its two colours",
    drawing: <icons.FilledWarningIcon warningInnerColor="red" />,
    expected: ["red", light.basic],
  },
  { given: "a disabled face", drawing: <icons.SmileIcon disabled />, expected: [light.neutralSoft] },
  { given: "a network's mark", drawing: <icons.VisaIcon />, expected: ["#1A1F71"] },
  { given: "a network's mark on a dark card", drawing: <icons.VisaIcon isDarkMode />, expected: [light.textWhite] },
  {
    given: "a network's mark in a colour on a dark card",
    drawing: <icons.VisaIcon isDarkMode fill="red" />,
    expected: ["red"],
  },
  { given: "the parent brand", drawing: <icons.TesmerLogoWordmark />, expected: ["#FFB18B", light.invertedAccentSoft] },
])("$given is drawn in $expected", async ({ drawing, expected }) => {
  expect((await draw(drawing)).paints).toEqual(expected);
});

test.each([
  { given: "an icon", drawing: <icons.AlertIcon />, expected: [dark.basic] },
  { given: "the sign for sharing", drawing: <icons.ShareIcon />, expected: [dark.basic] },
  { given: "the parent brand", drawing: <icons.TesmerLogoWordmark />, expected: ["#FFB18B", dark.accentSoft] },
  {
    given: "the disabled parent brand",
    drawing: <icons.TesmerLogoWordmark disabled />,
    expected: [dark.neutralSoft, dark.neutralSubNeutral],
  },
  { given: "a partner's logo", drawing: <icons.RavadurLogoWordmark />, expected: ["white"] },
])("in the dark theme $given is drawn in $expected", async ({ drawing, expected }) => {
  expect((await draw(drawing, themeDark)).paints).toEqual(expected);
});

// The prop is spelt `testId` for `UnUsedBalanceIcon` and `testID` for `BackArrowIcon`. Null stands
// for a canvas without the attribute.
test.each([
  { drawing: <icons.BackArrowIcon />, testID: "BackArrowSVG" },
  { drawing: <icons.BackArrowIcon testID="back" />, testID: "back" },
  { drawing: <icons.CheckBoxUncheckedIcon />, testID: "CheckboxUncheckedSVG" },
  { drawing: <icons.UnUsedBalanceIcon testId="rest" />, testID: "rest" },
  { drawing: <icons.AlertIcon />, testID: null },
])("a drawing is found by the identifier $testID", async ({ drawing, testID }) => {
  expect((await draw(drawing)).canvas.getAttribute("data-testid")).toBe(testID);
});

test("sharing looks as it does elsewhere on the phone", async () => {
  // Set before drawing, since the width is read from what has been rendered.
  setPlatformVariant("ios");
  expect((await draw(<icons.ShareIcon />)).canvas.getAttribute("width")).toBe("20");
  setPlatformVariant("android");
  expect((await draw(<icons.ShareIcon />)).canvas.getAttribute("width")).toBe("24");
});

// An id holds for the whole document. With a shared one, `url(#…)` of the second bar, 30 wide,
// would find the mask of the first, 15 wide.
test("two hatched bars on a page have a mask each", async () => {
  const { container } = render(
    <ThemeProvider theme={themeLight}>
      <icons.UnUsedBalanceIcon width={15} />
      <icons.UnUsedBalanceIcon width={30} />
    </ThemeProvider>,
  );
  await expect.poll(() => container.querySelectorAll("mask").length).toBe(2);
  const masks = [...container.querySelectorAll("mask")].map(({ id }) => `url(#${id})`);
  expect(new Set(masks).size).toBe(2);
  // Also checks the pairing: the first group refers to the first mask, the second to the second.
  expect([...container.querySelectorAll("g")].map((hatching) => hatching.getAttribute("mask"))).toEqual(masks);
});
