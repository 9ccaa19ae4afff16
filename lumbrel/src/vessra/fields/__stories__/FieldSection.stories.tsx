/*
 * Shows FieldSection around the same sample row, with a required mark, a button at its right, a
 * hidden separator and several children. Neither the row nor the section holds state.
 */
import { ScrollView } from "react-native";
import { logPress } from "~/lumbrel/stories/logPress";
import { SentenceButton } from "../../buttons/SentenceButton";
import { FieldSection } from "../FieldSection";
import { TextInputField } from "../TextInputField";

export default { title: "Vessra/FieldSection" };

/**
 * A component and not a shared element, so each section gets its own instance. The value is fixed,
 * with no handler to change it.
 */
const Account = () => (
  <TextInputField.Standard hideSeparator inline label="BANK ACCOUNT #" placeholder="---" value="482110" />
);

const edit = (
  <SentenceButton.Action isSmall onPress={logPress}>
    Edit
  </SentenceButton.Action>
);

export const Examples = () => (
  <ScrollView>
    <FieldSection title="Title required" required>
      <Account />
    </FieldSection>
    <FieldSection title="Regular Title" hideSeparator>
      <Account />
    </FieldSection>
    <FieldSection title="Title" RightComponent={edit}>
      <Account />
    </FieldSection>
    <FieldSection title="Hide Separator" hideSeparator>
      <Account />
    </FieldSection>
    <FieldSection title="Multiple Children">
      <Account />
      <Account />
      <Account />
    </FieldSection>
  </ScrollView>
);
