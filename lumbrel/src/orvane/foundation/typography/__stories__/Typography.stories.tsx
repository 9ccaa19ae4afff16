/*
 * Shows the text styles of the typography scale in a story, each written in its own style. The
 * styles are listed by group, and Catalogue draws each through renderStyle. nameOf turns a style's
 * key into the text shown, so the sample is also its label.
 */
import { upperFirst } from "es-toolkit";
import { StyleSheet, Text, View } from "react-native";
import { Catalogue } from "~/lumbrel/stories/Catalogue";
import { useOrvaneTheme } from "../../../theme/orvaneTheme";
import type { defaultTypographyTheme } from "../typography";

export default { title: "Orvane/foundation/Typography" };

/**
 * Taken from the scale's keys, so a misspelt style in the groups below doesn't compile.
 */
type Style = keyof typeof defaultTypographyTheme;

const groups: { [group: string]: Style[] } = {
  "brand title": ["brandTitleLarge", "brandTitleMedium", "brandTitleSmall"],
  title: ["titleLarge", "titleMedium", "titleSmall", "titleLargeEmphasis", "titleMediumEmphasis", "titleSmallEmphasis"],
  body: [
    "bodyLarge",
    "bodyMedium",
    "bodySmall",
    "bodyLargeEmphasis",
    "bodyMediumEmphasis",
    "bodySmallEmphasis",
    "bodyLargeItalic",
    "bodyMediumItalic",
    "bodySmallItalic",
  ],
  "currency body": [
    "currencyBodyLarge",
    "currencyBodyMedium",
    "currencyBodySmall",
    "currencyBodyLargeEmphasis",
    "currencyBodyMediumEmphasis",
    "currencyBodySmallEmphasis",
    "currencyBodySmallItalic",
  ],
  label: [
    "labelLarge",
    "labelMedium",
    "labelSmall",
    "labelXSmall",
    "labelLargeEmphasis",
    "labelMediumEmphasis",
    "labelSmallEmphasis",
    "labelXSmallEmphasis",
  ],
  caption: ["captionLarge", "captionSmall", "captionLargeEmphasis", "captionSmallEmphasis"],
  "card data": ["cardDataLarge", "cardDataMedium", "cardDataSmall"],
  acronym: ["acronymLarge", "acronymMedium", "acronymSmall"],
};

/** "bodyLargeItalic" is shown as "Body Large - Italic", and labels in capitals, as they are used. */
function nameOf(style: Style): string {
  // A space goes between a small letter and a capital, then a last Emphasis or Italic gets a dash.
  // "labelXSmallEmphasis" becomes "Label XSmall - Emphasis": X and S stay together because both
  // are capitals.
  const words = upperFirst(style.replace(/([a-z])([A-Z])/g, "$1 $2")).replace(/ (Emphasis|Italic)$/, " - $1");
  // Goes by the key's start, so all label styles are covered and no other group is.
  return style.startsWith("label") ? words.toUpperCase() : words;
}

function TypographyListItem({ style }: { style: Style }) {
  // The typography style is read from the current theme, and the colour is added after it so that
  // it wins.
  const { colors, typography } = useOrvaneTheme();
  return (
    <View style={styles.row}>
      <Text style={[typography[style], { color: colors.textPrimary }]}>{nameOf(style)}</Text>
    </View>
  );
}

const renderStyle = (style: Style) => <TypographyListItem style={style} />;

export const _Default = () => <Catalogue groups={groups} renderItem={renderStyle} />;

/**
 * Fixed numbers that need no theme, so one sheet serves all rows.
 */
const styles = StyleSheet.create({ row: { paddingHorizontal: 24, paddingVertical: 16 } });
