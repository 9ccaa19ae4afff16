/*
 * Shows LongTextInputField without a text and with one. Both get only a press handler, which logs,
 * and no handler for typed text.
 */
import { ScrollView } from "react-native";
import { logPress } from "~/lumbrel/stories/logPress";
import { LongTextInputField } from "../LongTextInputField";

export default { title: "Vessra/LongTextInputField" };

export const Empty = () => (
  <ScrollView>
    <LongTextInputField label="Description" onPress={logPress} />
  </ScrollView>
);

export const Filled = () => (
  <ScrollView>
    <LongTextInputField
      label="Description"
      onPress={logPress}
      text="This is the long text. How do I make it longer? blah, blah, blah..."
    />
  </ScrollView>
);
