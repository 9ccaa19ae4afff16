import { View } from "react-native";
import { OrvaneIcons } from "../../../foundation/icon";
import { useOrvaneTheme } from "../../../theme/orvaneTheme";
import { IconButton, IconButtonVariant } from "../IconButton";

export default { title: "Orvane/patterns/Icon button" };

export function AllVariants() {
  const { colors } = useOrvaneTheme();
  return (
    <View style={{ flex: 1, gap: 16, padding: 16, backgroundColor: colors.surfaceBasePaper }}>
      {Object.values(IconButtonVariant).map((variant) => (
        <View key={variant} style={{ flexDirection: "row", gap: 16 }}>
          <IconButton variant={variant} Icon={OrvaneIcons.Edit} />
          <IconButton variant={variant} Icon={OrvaneIcons.Edit} disabled />
          <IconButton variant={variant} Icon={OrvaneIcons.Edit} fillBackground />
          <IconButton variant={variant} Icon={OrvaneIcons.Edit} fillBackground disabled />
          <IconButton variant={variant} Icon={OrvaneIcons.Edit} fillBackground iconSize={32} />
        </View>
      ))}
    </View>
  );
}
