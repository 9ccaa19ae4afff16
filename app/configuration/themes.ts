import { testDarkTheme, testLightTheme } from "~/lumbrel/src/theme/defaultThemes/defaultThemes";
import type { Theme } from "~/lumbrel/src/theme/Theme";

const defaultThemes: { lightTheme: Theme; darkTheme: Theme } = { lightTheme: testLightTheme, darkTheme: testDarkTheme };

/** The two themes in which the app is shown. */
export const Themes = { ...defaultThemes };

export function setThemes(themes: Partial<typeof Themes>): void {
  Object.assign(Themes, defaultThemes, themes);
}
