/*
 * Makes the app's text components out of pairs of a font style and a colour token.
 * `createTextComponent` fixes the pair and a heading level once, and the component it returns
 * looks up the current theme at each render, so a change of theme reaches texts already on the
 * screen. `Text` collects the results under the names that callers use. Helpers add the props for
 * headings and links, and the order in which props and styles are merged decides what a caller can
 * override.
 */
import type { Ref } from "react";
import { Text as PlainText, type TextProps } from "react-native";
import { headingLevel } from "../../interaction/headingLevel";
import { textLink } from "../../interaction/textLink";
import { withinItsPlace } from "../../interaction/withinItsPlace";
import type { ColorToken } from "../../orvane/foundation/color/tokens";
import type { defaultTypographyTheme } from "../theme/typography";
import { useVessraTheme } from "../theme/vessraTheme";

/**
 * `ref` is an ordinary prop here and reaches the toolkit's text with the rest of the props.
 */
type VessraTextProps = TextProps & { color?: string; ref?: Ref<PlainText> };

/**
 * Taken from the typography theme, so a font style that doesn't exist there fails to compile.
 */
type FontStyle = keyof typeof defaultTypographyTheme;

/** What stands at the top of a page. Headings in any other font style are those of its sections. */
const pageTitles: readonly FontStyle[] = ["mainPageHeader", "mainPageHeaderScrolled", "subPageHeader", "title"];

/** A text in one of the theme's font styles. Only `color` changes its colour, and `style` nothing that the font style sets. */
export function createTextComponent(fontStyle: FontStyle, colorToken: ColorToken) {
  // The level follows from the font style alone: "title" gives 1, "sectionHeader" gives 2. Whether
  // a text is a heading at all is left to `headingLevel`, which gets the props.
  const level = pageTitles.includes(fontStyle) ? 1 : 2;
  // Each call returns a new component type. Call it once, at module level: done while rendering,
  // it would make React mount the text afresh every time.
  return ({ color, style, ...props }: VessraTextProps) => {
    const { fonts, colors } = useVessraTheme();
    // Later entries win. A caller's `style` can thus override `withinItsPlace` but not the font
    // style, and a colour in it has no effect. For a caption with `{ color: "red", fontSize: 20,
    // fontWeight: "600" }` the size stays at 11 and the colour is the token's, while the weight is
    // 600. `||` makes an empty `color` fall back to the token as well.
    const textStyle = [withinItsPlace, style, fonts[fontStyle], { color: color || colors[colorToken] }];
    // The order matters here too: the caller's props override those from `headingLevel`, and those
    // from `textLink` override the caller's. `style` comes last, so that neither helper can
    // replace the merged one. Both see the props without `color` and `style`, which were taken out
    // above.
    return <PlainText {...headingLevel(props, level)} {...props} {...textLink(props)} style={textStyle} />;
  };
}

/** Vessra's text components, each with its own role on the screen. */
export const Text = {
  MainPageHeader: createTextComponent("mainPageHeader", "basic"),
  MainPageHeaderScrolled: createTextComponent("mainPageHeaderScrolled", "basic"),
  SubPageHeader: createTextComponent("subPageHeader", "basic"),
  SubPageHeaderMain: createTextComponent("subPageHeaderMain", "basic"),
  SubPageHeaderSub: createTextComponent("subPageHeaderSub", "basicSoft"),
  ListHeader: createTextComponent("listHeader", "neutralStrong"),
  SectionHeader: createTextComponent("sectionHeader", "basic"),
  TabLabelActive: createTextComponent("tabLabelActive", "basic"),
  TabLabelInactive: createTextComponent("tabLabelInactive", "neutralStrong"),
  Title: createTextComponent("title", "basic"),
  TitleSmall: createTextComponent("titleSmall", "basic"),
  TitleHero: createTextComponent("titleHero", "basic"),
  Caption: createTextComponent("caption", "basicSoft"),
  TagLabel: createTextComponent("tagLabel", "basic"),
  FieldLabel: createTextComponent("fieldLabel", "basicSoft"),
  FieldValueStandard: createTextComponent("fieldValueStandard", "basic"),
  FieldValueStandardSoft: createTextComponent("fieldValueStandardSoft", "basicSoft"),
  FieldValueSelected: createTextComponent("fieldValueSelected", "basic"),
  FieldValueMain: createTextComponent("fieldValueMain", "basic"),
  FieldValueSub: createTextComponent("fieldValueSub", "basicSoft"),
  FieldValueSubItalicized: createTextComponent("fieldValueSubItalicized", "basicSoft"),
  FieldValueSubEmphasized: createTextComponent("fieldValueSubEmphasized", "basicSoft"),
  GraphAxisLabel: createTextComponent("graphAxisLabel", "basicSoft"),
  AmountHero: createTextComponent("amountHero", "basic"),
  AmountHeroLight: createTextComponent("amountHeroLight", "basic"),
  AmountStandard: createTextComponent("amountStandard", "basic"),
  AmountMain: createTextComponent("amountMain", "basic"),
  AmountSummary: createTextComponent("amountSummary", "basic"),
  AmountLarge: createTextComponent("amountLarge", "basic"),
  ButtonLabel: createTextComponent("buttonLabel", "basic"),
  ButtonLabelStandardSentence: createTextComponent("buttonLabelStandardSentence", "basic"),
  ButtonLabelSmallSentence: createTextComponent("buttonLabelSmallSentence", "basic"),
  ButtonLabelNumPad: createTextComponent("buttonLabelNumPad", "basic"),
  CardDataSmall: createTextComponent("cardDataSmall", "basic"),
  CardDataLarge: createTextComponent("cardDataLarge", "neutralStrong"),
  CardNumberLarge: createTextComponent("cardNumberLarge", "basic"),
  CardBack: createTextComponent("cardBack", "neutralSoft"),
  BodyEmphasis: createTextComponent("bodyEmphasis", "basic"),
  BodyStandard: createTextComponent("bodyStandard", "basic"),
  BodySmall: createTextComponent("bodySmall", "basic"),
  BodySmallEmphasis: createTextComponent("bodySmallEmphasis", "basic"),
  BrandParagraph: createTextComponent("brandParagraph", "basic"),
  BrandSentence: createTextComponent("brandSentence", "basic"),
  BrandHeaderLarge: createTextComponent("brandHeaderLarge", "basic"),
  Badge: createTextComponent("badge", "background"),
  AvatarLabelSmall: createTextComponent("avatarLabelSmall", "background"),
  AvatarLabelStandard: createTextComponent("avatarLabelStandard", "background"),
  AvatarLabelHero: createTextComponent("avatarLabelHero", "background"),
};
