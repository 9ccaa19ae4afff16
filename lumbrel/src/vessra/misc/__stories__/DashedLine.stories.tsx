/*
 * Shows DashedLine on the theme's own background and on a red one that makes the gaps visible.
 */
import { ScrollView } from "react-native";
import { DashedLine } from "../DashedLine";

export default { title: "Vessra/DashedLine" };

export const Examples = () => (
  <ScrollView contentContainerStyle={{ gap: 24, paddingVertical: 24 }}>
    <DashedLine />
    <DashedLine backgroundColor="red" />
  </ScrollView>
);
