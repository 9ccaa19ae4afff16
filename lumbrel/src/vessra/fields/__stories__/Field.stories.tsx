/*
 * Shows Field with help, validation and separator options. Most rows pass label and value as ready
 * elements; the last passes its label as a plain string and asks for the arrow explicitly, without
 * having an onPress.
 */
import { ScrollView } from "react-native";
import { Text } from "../../text/Text";
import { Field } from "../Field";

export default { title: "Vessra/Field" };

const label = <Text.FieldLabel>Corvena</Text.FieldLabel>;
const value = (text: string) => <Text.FieldValueStandard>{text}</Text.FieldValueStandard>;

export const Examples = () => (
  <ScrollView>
    <Field label={label} value={value("Corvena")} />
    <Field label={label} value={value("with")} helpMessage="help message" />
    <Field label={label} value={value("with")} validationMessage="validation message" />
    <Field label={label} value={value("hidden separator")} hideSeparator />
    <Field label="Corvena" value={value("With nav arrow")} hideNavArrow={false} />
  </ScrollView>
);
