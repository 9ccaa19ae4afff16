/*
 * Carries a theme to Orvane's components through React context and defines the light and dark
 * values of that design system. The provider puts the theme in, and the hooks and the style
 * factory read it back from the nearest provider above them.
 */
import { createContext, type PropsWithChildren, useContext } from "react";
import type { Theme } from "../../theme/Theme";
import { themedStyles } from "../../theme/themedStyles";
import { darkTokens, lightTokens } from "../foundation/color/tokens";
import { defaultSpacingTheme } from "../foundation/spacing/spacing";
import { defaultTypographyTheme } from "../foundation/typography/typography";

export { defaultSpacingTheme, defaultTypographyTheme };

/** Orvane's themes bring no pictures; its spot illustrations are a table of the component library. */
export const defaultImagesThemeLight = {};
export const defaultImagesThemeDark = {};

/**
 * Without a provider the hook returns this empty object, whatever its type says: spacing is then
 * undefined, and reading a step from it throws.
 */
const OrvaneThemeContext = createContext({} as Theme);

export const OrvaneThemeProvider = ({ theme, children }: PropsWithChildren<{ theme: Theme }>) => (
  <OrvaneThemeContext value={theme}>{children}</OrvaneThemeContext>
);

export const useOrvaneTheme = () => useContext(OrvaneThemeContext);

export const useOrvaneThemeImages = () => useOrvaneTheme().images;

export const createOrvaneThemedStyles = themedStyles(useOrvaneTheme);

export const orvaneThemeLight = {
  name: "ThemeLight",
  mode: "light",
  colors: lightTokens.colors,
  spacing: defaultSpacingTheme,
  typography: defaultTypographyTheme,
  images: defaultImagesThemeLight,
} as const;

/**
 * Spacing and typography come from the light theme by the spread, so a change to them there
 * reaches both modes.
 */
export const orvaneThemeDark = {
  ...orvaneThemeLight,
  name: "ThemeDark",
  mode: "dark",
  colors: darkTokens.colors,
  images: defaultImagesThemeDark,
} as const;
