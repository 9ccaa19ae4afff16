/*
 * Shows two progress bars, one of the default height and one 15 high, that follow the same count
 * of steps. Two buttons move the count by one, and the limits of 0 and 5 make a further press at
 * either end do nothing.
 */
import { useState } from "react";
import { ScrollView } from "react-native";
import { TextButton } from "../../buttons/TextButton";
import { Text } from "../../text/Text";
import { ProgressBar } from "../ProgressBar";

export default { title: "Vessra/ProgressBar" };

export function Default() {
  const [completed, setCompleted] = useState(0);
  return (
    <ScrollView contentContainerStyle={{ gap: 40, paddingHorizontal: 16, paddingTop: 40 }}>
      <Text.Title>Progress Bar (5 Steps)</Text.Title>
      <ProgressBar completedStep={completed} totalSteps={5} />
      <Text.Title>Progress Bar W/ Height (5 Steps)</Text.Title>
      <ProgressBar completedStep={completed} totalSteps={5} height={15} />
      <TextButton.Flat onPress={() => setCompleted(Math.min(completed + 1, 5))}>Increase progress</TextButton.Flat>
      <TextButton.Flat onPress={() => setCompleted(Math.max(completed - 1, 0))}>Decrease progress</TextButton.Flat>
    </ScrollView>
  );
}
