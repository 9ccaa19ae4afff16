import { mapKeys, mapValues, upperFirst } from "es-toolkit";
import { Text, type TextProps } from "react-native";
import { textLink } from "../../../interaction/textLink";
import { defaultTypographyTheme } from "../../foundation/typography/typography";
import { createOrvaneThemedStyles } from "../../theme/orvaneTheme";

type TextStyleName = keyof typeof defaultTypographyTheme;
export type StyledTextProps = TextProps & { color?: string };

const useTextStyles = createOrvaneThemedStyles(({ typography, colors }) =>
  mapValues(typography, (style) => ({ color: colors.textPrimary, ...style })),
);

/** Only `color` changes the text's colour, and `style` nothing that the text style sets. */
function createStyledTextComponent(name: TextStyleName) {
  return ({ color, style, ...props }: StyledTextProps) => (
    <Text {...props} {...textLink(props)} style={[style, useTextStyles()[name], color ? { color } : undefined]} />
  );
}

/** Orvane's texts: one component for each text style of the theme. */
export const StyledText = mapKeys(
  mapValues(defaultTypographyTheme, (_, name) => createStyledTextComponent(name)),
  (_, name) => upperFirst(name),
) as { [Name in TextStyleName as Capitalize<Name>]: ReturnType<typeof createStyledTextComponent> };
