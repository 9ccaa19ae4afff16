import { type StyleProp, StyleSheet, type TextStyle } from "react-native";
import { useVessraTheme } from "../theme/vessraTheme";
import { TextInputFieldBase, type TextInputFieldProps } from "./TextInputFieldBase";

type StandardProps = TextInputFieldProps & { valueStyleOverride?: StyleProp<TextStyle> };

function Standard({ style, valueStyleOverride, ...props }: StandardProps) {
  const { fonts, colors } = useVessraTheme();
  return (
    <TextInputFieldBase
      {...props}
      // Flat, since a style sheet's entry would lose against the plain ones before it.
      style={StyleSheet.flatten([
        style,
        fonts.fieldValueStandard,
        { color: colors.basic, padding: 0 },
        valueStyleOverride,
      ])}
    />
  );
}

function Hero({ style, ...props }: TextInputFieldProps) {
  const { fonts, colors } = useVessraTheme();
  return (
    <TextInputFieldBase
      placeholderTextColor={colors.neutral}
      {...props}
      style={[style, fonts.title, { color: colors.basic, padding: 0 }]}
    />
  );
}

/** Vessra's rows for typing text: a label, the text and what there is to say about it. */
export const TextInputField = { Standard, NoLabel: Standard, Hero, HeroNoLabel: Hero };

export default TextInputField;
