import { ScrollView, View } from "react-native";
import { OrvaneIcons } from "../../../foundation/icon";
import { useOrvaneTheme } from "../../../theme/orvaneTheme";
import { CommonButton } from "../CommonButton";

export default { title: "Orvane/patterns/Common button" };

export function AllMembers() {
  const { colors } = useOrvaneTheme();
  return (
    <ScrollView style={{ backgroundColor: colors.surfaceBasePaper }} contentContainerStyle={{ padding: 16, gap: 12 }}>
      {Object.entries(CommonButton).map(([name, Member]) => (
        <View key={name} style={{ flexDirection: "row", flexWrap: "wrap", gap: 8 }}>
          <Member>{name}</Member>
          <Member disabled>Disabled</Member>
          <Member Icon={OrvaneIcons.Add}>With an icon</Member>
        </View>
      ))}
      <CommonButton.ActionEmphasis>
        A label that is far too long for one line of a phone's screen
      </CommonButton.ActionEmphasis>
    </ScrollView>
  );
}
