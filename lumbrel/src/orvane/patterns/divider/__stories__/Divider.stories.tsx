import { View } from "react-native";
import { useOrvaneTheme } from "../../../theme/orvaneTheme";
import { StyledText } from "../../styled-text/StyledText";
import { Divider, DividerVariant } from "../Divider";

export default { title: "Orvane/patterns/Divider" };

export function AllVariants() {
  const { colors } = useOrvaneTheme();
  return (
    <View style={{ flex: 1, backgroundColor: colors.surfaceBasePaper }}>
      {Object.values(DividerVariant).map((variant) => (
        <View key={variant}>
          <StyledText.BodyMedium style={{ padding: 24 }}>{variant}</StyledText.BodyMedium>
          <Divider variant={variant} />
          <StyledText.BodyMedium style={{ padding: 24 }}>{variant}, emphasised</StyledText.BodyMedium>
          <Divider variant={variant} isEmphasis />
        </View>
      ))}
    </View>
  );
}
