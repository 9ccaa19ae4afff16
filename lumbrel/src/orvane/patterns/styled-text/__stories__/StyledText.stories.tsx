/*
 * Shows each text style under its own name by walking through StyledText, so a style added there
 * appears here by itself.
 */
import { ScrollView } from "react-native";
import { Page } from "~/lumbrel/stories/Page";
import { StyledText } from "../StyledText";

export default { title: "Orvane/patterns/StyledText" };

export const _Default = () => (
  <Page ground="surfaceBasePaper">
    <ScrollView contentContainerStyle={{ gap: 16, padding: 16 }}>
      {Object.entries(StyledText).map(([name, Member]) => (
        <Member key={name}>{name}</Member>
      ))}
    </ScrollView>
  </Page>
);
