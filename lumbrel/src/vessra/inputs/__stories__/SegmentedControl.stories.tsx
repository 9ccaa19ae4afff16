/*
 * Shows the segmented control with two and three segments, with and without a label, a help text
 * and a border. Each example goes through Control, which holds the selection that the control
 * itself asks its caller for.
 */
import { type ComponentProps, useState } from "react";
import { View } from "react-native";
import { Page } from "~/lumbrel/stories/Page";
import { SegmentedControl } from "../SegmentedControl";

export default { title: "Vessra/SegmentedControl" };

const units = [
  { id: "amount", value: "amount", label: "$" },
  { id: "percentage", value: "percentage", label: "%" },
];
const levels = ["L1", "L2", "L3"].map((label) => ({ id: label, value: label, label }));

/**
 * The handler is left out because Control brings its own.
 */
type ControlProps = Omit<ComponentProps<typeof SegmentedControl>, "onSegmentChange">;

function Control({ selectedSegment, ...props }: ControlProps) {
  // The prop counts for the first render alone; where an example leaves it out, the state starts
  // as undefined.
  const [selected, setSelected] = useState(selectedSegment);
  return <SegmentedControl {...props} selectedSegment={selected} onSegmentChange={(_, index) => setSelected(index)} />;
}

export const Examples = () => (
  <Page isCentred>
    <View style={{ alignSelf: "stretch", gap: 24, padding: 24 }}>
      <Control segments={units} />
      <Control segments={levels} selectedSegment={1} />
      <Control segments={levels} selectedSegment={2} label="Label" helpText="*Helper text goes here" />
      <Control
        segments={levels}
        borderVisible
        label="Very long label text very long label text"
        helpText="*Helper text goes here"
      />
    </View>
  </Page>
);
