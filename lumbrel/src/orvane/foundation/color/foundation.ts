/*
 * Defines the basic colour tokens as a flat table from token name to shade, picked from the ramps.
 * A shade is either one colour for both modes or a pair with light first and dark second, and
 * colorsOf in shades.ts picks by that position, so swapping a pair swaps the themes without a type
 * error. The groups are declared apart and merged at the end; tokens.ts then spreads the result
 * into the full set. The keys become part of the ColorToken type, so a renamed token fails to
 * compile where its old name is still used as one.
 */
import { amber, black, green, grey, indigo, orange, pale, red, teal, white } from "./ramps";
import type { Shade } from "./shades";

/** What every component is made of. `Inverse` is for the opposite surface, such as a dark bar in the light theme. */

const ink = grey[900];

/**
 * The `satisfies` check makes the compiler read the arrays as pairs and still keeps the exact
 * keys; without it they would widen to string[], which is no Shade. The inverse twins are written
 * by hand, not derived as in roles.ts: textTertiaryInverse mirrors its twin exactly, but
 * textSuccessInverse uses green 200 where a mirror would have 400. Secondary and tertiary text
 * share grey 700 in the light theme and differ in the dark one.
 */
const text = {
  textPrimary: [ink, white],
  textSecondary: [grey[700], grey[100]],
  textTertiary: [grey[700], grey[400]],
  textSuccess: [green[600], green[400]],
  textDanger: [red[600], red[400]],
  textDisabled: [grey[500], grey[600]],
  textPrimaryInverse: [white, ink],
  textSecondaryInverse: [grey[100], grey[700]],
  textTertiaryInverse: [grey[400], grey[700]],
  textSuccessInverse: [green[200], green[600]],
  textDangerInverse: [red[300], red[600]],
  textBlack: black, // it also dims what lies behind a sheet, which must stand out in the dark theme
  textBlackSoft: grey[860],
  textNeutralStrong: grey[800],
  textNeutral: grey[700],
  textNeutralSoft: grey[600],
  textWhite: white,
  textAccent: orange[500],
  textLink: indigo[600],
  textWarning: amber[700],
  textError: red[600],
} satisfies Record<string, Shade>;

/**
 * Apart from iconPrimaryInverse, the inverse icons have one colour for both modes. The primary,
 * secondary, info, success and danger icons are held to a contrast of 3 on page surfaces by
 * tokens.test.ts, where words need 4.5, so an icon colour can't be reused for text unchecked.
 */
const icon = {
  iconPrimary: [ink, white],
  iconSecondary: [grey[700], grey[400]],
  iconInfo: [indigo[600], indigo[300]],
  iconSuccess: [green[600], green[400]],
  iconDanger: [red[600], red[400]],
  iconWarning: [amber[300], amber[200]],
  iconDisabled: [grey[400], grey[700]],
  iconPrimaryInverse: [white, ink],
  iconSecondaryInverse: grey[200],
  iconInfoInverse: indigo[300],
  iconSuccessInverse: green[200],
  iconDangerInverse: red[300],
} satisfies Record<string, Shade>;

/**
 * The neutral fills keep their order in both modes: tertiary lies nearer to primary than secondary
 * does, with white, 100 and 300 in light and 870, 860 and 800 in dark. Several fills are tested as
 * a ground for words, so both halves of a pair count: fillDangerInverse carries white on red 600
 * in light and ink on red 300 in dark.
 */
const fill = {
  fillPrimary: [white, grey[870]],
  fillSecondary: [grey[300], grey[800]],
  fillTertiary: [grey[100], grey[860]],
  fillAccentPrimary: [orange[100], orange[800]],
  fillAccentSecondary: [orange[500], orange[600]],
  fillAccentTertiary: [orange[50], orange[900]],
  fillWarning: [amber[200], amber[700]],
  fillSuccess: [green[100], green[700]],
  fillPrimaryInverse: black,
  fillSecondaryInverse: grey[800],
  fillTertiaryInverse: grey[700],
  fillDangerInverse: [red[600], red[300]],
  fillSuccessInverse: [green[600], green[200]],
  fillInfoInverse: [indigo[600], indigo[400]],
  fillCoolPrimary: pale.blue,
  fillWarmPrimary: orange[25],
  fillNeutralPrimary: grey[50],
} satisfies Record<string, Shade>;

