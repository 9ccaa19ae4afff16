/*
 * Checks that words and icons stand out enough from the surfaces they are drawn on, in both
 * themes. A table pairs surfaces with the tokens used on them, and the test measures each pair
 * from the resolved colours. A changed ramp step or token therefore fails here if it makes a
 * listed pair too faint.
 */
import { expect, test } from "vitest";
import { type ColorToken, darkTokens, lightTokens } from "./tokens";

/** Luminance and contrast as WCAG 2 defines them. */
function luminance(color: string) {
  // Reads the three hex pairs after the "#", so a colour must have the six-digit form; a further
  // alpha pair would be ignored. Each part is scaled to 0–1 and then made linear.
  const [red = 0, green = 0, blue = 0] = [1, 3, 5]
    .map((at) => Number.parseInt(color.slice(at, at + 2), 16) / 255)
    .map((part) => (part <= 0.04045 ? part / 12.92 : ((part + 0.055) / 1.055) ** 2.4));
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

function contrast(one: string, other: string) {
  // Sorted so that the order of the arguments doesn't matter.
  const [dim = 0, bright = 0] = [luminance(one), luminance(other)].sort((a, b) => a - b);
  // Rounded to a tenth before it is compared, so 4.46 counts as 4.5 and passes, while 4.44 becomes
  // 4.4 and fails. White on black gives 1.05 / 0.05 = 21.
  return Math.round((10 * (bright + 0.05)) / (dim + 0.05)) / 10;
}

type Surfaces = { on: ColorToken[]; text?: ColorToken[]; large?: ColorToken[] };

/**
 * Within an entry every surface is crossed with every token, `text` needing 4.5 and `large` 3. The
 * first entry makes 4 × 14 = 56 pairs in each theme, so a token belongs in an entry only if it
 * must hold on all its surfaces.
 */
const surfaces: Surfaces[] = [
  {
    on: ["background", "alternateBackground", "surfaceBasePaper", "surfaceContentPaper"],
    text: ["textPrimary", "textSecondary", "textTertiary", "textSuccess", "textDanger", "basic", "basicSoft"],
    large: ["iconPrimary", "iconSecondary", "iconInfo", "iconSuccess", "iconDanger", "neutralSubNeutral", "success"],
  },
  {
    on: ["background", "alternateBackground"],
    text: ["neutral", "neutralStrong", "interactiveForegroundActionNormal", "interactiveForegroundDangerNormal"],
    large: [
      "action",
      "danger",
      "budgetColorSpent",
      "budgetColorAvailable",
      "budgetColorFuture",
      "budgetColorExceededGoal",
      "budgetColorExceededLimit",
      "interactiveFocus",
    ],
  },
  {
    on: ["fillPrimary", "fillTertiary", "surfaceModalPaper"], // menus, sheets and dialogs
    text: [
      "textPrimary",
      "textSecondary",
      "interactiveForegroundActionNormal",
      "interactiveForegroundDangerNormal",
      "interactiveForegroundNeutralNormal",
    ],
  },
  {
    on: ["surfaceNavigationPaper"], // fields and tiles
    text: ["textPrimary", "textSecondary", "textTertiary"],
    large: ["iconPrimary", "iconSecondary", "iconInfo", "iconSuccess", "iconDanger"],
  },
  { on: ["inactive"], text: ["neutralStrong"] },
  {
    on: ["vorlTileInteractiveColorBackgroundDefault", "vorlTileInteractiveColorBackgroundPressed"],
    text: ["textBlack"],
  },
  { on: ["fillSecondary", "fillSuccess", "fillAccentPrimary"], text: ["textPrimary"] },
  { on: ["fillDangerInverse"], text: ["textPrimaryInverse"] },
  { on: ["interactiveBackgroundActionNormalInverse"], text: ["interactiveForegroundActionNormalInverse"] },
  { on: ["interactiveBackgroundDangerNormalInverse"], text: ["interactiveForegroundDangerNormalInverse"] },
  { on: ["interactiveBackgroundSuccessNormalInverse"], text: ["interactiveForegroundSuccessNormalInverse"] },
  { on: ["action", "success", "danger"], large: ["background", "textWhite"] },
];

test.each([
  ["light", lightTokens.colors],
  ["dark", darkTokens.colors],
])("words and icons can be read in the %s theme", (_, colors) => {
  // Gathers the failing pairs with their ratios instead of stopping at the first, so one run lists
  // them all.
  const tooFaint = surfaces.flatMap(({ on, text = [], large = [] }) =>
    on.flatMap((surface) =>
      [...text.map((token) => [token, 4.5] as const), ...large.map((token) => [token, 3] as const)].flatMap(
        ([token, least]) => {
          const reached = contrast(colors[token], colors[surface]);
          return reached < least ? [`${token} on ${surface}: ${reached}`] : [];
        },
      ),
    ),
  );
  expect(tooFaint).toEqual([]);
});
