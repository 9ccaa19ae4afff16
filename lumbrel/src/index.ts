/**
 * The design systems' public names in one place, for the app's screens. Each name has one meaning here, also where both
 * systems have a thing of that name. The design systems themselves take their parts directly.
 */

// Small widgets
export { useHardwareBackPress } from "./interaction/useHardwareBackPress";
// Text and money
export { centsToDollar, formatUsCurrency } from "./money/cents";
export { ArithmeticOpType, FormattedCurrency } from "./money/FormattedCurrency";
export { formatCurrency } from "./money/formatting";
// Artwork
export { OrvaneIconNames, OrvaneIcons } from "./orvane/foundation/icon";
export { StyledText } from "./orvane/patterns/styled-text/StyledText";
// Themes
export {
  testDarkTheme,
  testLightTheme,
  testTesmerDarkTheme,
  testTesmerLightTheme,
} from "./theme/defaultThemes/defaultThemes";
export { Provider, ThemeProvider, themeDark, themeLight, useTheme, useThemeImages } from "./theme/theme";

// Avatars and loading
export { Avatar } from "./vessra/Avatar/Avatar";
export { AvatarSize, getAvatarSize } from "./vessra/Avatar/AvatarSize";
// Fields
export { FieldSeparator } from "./vessra/fields/FieldSeparator";
export { TextInputField } from "./vessra/fields/TextInputField";
export { TextInputMask } from "./vessra/inputs/TextInputMask";
export { LoadingIndicator } from "./vessra/LoadingIndicator/LoadingIndicator";
export { NavArrow } from "./vessra/misc/NavArrow";
export { TesmerCardPattern } from "./vessra/resources/card-patterns/TesmerCardPattern";
export { ExpandCollapseArrowIcon } from "./vessra/resources/icons/ExpandCollapseArrowIcon";
export { ExpandCollapseIcon } from "./vessra/resources/icons/ExpandCollapseIcon";
export { JaggedSeparatorIcon } from "./vessra/resources/icons/JaggedSeparatorIcon";
export { NotchIcon } from "./vessra/resources/icons/NotchIcon";
export { RavadurLogoWordmark } from "./vessra/resources/icons/RavadurLogoWordmark";
export { TesmerLogoWordmark } from "./vessra/resources/icons/TesmerLogoWordmark";
export { ZuruzudarurLogoWordmark } from "./vessra/resources/icons/ZuruzudarurLogoWordmark";
export { Text } from "./vessra/text/Text";
export {
  createVessraThemedStyles,
  defaultImagesThemeDark,
  defaultImagesThemeLight,
  defaultSpacingTheme,
  defaultTypographyTheme,
  useVessraTheme,
  useVessraThemeImages,
  VessraThemeProvider,
  vessraThemeDark,
  vessraThemeLight,
} from "./vessra/theme/vessraTheme";
