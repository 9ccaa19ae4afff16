/*
 * Lays the app's pictures over those of the design system's light and dark themes, and tells the
 * theme's type about them. The app's come last, so a group that both have is the app's.
 */
import type { Theme } from "~/lumbrel/src/theme/Theme";
import { themeDark, themeLight } from "~/lumbrel/src/theme/theme";
import { imagesDarkMode, imagesLightMode } from "./images";

declare module "~/lumbrel/src/theme/Theme" {
  // Optional, since the design system's own themes lack them.
  interface ThemeImages extends Partial<Readonly<typeof imagesLightMode>> {}
}

export const lightTheme: Theme = { ...themeLight, images: { ...themeLight.images, ...imagesLightMode } };
export const darkTheme: Theme = { ...themeDark, images: { ...themeDark.images, ...imagesDarkMode } };
