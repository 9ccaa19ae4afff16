/*
 * Builds the text components, one for each named text style, with a single factory. A component
 * looks its style up in the theme when it renders, so it follows a change of theme, and lays it
 * over the caller's style, with the color prop on top. Two helpers add what a heading or a
 * pressable text needs, judging by the props.
 */
import { mapValues } from "es-toolkit";
import type { Ref } from "react";
import { Text, type TextProps } from "react-native";
import { headingLevel } from "../../../interaction/headingLevel";
import { textLink } from "../../../interaction/textLink";
import { withinItsPlace } from "../../../interaction/withinItsPlace";
import type { defaultTypographyTheme } from "../../foundation/typography/typography";
import { createOrvaneThemedStyles } from "../../theme/orvaneTheme";

/**
 * Taken from the typography theme, so a misspelt or removed style name fails to compile.
 */
type TextStyleName = keyof typeof defaultTypographyTheme;
type StyledTextProps = TextProps & { color?: string; ref?: Ref<Text> };

/**
 * Gives each text style the primary text colour. The style is spread last, so one that names a
 * colour of its own keeps it.
 */
export const useTextStyles = createOrvaneThemedStyles(({ typography, colors }) =>
  mapValues(typography, (style) => ({ color: colors.textPrimary, ...style })),
);

/** Only `color` changes the text's colour, and `style` nothing that the text style sets. */
function createStyledTextComponent(name: TextStyleName) {
  // Worked out once per component: titleSmall and brandTitleLarge get 1, labelLarge and bodySmall
  // get 2. The pattern looks only at the start of the name, so a new style gets 1 only if it
  // begins with title or brandTitle.
  const level = /^(brandT|t)itle/.test(name) ? 1 : 2;
  // The order of the spreads matters: the caller's props override what headingLevel gives, and
  // textLink's override the caller's. In the style list, too, the later entry wins. With
  // bodyMedium, which sets a size of 17 but no margin, a caller's fontSize of 30 is lost and a
  // marginTop of 7 stays. A colour inside style is lost as well, since each text style carries
  // one; without a color prop nothing is laid over that.
  return ({ color, style, ...props }: StyledTextProps) => (
    <Text
      {...headingLevel(props, level)}
      {...props}
      {...textLink(props)}
      style={[withinItsPlace, style, useTextStyles()[name], color ? { color } : undefined]}
    />
  );
}

/** Orvane's texts: one component for each text style of the theme. */
export const StyledText = {
  BrandTitleLarge: createStyledTextComponent("brandTitleLarge"),
  BrandTitleMedium: createStyledTextComponent("brandTitleMedium"),
  BrandTitleSmall: createStyledTextComponent("brandTitleSmall"),
  TitleLarge: createStyledTextComponent("titleLarge"),
  TitleLargeEmphasis: createStyledTextComponent("titleLargeEmphasis"),
  TitleMedium: createStyledTextComponent("titleMedium"),
  TitleMediumEmphasis: createStyledTextComponent("titleMediumEmphasis"),
  TitleSmall: createStyledTextComponent("titleSmall"),
  TitleSmallEmphasis: createStyledTextComponent("titleSmallEmphasis"),
  LabelLarge: createStyledTextComponent("labelLarge"),
  LabelLargeEmphasis: createStyledTextComponent("labelLargeEmphasis"),
  LabelMedium: createStyledTextComponent("labelMedium"),
  LabelMediumEmphasis: createStyledTextComponent("labelMediumEmphasis"),
  LabelSmall: createStyledTextComponent("labelSmall"),
  LabelSmallEmphasis: createStyledTextComponent("labelSmallEmphasis"),
  LabelXSmall: createStyledTextComponent("labelXSmall"),
  LabelXSmallEmphasis: createStyledTextComponent("labelXSmallEmphasis"),
  BodyLarge: createStyledTextComponent("bodyLarge"),
  BodyLargeEmphasis: createStyledTextComponent("bodyLargeEmphasis"),
  BodyLargeItalic: createStyledTextComponent("bodyLargeItalic"),
  BodyMedium: createStyledTextComponent("bodyMedium"),
  BodyMediumEmphasis: createStyledTextComponent("bodyMediumEmphasis"),
  BodyMediumItalic: createStyledTextComponent("bodyMediumItalic"),
  BodySmall: createStyledTextComponent("bodySmall"),
  BodySmallEmphasis: createStyledTextComponent("bodySmallEmphasis"),
  BodySmallItalic: createStyledTextComponent("bodySmallItalic"),
  CurrencyBodyLarge: createStyledTextComponent("currencyBodyLarge"),
  CurrencyBodyLargeEmphasis: createStyledTextComponent("currencyBodyLargeEmphasis"),
  CurrencyBodyMedium: createStyledTextComponent("currencyBodyMedium"),
  CurrencyBodyMediumEmphasis: createStyledTextComponent("currencyBodyMediumEmphasis"),
  CurrencyBodySmall: createStyledTextComponent("currencyBodySmall"),
  CurrencyBodySmallEmphasis: createStyledTextComponent("currencyBodySmallEmphasis"),
  CurrencyBodySmallItalic: createStyledTextComponent("currencyBodySmallItalic"),
  CaptionLarge: createStyledTextComponent("captionLarge"),
  CaptionLargeEmphasis: createStyledTextComponent("captionLargeEmphasis"),
  CaptionSmall: createStyledTextComponent("captionSmall"),
  CaptionSmallEmphasis: createStyledTextComponent("captionSmallEmphasis"),
  CardDataLarge: createStyledTextComponent("cardDataLarge"),
  CardDataMedium: createStyledTextComponent("cardDataMedium"),
  CardDataSmall: createStyledTextComponent("cardDataSmall"),
  AcronymLarge: createStyledTextComponent("acronymLarge"),
  AcronymMedium: createStyledTextComponent("acronymMedium"),
  AcronymSmall: createStyledTextComponent("acronymSmall"),
};
