import { StyleSheet, View } from "react-native";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { useObservable } from "~/platform/observable";
import { MainPageProfileHeader } from "../core/headers/MainPageProfileHeader";
import { loggedInUser } from "../user/loggedInUser";

export function HomeScreen() {
  const { colors, spacing } = useTheme();
  const user = useObservable(loggedInUser);
  return (
    <View style={styles.fill}>
      <MainPageProfileHeader title={`Hello, ${user?.displayName}`} numberOfLines={2} />
      <StyledText.BodyMedium color={colors.textSecondary} style={{ paddingHorizontal: spacing.spacing3x }}>
        {user?.company?.name}
      </StyledText.BodyMedium>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
