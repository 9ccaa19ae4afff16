import { once } from "es-toolkit";
import type { Theme } from "../Theme";
import { themeDark, themeLight } from "../theme";
import { serifFonts, sohneFonts } from "./fonts";
import { darkImages, lightImages } from "./images";
import { inSecondScheme } from "./palette";

/** The colours are made when somebody sees the theme. In the app nobody does, and its start doesn't wait for them. */
function inOtherColors(theme: Theme, other: Pick<Theme, "fonts" | "images">): Theme {
  const colors = once(() => inSecondScheme(theme.colors, theme.mode));
  return {
    ...theme,
    ...other,
    get colors() {
      return colors();
    },
  };
}

/** The themes that hold until the app sets its own. */
export const testLightTheme = inOtherColors(themeLight, { fonts: serifFonts, images: lightImages });
export const testDarkTheme = inOtherColors(themeDark, { fonts: serifFonts, images: darkImages });

export const testTesmerLightTheme = inOtherColors(themeLight, { fonts: sohneFonts, images: lightImages });
export const testTesmerDarkTheme = inOtherColors(themeDark, { fonts: sohneFonts, images: darkImages });
