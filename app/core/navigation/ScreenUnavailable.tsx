import { Pressable, StyleSheet, View } from "react-native";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";

/** Shown when a screen's code can't be loaded, mostly for lack of a connection. */
export function ScreenUnavailable({ onRetry }: { onRetry(): void }) {
  const { colors, spacing } = useTheme();
  return (
    <View style={[styles.screen, { backgroundColor: colors.background, gap: spacing.spacing3x }]}>
      <StyledText.BodyMedium>This screen could not be loaded.</StyledText.BodyMedium>
      <Pressable role="button" onPress={onRetry} hitSlop={spacing.spacing2x}>
        <StyledText.LabelLarge color={colors.interactiveForegroundActionNormal}>Try again</StyledText.LabelLarge>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, alignItems: "center", justifyContent: "center" } });
