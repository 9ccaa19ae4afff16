/*
 * Puts the different fields together in sections, as a form would, to show how they look next to
 * each other. The first story keeps a switch and a note in state so that they respond; the second
 * shows questions with and without an answer, and a disabled one.
 */
import { useState } from "react";
import { ScrollView } from "react-native";
import { NavigationButton } from "../../buttons/NavigationButton";
import { useVessraTheme } from "../../theme/vessraTheme";
import { FieldSection } from "../FieldSection";
import { LongTextInputField } from "../LongTextInputField";
import { NoteField } from "../NoteField";
import { QuestionInputField } from "../QuestionInputField";
import { SelectionField } from "../SelectionField";
import { ToggleAmountField } from "../ToggleAmountField";
import { ToggleInputField } from "../ToggleInputField";

export default { title: "Vessra/fields/Forms" };

/**
 * Does nothing, but gives the rows a press handler.
 */
const press = () => {};

export function Sections() {
  const { colors } = useVessraTheme();
  // Both switches share this one value, so a press on either flips the two together and also shows
  // or hides the amount row, where 5000 cents read as $50.00.
  const [isOn, setOn] = useState(true);
  // Belongs to the editable note only; the locked one below it has a fixed text and no handler.
  const [note, setNote] = useState("");
  return (
    <ScrollView style={{ backgroundColor: colors.alternateBackground }}>
      <FieldSection title="Budget" required RightComponent={<NavigationButton.Edit />} isSubsection>
        <SelectionField label="Owner" onPress={press} />
        <SelectionField label="Owner" value="Ada Lovelace" subValue="Manager" onPress={press} />
        <SelectionField label="Owner" locked />
        <SelectionField label="Owner" value="Ada Lovelace" leftAlign onPress={press} />
        <ToggleInputField label="Recurring" value={isOn} onToggle={setOn} />
        <ToggleAmountField
          label="Warn me"
          enabled={isOn}
          onToggle={setOn}
          amountTitle="Below"
          amountValue={5000}
          navToAmount={press}
        />
      </FieldSection>
      <FieldSection title="More" hideSeparator>
        <LongTextInputField
          label="Purpose"
          onPress={press}
          text="Everything that the team needs on its way to the fair and back"
        />
        <LongTextInputField label="Purpose" onPress={press} />
        <NoteField note={note} onNoteChanged={setNote} />
        <NoteField note="Nobody can change this" customLabel="Reason" locked />
      </FieldSection>
    </ScrollView>
  );
}

/**
 * The last question keeps its onPress although it is disabled, so the story shows the disabled
 * state with all else in place.
 */
export const Questions = () => (
  <ScrollView>
    <QuestionInputField question="What happened?" valuePlaceholder="Choose an answer" onPress={press} />
    <QuestionInputField
      question="When?"
      value="Yesterday"
      subValue="March 5"
      caption="In the evening"
      onPress={press}
    />
    <QuestionInputField question="Where?" value="Here" disabled onPress={press} />
  </ScrollView>
);
