/*
 * Shows ToggleInputField on, inactive and locked, with the switch's value kept in state.
 */
import { type ComponentProps, useState } from "react";
import { ScrollView } from "react-native";
import { logPress } from "~/lumbrel/stories/logPress";
import { ToggleInputField } from "../ToggleInputField";

export default { title: "Vessra/ToggleInputField" };

function Toggle(props: ComponentProps<typeof ToggleInputField>) {
  const [value, setValue] = useState(props.value);
  // The row has a press handler besides the switch's own, so a press on the label can be told from
  // one on the switch by its log.
  return <ToggleInputField {...props} value={value} onToggle={setValue} onPress={logPress} />;
}

export const Examples = () => (
  <ScrollView>
    <Toggle label="label" value />
    <Toggle label="inactive (can't press)" inactive />
    <Toggle label="locked" locked />
    <Toggle label="locked but value" value locked />
  </ScrollView>
);
