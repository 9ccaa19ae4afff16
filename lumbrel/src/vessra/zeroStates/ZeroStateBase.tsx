import { isString } from "es-toolkit";
import type { ReactNode } from "react";
import { type StyleProp, type TextStyle, View } from "react-native";
import { Text } from "../text/Text";
import { createVessraThemedStyles, useVessraTheme } from "../theme/vessraTheme";

export type ZeroStateProps = { alternateBackgroundColor?: boolean };

type Props = ZeroStateProps & {
  image?: ReactNode;
  /** A text, or an element that is drawn as it is; so is `text`. */
  title?: ReactNode;
  text?: ReactNode;
  titleStyleOverride?: StyleProp<TextStyle>;
  textStyleOverride?: StyleProp<TextStyle>;
};

/** A picture and a few words in the place of what isn't there. */
export function ZeroStateBase({
  image,
  title,
  text,
  titleStyleOverride,
  textStyleOverride,
  alternateBackgroundColor,
}: Props) {
  const { colors } = useVessraTheme();
  const styles = useStyles();
  const backgroundColor = alternateBackgroundColor ? colors.alternateBackground : colors.background;
  return (
    <View style={[styles.column, { backgroundColor }]}>
      {image}
      {isString(title)
        ? title !== "" && (
            <Text.Title accessibilityRole="header" {...{ "aria-level": 2 }} style={[styles.title, titleStyleOverride]}>
              {title}
            </Text.Title>
          )
        : title}
      {isString(text) ? (
        <Text.BrandParagraph style={[styles.text, textStyleOverride]}>{text}</Text.BrandParagraph>
      ) : (
        text
      )}
    </View>
  );
}

const useStyles = createVessraThemedStyles(({ spacing }) => ({
  column: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
  title: {
    maxWidth: "100%", // else a long word in large letters leaves the screen
    textAlign: "center",
    paddingTop: spacing.defaultMargin,
    paddingBottom: spacing.smallMargin,
    paddingHorizontal: spacing.defaultMargin,
  },
  text: { textAlign: "center", paddingHorizontal: spacing.defaultMargin, paddingVertical: spacing.smallMargin },
}));
