import { StyleSheet, Text, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { useObservable } from "~/platform/observable";
import { loggedInUser } from "../user/loggedInUser";

export function HomeScreen() {
  const { colors, spacing, typography } = useTheme();
  const { top } = useSafeAreaInsets();
  const user = useObservable(loggedInUser);
  return (
    <View style={[styles.fill, { paddingTop: top + spacing.spacing4x, paddingHorizontal: spacing.spacing3x }]}>
      <Text style={[typography.titleMediumEmphasis, { color: colors.textPrimary }]}>Hello, {user?.displayName}</Text>
      <Text style={[typography.bodyMedium, { color: colors.textSecondary }]}>{user?.company?.name}</Text>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
