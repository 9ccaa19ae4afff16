/*
 * Shows a chosen value, or a prompt to choose one, inside a `Field` and calls `onPress` to change
 * it. Locking it drops the press handler and turns the prompt into "None". The arrow shows by
 * default on an unlocked field, unless the caller passes its own `hideNavArrow`.
 */
import type { ReactNode } from "react";
import { Keyboard, StyleSheet, View } from "react-native";
import { Text } from "../text/Text";
import { TextOrElement } from "../text/TextOrElement";
import { useVessraTheme } from "../theme/vessraTheme";
import { Field, type FieldProps } from "./Field";

type SelectionFieldProps = FieldProps & {
  /** Under the value. */
  subValue?: ReactNode;
  placeholder?: string;
};

/** A value that is chosen on another screen. */
export function SelectionField({
  value,
  subValue,
  placeholder = "(Make a selection)",
  onPress,
  testID = "selection field",
  ...field
}: SelectionFieldProps) {
  const { colors } = useVessraTheme();
  const { locked, leftAlign } = field;
  // The keyboard of a field that was being typed in goes away before the caller's handler runs, so
  // it doesn't stay up over what opens.
  const open = () => {
    Keyboard.dismiss();
    onPress?.();
  };
  // Used for the placeholder or "None"; a chosen value is greyed only when locked.
  const emptyColor = locked ? colors.neutralSubNeutral : colors.neutral;
  // The caller's `testID` goes to the value's text, while the row itself is always "select".
  return (
    <Field
      hideNavArrow={!!locked}
      {...field}
      testID="select"
      onPress={onPress && !locked ? open : undefined}
      value={
        <View style={[styles.value, !leftAlign && styles.atEnd]}>
          <TextOrElement
            as={Text.FieldValueStandard}
            color={value ? (locked ? colors.neutralSubNeutral : undefined) : emptyColor}
            numberOfLines={2}
            style={!leftAlign && styles.textAtEnd}
            testID={testID}
          >
            {value || (locked ? "None" : placeholder)}
          </TextOrElement>
          {!!value && <TextOrElement as={Text.Caption}>{subValue}</TextOrElement>}
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  value: { paddingLeft: 8, maxWidth: "100%" },
  atEnd: { alignItems: "flex-end" },
  textAtEnd: { textAlign: "right" },
});
