import { ScrollView } from "react-native";
import { useOrvaneTheme } from "../../../theme/orvaneTheme";
import { StyledText } from "../StyledText";

export default { title: "Orvane/patterns/Styled text" };

export function AllStyles() {
  const { colors } = useOrvaneTheme();
  return (
    <ScrollView style={{ backgroundColor: colors.surfaceBasePaper }} contentContainerStyle={{ padding: 16, gap: 12 }}>
      {Object.entries(StyledText).map(([name, Member]) => (
        <Member key={name} numberOfLines={1}>
          {name} 1,234.50
        </Member>
      ))}
    </ScrollView>
  );
}
