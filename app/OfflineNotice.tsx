/*
 * Draws a bar with a short message while the connection is gone, and nothing otherwise.
 */
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { useIsConnected } from "~/platform/connection";

/** Stands below every screen while there is no connection, so that nobody wonders why nothing loads. */
export function OfflineNotice() {
  const { colors, spacing } = useTheme();
  // The inset is added to the lower padding, so an inset of 34 makes the bar 34 taller and keeps
  // the text above it.
  const { bottom } = useSafeAreaInsets();
  // The return follows the last hook, so every render calls the same hooks.
  if (useIsConnected()) return null;
  return (
    <View
      role="status"
      style={[
        styles.bar,
        {
          backgroundColor: colors.alternateBackground,
          paddingTop: spacing.spacing1x,
          paddingBottom: spacing.spacing1x + bottom,
        },
      ]}
    >
      <StyledText.LabelSmall>No internet connection</StyledText.LabelSmall>
    </View>
  );
}

const styles = StyleSheet.create({ bar: { alignItems: "center" } });
