/*
 * Shows the three parts of a name and counts the characters of the whole below them. The parent
 * owns the names: each field reports its own part through onChange, and the new text appears once
 * it comes back in the names prop.
 */
import { StyleSheet, View } from "react-native";
import { FieldSection, FieldSeparator, Text, TextInputField, useTheme } from "~/lumbrel/src";
import { fullNameOf, longestName, type Names, nameProblem } from "./names";

type NameFieldsProps = {
  names: Names;
  onFile?: Names;
  onChange(names: Partial<Names>): void;
  locked?: boolean;
};

/** Somebody's names, and how much of a card's line they take. */
export function NameFields({ names, onFile, onChange, locked }: NameFieldsProps) {
  const { colors } = useTheme();
  // Parts are trimmed and empty ones skipped before they are joined, so "José", "M" and "Osei"
  // count as 11, with two spaces.
  const { length } = fullNameOf(names);
  // Typing isn't stopped at the limit. The excess only turns the line red here, and canSaveNames
  // is what refuses a changed name of that length.
  const isTooLong = length > longestName;
  // A part that equals the one on file shows no message, even with an accent in it. Without onFile
  // each part is checked.
  const field = (part: keyof Names, label: string, placeholder: string) => ({
    label,
    placeholder: locked ? "" : placeholder,
    value: names[part],
    // Only the edited part is passed on, so the parent has to merge it into the others.
    onChangeText: (text: string) => onChange({ [part]: text }),
    validationMessage: names[part] === onFile?.[part] ? undefined : nameProblem(names[part]),
    inline: true,
    locked,
  });
  return (
    <>
      <FieldSection title="Personal information">
        <TextInputField.Standard
          {...field("firstName", "First name", "Enter first name")}
          required={!names.firstName}
          autoComplete="given-name"
        />
        <TextInputField.Standard {...field("middleInitial", "Middle initial", "Enter initial")} maxLength={1} />
        <TextInputField.Standard
          {...field("lastName", "Last name", "Enter last name")}
          required={!names.lastName}
          autoComplete="family-name"
          hideSeparator
        />
      </FieldSection>
      {isTooLong && <FieldSeparator color={colors.danger} />}
      <View style={styles.count}>
        <Text.Caption>
          {isTooLong && <Text.Caption color={colors.danger}>* </Text.Caption>}
          {`${length}/${longestName} characters`}
        </Text.Caption>
      </View>
    </>
  );
}

const styles = StyleSheet.create({ count: { paddingHorizontal: 24, paddingTop: 8 } });
