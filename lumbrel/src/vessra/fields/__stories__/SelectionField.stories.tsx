/*
 * Shows SelectionField with and without a value, a second value, left alignment and a lock. Of the
 * two rows without a value, one relies on the field's own placeholder and the other passes its
 * own. The locked row gets a press handler too.
 */
import { ScrollView } from "react-native";
import { logPress } from "~/lumbrel/stories/logPress";
import { SelectionField } from "../SelectionField";

export default { title: "Vessra/SelectionField" };

export const Examples = () => (
  <ScrollView>
    <SelectionField label="Label" value="Value" subValue="subValue" onPress={logPress} />
    <SelectionField label="no subvalue" value="Value" onPress={logPress} />
    <SelectionField label="default placeholder" onPress={logPress} />
    <SelectionField label="custom placeholder" placeholder="Custom" onPress={logPress} />
    <SelectionField label="Locked" value="Value" locked onPress={logPress} />
    <SelectionField label="left align" value="Value" leftAlign onPress={logPress} />
    <SelectionField label="leftAlign" value="Value" leftAlign subValue="subValue" onPress={logPress} />
  </ScrollView>
);
