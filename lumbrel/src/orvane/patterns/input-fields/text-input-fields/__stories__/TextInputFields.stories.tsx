/*
 * Puts fields in different states on one themed page, so that their look can be compared side by
 * side: empty, filled, wrong, read-only, hidden, masked and counted.
 */
import { ScrollView } from "react-native";
import { useOrvaneTheme } from "../../../../theme/orvaneTheme";
import { InputField } from "../../InputField";
import { BaseTextInputField, TrailingInputAction } from "../BaseTextInputField";
import { TextInputHelpers } from "../TextInputHelpers";

export default { title: "Orvane/patterns/Text input fields" };

/**
 * The values are picked to bring out a state: "123" is too short for an SSN and is judged at once,
 * "1234.5" goes through the currency mask, and the description holds a line break.
 */
export function States() {
  const { colors } = useOrvaneTheme();
  return (
    <ScrollView style={{ backgroundColor: colors.surfaceBasePaper }} contentContainerStyle={{ padding: 24, gap: 4 }}>
      <InputField.Text label="Merchant" placeholder="Where was it?" />
      <InputField.Text label="Note" value="Taxi" required={false} trailingInputAction={TrailingInputAction.CLEAR} />
      <BaseTextInputField textInputHelper={TextInputHelpers.ssn} value="123" forceValidation />
      <InputField.Text label="Card name" value="Travel" editable={false} />
      <InputField.Password label="Password" value="secret" />
      <BaseTextInputField textInputHelper={TextInputHelpers.currencyUSD()} value="1234.5" />
      <InputField.TextArea
        label="Description"
        value={"Three nights near the fair,\nbreakfast included"}
        maxLength={255}
        showCharacterCount
      />
    </ScrollView>
  );
}
