/*
 * Shows the picker row from bare placeholder to value, sub value and caption, and repeats that set
 * for the compact, disabled and arrowless forms. No story passes a handler, so the rows only
 * display.
 */
import type { ComponentProps } from "react";
import { ScrollView, StyleSheet } from "react-native";
import { Text } from "../../text/Text";
import { PickerInputField } from "../PickerInputField";

export default { title: "Vessra/Picker Input Field" };

type Props = ComponentProps<typeof PickerInputField>;

/**
 * The set's props are spread last in its rows, so one flag changes them together; children is
 * taken out first and serves as heading. The extra compact row has a line break in its sub value
 * to fill both of the two lines it allows.
 */
const Fields = ({ children, ...props }: Props & { children?: string }) => (
  <>
    {children && <Text.BodyEmphasis style={styles.heading}>{children}</Text.BodyEmphasis>}
    <PickerInputField label="Label" placeholder="Placeholder" {...props} />
    <PickerInputField label="Label" placeholder="Placeholder" value="Value" {...props} />
    <PickerInputField label="Label" placeholder="Placeholder" value="Value" subValue="subvalue" {...props} />
    {props.isCompact && (
      <PickerInputField
        label="Label"
        value="Value"
        subValue={"subvalue\nsubvalueNumberOfLines"}
        subValueNumberOfLines={2}
        isCompact
      />
    )}
    <PickerInputField
      label="Label"
      placeholder="Placeholder"
      value="Value"
      subValue="subvalue"
      caption="caption"
      {...props}
    />
  </>
);

export const Examples = () => (
  <ScrollView contentContainerStyle={styles.content}>
    <Fields />
    <Fields isCompact>Compact:</Fields>
    <Fields isDisabled>Disabled:</Fields>
    <Fields hideNavArrow>Hide Nav Arrow:</Fields>
  </ScrollView>
);

const styles = StyleSheet.create({ content: { paddingHorizontal: 16 }, heading: { paddingTop: 16 } });
