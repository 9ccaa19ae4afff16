/*
 * Translates a theme's colours into a second scheme under the same token names. Ramps are paired
 * step by step with replacement colours, and the pairs are flattened into one lookup from old
 * colour to new. A theme's tokens go through that lookup by their value, except for a set that is
 * left alone, and a table of fixed light and dark colours is laid on top. That order matters,
 * since a fixed colour must win over whatever the lookup gave.
 */
import { amber, green, grey, indigo, orange, teal } from "../../orvane/foundation/color/ramps";
import { type ColorMap, colorsOf } from "../../orvane/foundation/color/shades";
import type { ColorToken } from "../../orvane/foundation/color/tokens";

/** The second colour scheme: the same tokens on other ramps, step by step. */
const otherRamps: [ramp: Record<number, string>, other: string[]][] = [
  [
    grey,
    [
      ...["#fefbff", "#F7F7F8", "#f2f0f5", "#e4e2e6", "#c8c6ca", "#acabaf", "#919094", "#77767a", "#5e5e62", "#46464a"],
      ...["#303033", "#303033", "#303033", "#1b1b1e", "#1b1b1e", "#1b1b1e"],
    ],
  ],
  [
    indigo,
    [
      ...["#fcfcff", "#f2f0ff", "#e3dfff", "#c4c0ff", "#a5a1ff", "#8b86fd", "#6861f9"],
      ...["#1b0eb1", "#100694", "#0d056f", "#0c064f"],
    ],
  ],
  [
    green,
    [
      ...["#F5FFFF", "#E6F6F6", "#CEECEC", "#A2D9D8", "#5DBAB9", "#2F9E9D", "#2F9E9D"],
      ...["#006766", "#004D4C", "#003635", "#001F1F"],
    ],
  ],
  [amber, Object.values(amber).map((color) => color.toUpperCase())],
  [orange, Object.values(orange).map((color) => color.toUpperCase())],
  [teal, ["#2F9E9D", "#006766"]],
];

/**
 * The key is the colour string itself, so a token matches only if it is spelled as in the ramp,
 * letter case included. Numeric keys are listed in ascending order, so a replacement belongs to a
 * step by its rank, not by its number: the lowest indigo step becomes #fcfcff, the next #f2f0ff. A
 * step beyond the end of its list maps to itself. Where ramps share a colour, the later pair wins.
 */
const otherOf = new Map(
  otherRamps.flatMap(([ramp, other]) => Object.values(ramp).map((color, step) => [color, other[step] ?? color])),
);

/** Tokens that the scheme leaves as they are. */
const untouched = new Set<string>([
  "fillAccentPrimary",
  "fillAccentSecondary",
  "fillAccentTertiary",
  "fillSecondaryInverse",
  "fillTertiaryInverse",
  "fillCoolPrimary",
  "fillWarmPrimary",
  "fillNeutralPrimary",
  "strokeTertiary",
  "rulePrimary",
  "ruleSecondary",
  "ruleEmphasis",
  "rulePrimaryInverse",
  "ruleSecondaryInverse",
  "ruleEmphasisInverse",
  "interactiveBackgroundSuccessSelectedInverse",
  "surfaceBasePaper",
  "surfaceBaseCement",
  "surfaceBaseChalkboard",
  "surfaceContentPaper",
  "surfaceNavigationPaper",
  "surfaceModalPaper",
  "vorlNavBackgroundPrimaryInverted",
  "vorlNavBackgroundSecondaryInverted",
  "vorlNavIconColorActiveInverted",
  "vorlNavIconColorDefaultInverted",
  "vorlNavTextColorActiveInverted",
  "vorlNavTextColorDefaultInverted",
  "vorlNavTextColorHoverInverted",
  "vorlNavTextColorPressedInverted",
  "vorlNavHighlightColorActiveInverted",
  "vorlNavHighlightColorHoverInverted",
  "vorlNavHighlightColorPressedInverted",
  "vorlChartAreaColorDefault",
  "vorlChartAreaStrokeDefault",
  "vorlAvatarBackgroundColorBlack",
  "vorlAvatarForegroundColorBlack",
  "linkColorTextDefaultSecondary",
  "linkColorTextDefaultInverse",
  "linkColorTextVisitedSecondary",
  "linkColorTextVisitedInverse",
  "linkColorTextHoverSecondary",
  "linkColorTextHoverInverse",
  "linkColorTextPressedSecondary",
  "linkColorTextPressedInverse",
  "linkColorTextDisabledInverse",
  "tagColorBackgroundNeutralOutline",
  "tagColorBackgroundNeutralSolid",
  "tagColorBorderNeutralOutline",
  "tagColorBorderNeutralSolid",
  "tagColorTextNeutralOutline",
  "tagColorTextNeutralSolid",
  "toastColorTextWarning",
  "toastColorCloseIcon",
  "toastColorCloseIconWarning",
  "toastColorLinkDefault",
  "toastColorLinkHover",
  "toastColorLinkPressed",
] satisfies ColorToken[]);

/** Colours that don't follow from their token's, and a few that only this scheme has. */
const own: { [color: string]: readonly [light: string, dark: string] } = {
  fillAccent: ["#FFECE2", "#301201"],
  dividerPrimary: ["#e4e2e6", "#5e5e62"],
  dividerEmphasis: ["#1b1b1e", "#e4e2e6"],
  dividerPrimaryInverse: ["#5e5e62", "#5e5e62"],
  dividerEmphasisInverse: ["#ffffff", "#fefbff"],
  textPrimary: ["#1b1b1e", "#fefbff"],
  interactiveForegroundActionNormal: ["#1b0eb1", "#ffffff"],
  interactiveBackgroundSuccessSelected: ["#CEF9E2", "#003635"],
  colorFeedbackInfoPrimary: ["#1b0eb1", "#1b2e55"],
  currencyInputColorBorderHover: ["#1b0eb1", "#0c064f"],
  dateinputOutlineFocus: ["1px solid #1b0eb1", "1px solid #0d056f"],
  inputColorBorderHover: ["#1b0eb1", "#0c064f"],
  phoneInputColorBorderHover: ["#1b0eb1", "#0c064f"],
  tagColorBackgroundInfoSolid: ["#1b0eb1", "#1b2e55"],
  textareaColorBorderHover: ["#1b0eb1", "#0c064f"],
  toastColorBackgroundSuccess: ["#ffffff", "#ffffff"],
  toastColorBorderSuccess: ["#006766", "#001F1F"],
  toastColorTextBody: ["#1b1b1e", "#1b1b1e"],
};

/** A theme's colours in the second scheme. */
export function inSecondScheme(colors: ColorMap<ColorToken>, mode: "light" | "dark"): ColorMap<ColorToken> {
  // A copy, because the loop writes in place and the theme passed in must keep its colours.
  const recoloured: { [token: string]: string } = { ...colors };
  for (const token in recoloured) {
    // Each token is looked up once, so a replacement that is itself a ramp colour isn't translated
    // again. A token holding the lowest green step becomes #F5FFFF; a colour that is on no ramp
    // stays as it is.
    if (!untouched.has(token)) recoloured[token] = otherOf.get(recoloured[token]!) ?? recoloured[token]!;
  }
  // Applied after the loop, so these hold even for tokens that were just translated: textPrimary
  // has #1b1b1e listed for light and #fefbff for dark. It may also add names that the theme
  // lacked.
  return Object.assign(recoloured, colorsOf(own, mode)) as ColorMap<ColorToken>;
}
