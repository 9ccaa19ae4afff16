import { Pressable, StyleSheet, Text, View } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";

/** Shown when a screen's code can't be loaded, mostly for lack of a connection. */
export function ScreenUnavailable({ onRetry }: { onRetry(): void }) {
  const { colors, spacing, typography } = useTheme();
  return (
    <View style={[styles.screen, { backgroundColor: colors.background, gap: spacing.spacing3x }]}>
      <Text style={[typography.bodyMedium, { color: colors.textPrimary }]}>This screen could not be loaded.</Text>
      <Pressable role="button" onPress={onRetry} hitSlop={spacing.spacing2x}>
        <Text style={[typography.labelLarge, { color: colors.interactiveForegroundActionNormal }]}>Try again</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, alignItems: "center", justifyContent: "center" } });
