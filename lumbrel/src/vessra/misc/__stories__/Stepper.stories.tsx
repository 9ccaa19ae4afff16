/*
 * Lets the reader move two steppers by hand. The buttons write one shared step id and both
 * steppers read it, one with short names and one with names of uneven length.
 */
import { useState } from "react";
import { Page } from "~/lumbrel/stories/Page";
import { TextButton } from "../../buttons/TextButton";
import { Stepper } from "../Stepper";

export default { title: "Vessra/Stepper" };

/**
 * Ids count from "1", so the third name gets "3", which matches the ids that the buttons set.
 */
const stepsOf = (...names: string[]) => names.map((stepName, index) => ({ id: String(index + 1), stepName }));

export function Default() {
  const [step, setStep] = useState("1");
  return (
    <Page isCentred>
      {["1", "2", "3"].map((id) => (
        <TextButton.Flat key={id} onPress={() => setStep(id)}>
          {`set step to step ${id}`}
        </TextButton.Flat>
      ))}
      <Stepper steps={stepsOf("step 1", "step 2", "step 3")} currentStepId={step} />
      <Stepper steps={stepsOf("step 1", "step 2 (loooooooooong name)", "step 3 (medium name)")} currentStepId={step} />
    </Page>
  );
}
