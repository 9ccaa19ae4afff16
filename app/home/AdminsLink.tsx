import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { openScreen } from "../core/navigation/openScreen";

/** The word "admin" within a sentence, which tells who they are. */
export function AdminsLink({ Text = StyledText.BodyMedium }: { Text?: typeof StyledText.BodyMedium }) {
  const { colors } = useTheme();
  return (
    <Text color={colors.action} onPress={() => openScreen("adminsListBottomSheet")}>
      admin
    </Text>
  );
}
