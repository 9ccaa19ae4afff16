import { createContext, type PropsWithChildren, useContext } from "react";
import { OrvaneThemeProvider, orvaneThemeDark, orvaneThemeLight } from "../orvane/theme/orvaneTheme";
import {
  type VessraTheme,
  VessraThemeProvider,
  defaultSpacingTheme as vessraMargins,
  vessraThemeDark,
  vessraThemeLight,
} from "../vessra/theme/vessraTheme";
import { perTheme } from "./perTheme";
import type { Theme } from "./Theme";

/** Where both design systems have a value, Orvane's holds. */
const combined = (
  vessra: typeof vessraThemeLight | typeof vessraThemeDark,
  orvane: Omit<Theme, "fonts" | "images"> & { images: object },
): Theme => ({
  ...orvane,
  fonts: vessra.fonts,
  images: { ...vessra.images, ...orvane.images },
});

export const themeLight = combined(vessraThemeLight, orvaneThemeLight);
export const themeDark = combined(vessraThemeDark, orvaneThemeDark);

const ThemeContext = createContext({} as Theme);

export const useTheme = () => useContext(ThemeContext);

export const useThemeImages = () => useTheme().images;

// One copy for each theme: a new one on every render would build all of Vessra's style sheets anew.
const withVessraMargins = perTheme((theme: Theme): VessraTheme => ({ ...theme, spacing: vessraMargins }));

/** Shows everything below it in a theme: the app's screens and the components of both design systems. */
export function ThemeProvider({ theme, children }: PropsWithChildren<{ theme: Theme }>) {
  return (
    <ThemeContext value={theme}>
      <OrvaneThemeProvider theme={theme}>
        <VessraThemeProvider theme={withVessraMargins(theme)}>{children}</VessraThemeProvider>
      </OrvaneThemeProvider>
    </ThemeContext>
  );
}

export { ThemeProvider as Provider };
