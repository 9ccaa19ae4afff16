import type { Theme } from "../Theme";
import { themeDark, themeLight } from "../theme";
import { serifFonts, sohneFonts } from "./fonts";
import { darkImages, lightImages } from "./images";
import { inSecondScheme } from "./palette";

/** The themes that hold until the app sets its own. */
export const testLightTheme: Theme = {
  ...themeLight,
  colors: inSecondScheme(themeLight.colors, "light"),
  fonts: serifFonts,
  images: lightImages,
};

export const testDarkTheme: Theme = {
  ...themeDark,
  colors: inSecondScheme(themeDark.colors, "dark"),
  fonts: serifFonts,
  images: darkImages,
};

export const testTesmerLightTheme: Theme = { ...testLightTheme, fonts: sohneFonts };
export const testTesmerDarkTheme: Theme = { ...testDarkTheme, fonts: sohneFonts };
