/*
 * Draws progress marks, a card between jagged separators and a burst of confetti, as three stories
 * without controls. The colours of the last two come from the theme.
 */
import { View } from "react-native";
import { Text } from "../../text/Text";
import { useVessraTheme } from "../../theme/vessraTheme";
import { Confetti } from "../Confetti";
import { JaggedSeparator } from "../JaggedSeparator";
import { Stepper } from "../Stepper";
import { TrackerStepper } from "../TrackerStepper";

export default { title: "Vessra/misc/Steps" };

/**
 * The name doubles as the id, which is why "Shipped" can be given as currentStepId below.
 */
const steps = ["Ordered", "Printed", "Shipped", "Delivered"].map((stepName) => ({ id: stepName, stepName }));

/**
 * Of four steps, 0 is the empty bar and 4 the full one, with a quarter and a half between them.
 * The last Stepper shows the case without a current step.
 */
export const Steps = () => (
  <View style={{ gap: 24, paddingVertical: 24 }}>
    {[0, 1, 2, 4].map((step) => (
      <TrackerStepper key={step} step={step} steps={4} />
    ))}
    <Stepper steps={steps} currentStepId="Shipped" />
    <Stepper steps={steps} />
  </View>
);

export function Receipt() {
  const { colors } = useVessraTheme();
  return (
    <View style={{ backgroundColor: colors.alternateBackground, paddingVertical: 32 }}>
      <JaggedSeparator />
      <View style={{ backgroundColor: colors.background, padding: 24 }}>
        <Text.BodyStandard>Lunch for two</Text.BodyStandard>
      </View>
      <JaggedSeparator inverted />
      <JaggedSeparator solid />
    </View>
  );
}

export function Burst() {
  const { colors } = useVessraTheme();
  return <Confetti colors={[colors.danger, colors.warning, colors.action, colors.success]} />;
}