/**
 * The primary line stands out more than the secondary one in both modes, which takes opposite
 * directions on the ramp: grey 300 against 200 on light, 700 against 800 on dark.
 */
const stroke = {
  strokePrimary: [grey[300], grey[700]],
  strokeSecondary: [grey[200], grey[800]],
  strokeTertiary: [white, grey[300]],
  strokeWarning: [amber[300], amber[200]],
  strokeDanger: [red[600], red[400]],
  strokeSuccess: [green[600], green[400]],
  strokePrimaryInverse: grey[800],
  strokeSecondaryInverse: grey[700],
} satisfies Record<string, Shade>;

/**
 * Here the inverse rules are exact mirrors: rulePrimary is 200 and 800, its inverse 800 and 200.
 * Nothing enforces that, so change both entries together.
 */
const rule = {
  rulePrimary: [grey[200], grey[800]],
  ruleSecondary: [grey[100], grey[860]],
  ruleEmphasis: [ink, grey[200]],
  rulePrimaryInverse: [grey[800], grey[200]],
  ruleSecondaryInverse: [grey[860], grey[100]],
  ruleEmphasisInverse: [grey[200], ink],
} satisfies Record<string, Shade>;

/**
 * Success is teal here, not the green of text and icons, while danger and warning match the stroke
 * colours of those names. The teal ramp has just the two steps used here, so another step must
 * first be added in ramps.ts.
 */
const dataViz = {
  dataVizSuccess: [teal[500], teal[700]],
  dataVizDanger: [red[600], red[400]],
  dataVizWarning: [amber[300], amber[200]],
  dataVizNeutral: [grey[700], grey[300]],
  dataVizSecondary: [grey[200], grey[800]],
} satisfies Record<string, Shade>;

/**
 * From normal to pressed the colours move away from the page: action goes from indigo 600 to 800
 * in light, and from 300 to 200 in dark. Some neighbouring states coincide, such as hover and
 * pressed for danger, where the red ramp has no 700 to put between 600 and 800.
 */
const interactiveForeground = {
  interactiveForegroundActionNormal: [indigo[600], indigo[300]],
  interactiveForegroundActionHover: [indigo[700], indigo[200]],
  interactiveForegroundActionPressed: [indigo[800], indigo[200]],
  interactiveForegroundActionDisabled: [indigo[300], grey[700]],
  interactiveForegroundActionNormalInverse: white,
  interactiveForegroundDangerNormal: [red[600], red[300]],
  interactiveForegroundDangerHover: [red[800], red[200]],
  interactiveForegroundDangerPressed: [red[800], red[200]],
  interactiveForegroundDangerDisabled: [red[200], grey[700]],
  interactiveForegroundDangerNormalInverse: white,
  interactiveForegroundSuccessNormal: [green[600], green[400]],
  interactiveForegroundSuccessHover: [green[700], green[300]],
  interactiveForegroundSuccessPressed: [green[800], green[200]],
  interactiveForegroundSuccessDisabled: [green[200], grey[700]],
  interactiveForegroundSuccessNormalInverse: white,
  interactiveForegroundNeutralNormal: [ink, white],
  interactiveForegroundNeutralHover: [grey[800], grey[200]],
  interactiveForegroundNeutralPressed: [grey[700], grey[300]],
  interactiveForegroundNeutralDisabled: [grey[400], grey[700]],
  interactiveForegroundNeutralNormalInverse: [white, ink],
  interactiveForegroundNeutralHoverInverse: [grey[200], grey[800]],
  interactiveForegroundNeutralPressedInverse: [grey[300], grey[860]],
  interactiveForegroundNeutralDisabledInverse: [grey[700], grey[400]],
} satisfies Record<string, Shade>;

