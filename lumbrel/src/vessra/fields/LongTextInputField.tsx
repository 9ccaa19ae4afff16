/*
 * Shows at most two lines of a text inside a `Field` that opens something else when pressed. An
 * empty or missing text gives way to the placeholder, or to "None" when the field is locked.
 */
import { View } from "react-native";
import { Text } from "../text/Text";
import { useVessraTheme } from "../theme/vessraTheme";
import { Field, type FieldProps } from "./Field";

type LongTextInputFieldProps = Omit<FieldProps, "value"> & { text?: string | null; placeholder?: string };

/** The beginning of a text that is edited on another screen. */
export function LongTextInputField({
  text,
  placeholder = "Add note",
  onPress,
  testID = "long text input field",
  ...field
}: LongTextInputFieldProps) {
  const { colors } = useVessraTheme();
  // Both are only read here and stay in `field`, so `Field` still greys its label by them.
  const { locked, inactive } = field;
  // Applies to an unlocked field; a locked one is greyed whether it has a text or not.
  const color = text ? colors.basic : colors.neutral;
  return (
    <Field
      {...field}
      testID={testID}
      onPress={locked || inactive ? undefined : onPress}
      value={
        <View style={{ marginLeft: 8, flexShrink: 1 }} testID={`${testID} field`}>
          <Text.FieldValueStandard color={locked ? colors.neutralSubNeutral : color} numberOfLines={2}>
            {text || (locked ? "None" : placeholder)}
          </Text.FieldValueStandard>
        </View>
      }
    />
  );
}
