import { useState } from "react";
import { ScrollView } from "react-native";
import { Text } from "../../text/Text";
import { PickerInputField } from "../PickerInputField";

export default { title: "Vessra/inputs/PickerInputField" };

export function Fields() {
  const [budget, setBudget] = useState<string>();
  return (
    <ScrollView>
      <PickerInputField label="Budget" placeholder="Select" value={budget} onPress={() => setBudget("Travel")} />
      <PickerInputField label="Budget" placeholder="Select" isDisabled onPress={() => {}} />
      <PickerInputField label="Budget" value="Travel" subValue="$1,200.00 left" caption="Until June" isDisabled />
      <PickerInputField label="Ship to" value="Ada Lovelace" subValue="12 St James's Square" onPress={() => {}} />
      <PickerInputField label="Delivery method" value="Overnight with a signature at the door" onPress={() => {}} />
      <PickerInputField
        label="Address"
        isCompact
        value="12 St James's Square"
        subValue="Second entrance on the left, behind the yard, and up the stairs to the third floor"
        subValueNumberOfLines={2}
        caption="Checked today"
        onPress={() => {}}
      />
      <PickerInputField
        label={<Text.BodyEmphasis>Elements</Text.BodyEmphasis>}
        value={<Text.BodySmall>shown as they are</Text.BodySmall>}
        isCompact
        hideNavArrow
        hideSeparator
      />
    </ScrollView>
  );
}