/**
 * Names match the foreground tokens by intent and state, and the two are meant to be read
 * together: the normal inverse backgrounds of action, danger and success are tested under their
 * white foregrounds at 4.5. A state may leave the background as it is and show in the foreground
 * alone: hovering an action in light keeps indigo 50 while its words go from 600 to 700. Selected
 * equals pressed for action, but hover for success.
 */
const interactiveBackground = {
  interactiveBackgroundActionNormal: [indigo[50], grey[860]],
  interactiveBackgroundActionHover: [indigo[50], indigo[900]],
  interactiveBackgroundActionPressed: [indigo[100], indigo[800]],
  interactiveBackgroundActionSelected: [indigo[100], indigo[800]],
  interactiveBackgroundActionDisabled: [grey[100], grey[870]],
  interactiveBackgroundActionNormalInverse: [indigo[600], indigo[500]],
  interactiveBackgroundActionHoverInverse: [indigo[700], indigo[600]],
  interactiveBackgroundActionPressedInverse: [indigo[800], indigo[700]],
  interactiveBackgroundActionSelectedInverse: indigo[800],
  interactiveBackgroundActionDisabledInverse: [indigo[200], grey[800]],
  interactiveBackgroundDangerNormal: [red[50], red[900]],
  interactiveBackgroundDangerHover: [red[50], red[900]],
  interactiveBackgroundDangerPressed: [red[100], red[800]],
  interactiveBackgroundDangerDisabled: [grey[100], grey[870]],
  interactiveBackgroundDangerNormalInverse: [red[600], red[500]],
  interactiveBackgroundDangerHoverInverse: red[800],
  interactiveBackgroundDangerPressedInverse: red[900],
  interactiveBackgroundDangerDisabledInverse: [red[200], grey[800]],
  interactiveBackgroundSuccessNormal: [green[25], green[900]],
  interactiveBackgroundSuccessHover: [green[50], green[800]],
  interactiveBackgroundSuccessPressed: [green[100], green[700]],
  interactiveBackgroundSuccessSelected: [green[50], green[800]],
  interactiveBackgroundSuccessDisabled: [grey[100], grey[870]],
  interactiveBackgroundSuccessNormalInverse: [green[600], green[500]],
  interactiveBackgroundSuccessHoverInverse: green[700],
  interactiveBackgroundSuccessPressedInverse: green[800],
  interactiveBackgroundSuccessSelectedInverse: green[700],
  interactiveBackgroundSuccessDisabledInverse: grey[500],
  interactiveBackgroundNeutralNormal: [grey[50], grey[860]],
  interactiveBackgroundNeutralHover: [grey[100], grey[870]],
  interactiveBackgroundNeutralPressed: [grey[200], grey[800]],
  interactiveBackgroundNeutralDisabled: [grey[50], grey[870]],
  interactiveBackgroundNeutralNormalInverse: grey[600],
  interactiveBackgroundNeutralHoverInverse: grey[600],
  interactiveBackgroundNeutralPressedInverse: grey[600],
  interactiveBackgroundNeutralDisabledInverse: grey[500],
  interactiveFocus: [indigo[500], indigo[400]],
  interactiveFocusInverse: indigo[300],
} satisfies Record<string, Shade>;

/**
 * The four paper surfaces are all white in light, so a wrong choice among them shows up in the
 * dark theme alone. There they get lighter from base (950) through content (880) to navigation and
 * modal (850).
 */
const surface = {
  surfaceBasePaper: [white, grey[950]],
  surfaceBaseCement: [grey[50], black],
  surfaceBaseChalkboard: [grey[860], grey[900]],
  surfaceContentPaper: [white, grey[880]],
  surfaceNavigationPaper: [white, grey[850]], // fields and buttons, which a darker one would hide
  surfaceModalPaper: [white, grey[850]],
} satisfies Record<string, Shade>;

/**
 * Keys must stay unique across the groups: a repeated one would silently take the value of the
 * later spread, with no compile error. The group prefixes keep them apart.
 */
export const foundation = {
  ...text,
  ...icon,
  ...fill,
  ...stroke,
  ...rule,
  ...dataViz,
  ...interactiveForeground,
  ...interactiveBackground,
  ...surface,
};
