import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { TextButton } from "../../buttons/TextButton";
import { ProgressBar } from "../ProgressBar";

export default { title: "Vessra/Progress bar" };

export function Steps() {
  const [step, setStep] = useState(2);
  return (
    <View style={styles.page}>
      <ProgressBar completedStep={step} totalSteps={5} />
      <ProgressBar completedStep={step} totalSteps={5} height={15} />
      <TextButton.Outlined onPress={() => setStep((step + 1) % 6)}>Next step</TextButton.Outlined>
    </View>
  );
}

const styles = StyleSheet.create({ page: { gap: 16, padding: 16 } });
