import type { ReactNode } from "react";
import type { TextStyle } from "react-native";
import type { ColorToken } from "../orvane/foundation/color/tokens";
import type { defaultSpacingTheme as orvaneSpacing } from "../orvane/foundation/spacing/spacing";
import type { defaultTypographyTheme as orvaneTypography } from "../orvane/foundation/typography/typography";
import type { defaultImagesThemeLight } from "../vessra/theme/images";
import type { defaultTypographyTheme as vessraFonts } from "../vessra/theme/typography";

type Styles<Name extends string> = { readonly [name in Name]: TextStyle };

/** The record that every theme context holds: the values of both design systems at once. */
export type Theme<Spacing = typeof orvaneSpacing> = {
  readonly name: string;
  readonly mode: "light" | "dark";
  readonly colors: { readonly [token in ColorToken]: string };
  readonly spacing: Spacing;
  /** Orvane's text styles. */
  readonly typography: Styles<keyof typeof orvaneTypography>;
  /** Vessra's font styles. */
  readonly fonts: Styles<keyof typeof vessraFonts>;
  readonly images: ThemeImages;
};

/** Groups of pictures. The app adds groups of its own here, by declaring this interface once more. */
export interface ThemeImages {
  /** Pictures that a screen places unchanged. */
  readonly zeroState: { readonly [picture in keyof (typeof defaultImagesThemeLight)["zeroState"]]: ReactNode };
}
