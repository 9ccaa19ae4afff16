/*
 * Carries the theme to Vessra's components through a React context: the provider puts it in, and
 * the hooks and themed styles read it from there. The two constants at the end are Vessra's share
 * of the light and the dark theme.
 */
import { createContext, type PropsWithChildren, useContext } from "react";
import type { Theme } from "../../theme/Theme";
import { themedStyles } from "../../theme/themedStyles";
import { defaultImagesThemeDark, defaultImagesThemeLight } from "./images";
import { defaultSpacingTheme } from "./spacing";
import { defaultTypographyTheme } from "./typography";

export { defaultImagesThemeDark, defaultImagesThemeLight, defaultSpacingTheme, defaultTypographyTheme };

/** The theme as Vessra's components see it: `spacing` is Vessra's margins. */
export type VessraTheme = Theme<typeof defaultSpacingTheme>;

/**
 * Outside a provider the theme is an empty object, not an error. Reading `fonts` there gives
 * undefined, and a `Text` then throws.
 */
const VessraThemeContext = createContext({} as VessraTheme);

export const VessraThemeProvider = ({ theme, children }: PropsWithChildren<{ theme: VessraTheme }>) => (
  <VessraThemeContext value={theme}>{children}</VessraThemeContext>
);

export const useVessraTheme = () => useContext(VessraThemeContext);

export const useVessraThemeImages = () => useVessraTheme().images;

export const createVessraThemedStyles = themedStyles(useVessraTheme);

// Vessra has no colours of its own left: all that components read are Orvane's tokens.
const shared = { colors: {}, spacing: defaultSpacingTheme, fonts: defaultTypographyTheme };

/**
 * The themes differ in name, mode and images. `as const` keeps `mode` the literal "light" instead
 * of any string.
 */
export const vessraThemeLight = {
  ...shared,
  name: "ThemeLight",
  mode: "light",
  images: defaultImagesThemeLight,
} as const;
export const vessraThemeDark = { ...shared, name: "ThemeDark", mode: "dark", images: defaultImagesThemeDark } as const;
