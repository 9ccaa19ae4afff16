import { brand } from "./brand";
import { components } from "./components";
import { foundation } from "./foundation";
import { productAreas } from "./productAreas";
import { purposes } from "./purposes";
import { roles } from "./roles";
import { type ColorMap, colorsOf } from "./shades";

/** Every colour token with its value in the light and the dark theme. */
export const shades = { ...foundation, ...roles, ...brand, ...productAreas, ...purposes, ...components };

export type ColorToken = keyof typeof shades;

/** Fonts of charts and of pages outside the app; they travel with the colours. */
const typography = {
  vorlChartLabelFontFamily: "'Söhne', Sohne",
  vorlChartLabelFontWeight: "300",
  vorlChartLabelFontSize: "6",
  vorlChartTooltipFontFamily: "'Söhne', Sohne",
  vorlChartTooltipFontWeightDefault: "300",
  vorlChartTooltipFontWeightBold: "500",
  vorlChartTooltipFontSize: 8,
  fontFamily100: "Sohne, Helvetica, sans-serif",
  fontFamily175: "Sohne, Helvetica, sans-serif",
  fontSize68: "10px",
  fontSize75: "12px",
  fontSize88: "14px",
  fontSize100: "16px",
  fontSize125: "20px",
  fontSize150: "24px",
  fontSize200: "32px",
  fontSize300: "48px",
  fontWeight100: "400",
  fontWeight175: "700",
};

export type Tokens = { colors: ColorMap<ColorToken>; typography: typeof typography };

export const lightTokens: Tokens = { colors: colorsOf(shades, "light"), typography };
export const darkTokens: Tokens = { colors: colorsOf(shades, "dark"), typography };
