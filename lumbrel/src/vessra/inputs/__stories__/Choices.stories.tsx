/*
 * Gathers segmented controls, switches and form fields for viewing side by side. The segments and
 * the first switch respond through local state, while the fields are fixed examples. The switch
 * stories share their content and differ in the platform variant they set beforehand.
 */
import { useState } from "react";
import { View } from "react-native";
import { platformVariant, setPlatformVariant } from "~/platform/device";
import { Field } from "../../fields/Field";
import { Text } from "../../text/Text";
import { SegmentedControl } from "../SegmentedControl";
import { Switch } from "../Switch";

export default { title: "Vessra/inputs/Choices" };

/**
 * The label doubles as id, so the labels of one control must differ.
 */
const segmentsOf = (...labels: string[]) => labels.map((label) => ({ id: label, label, value: label }));

export function Segments() {
  // The first two controls share this index, so a choice in either moves both indicators.
  const [index, setIndex] = useState(1);
  const choose = (_: unknown, next: number) => setIndex(next);
  return (
    <View style={{ gap: 24, paddingTop: 24 }}>
      <SegmentedControl
        segments={segmentsOf("One-time", "Recurring")}
        selectedSegment={index}
        onSegmentChange={choose}
      />
      <SegmentedControl
        label="Split by"
        segments={segmentsOf("$", "%")}
        selectedSegment={index}
        onSegmentChange={choose}
        helpText="The rest stays with you"
        borderVisible
      />
      <SegmentedControl segments={segmentsOf("W", "M", "Q", "Y")} selectedSegment={3} onSegmentChange={choose} />
    </View>
  );
}

/**
 * The first switch can be turned; the second is held at off, and the last shows the disabled look
 * while on.
 */
function SwitchFields() {
  const [isOn, setOn] = useState(true);
  return (
    <>
      <Field label="Notify me" value={<Switch value={isOn} onValueChange={setOn} />} />
      <Field label="Off" value={<Switch value={false} />} />
      <Field label="Disabled" inactive value={<Switch value disabled />} />
    </>
  );
}

export function SwitchesOnAndroid() {
  // Set while rendering and before SwitchFields is drawn, because Switch reads the variant during
  // its own render. An effect would come too late for the first drawing.
  setPlatformVariant("android");
  return <SwitchFields />;
}

export function SwitchesOnIos() {
  // Sets the variant just when it differs.
  if (platformVariant() !== "ios") setPlatformVariant("ios");
  return <SwitchFields />;
}

/**
 * Covers required, locked, validation and help texts and left alignment. The empty handler on Name
 * makes that field pressable without any result.
 */
export const Fields = () => (
  <View>
    <Field
      label="Name"
      required
      onPress={() => {}}
      hideNavArrow={false}
      value={<Text.FieldValueStandard>Ada</Text.FieldValueStandard>}
    />
    <Field
      label="Locked"
      locked
      hideNavArrow={false}
      value={<Text.FieldValueStandard>Fixed</Text.FieldValueStandard>}
    />
    <Field label="Budget" validationMessage="Choose a budget" helpMessage="It pays for this card" />
    <Field label="Left" leftAlign value={<Text.FieldValueStandard>aligned</Text.FieldValueStandard>} />
    <Field label="Help" helpMessage="Below a line" showHelperSeparator hideSeparator />
  </View>
);
