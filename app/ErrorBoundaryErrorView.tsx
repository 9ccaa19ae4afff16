import { Pressable, StyleSheet, Text, View } from "react-native";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { CodePushManager } from "./configuration/registries";

/** Has only the theme to stand on. White in both modes, as nothing is known of what failed. */
export function ErrorBoundaryErrorView() {
  const { spacing, typography } = useTheme();
  return (
    <View style={[styles.screen, { paddingHorizontal: spacing.spacing3x, gap: spacing.spacing3x }]}>
      <Text style={typography.titleMediumEmphasis}>We’re experiencing technical difficulties</Text>
      <Text style={typography.bodyMedium}>
        We need to restart the app as we work to fix this. Thank you for your patience.
      </Text>
      <Pressable role="button" onPress={() => CodePushManager.restart()}>
        <Text style={typography.labelMediumEmphasis}>Restart</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, justifyContent: "center", backgroundColor: "#ffffff" },
});
