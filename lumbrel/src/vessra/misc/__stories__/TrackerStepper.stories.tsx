/*
 * Moves a four-step tracker by its buttons. A press sets the number that the tracker reads, which
 * starts at 1, and the full-width View with its padding gives the bar a width to fill.
 */
import { useState } from "react";
import { View } from "react-native";
import { Page } from "~/lumbrel/stories/Page";
import { TextButton } from "../../buttons/TextButton";
import { TrackerStepper } from "../TrackerStepper";

export default { title: "Vessra/TrackerStepper" };

export function Default() {
  const [step, setStep] = useState(1);
  return (
    <Page isCentred>
      {[1, 2, 3, 4].map((next) => (
        <TextButton.Flat key={next} onPress={() => setStep(next)}>
          {`set step to step ${next}`}
        </TextButton.Flat>
      ))}
      <View style={{ width: "100%", paddingHorizontal: 24 }}>
        <TrackerStepper step={step} steps={4} />
      </View>
    </Page>
  );
}
