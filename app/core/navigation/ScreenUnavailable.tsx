import { Pressable, StyleSheet, View } from "react-native";
import { LoadingIndicator } from "~/lumbrel/src/orvane/patterns/loading-indicator/LoadingIndicator";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { useCoreNavigation } from "./useCoreNavigation";

type ScreenUnavailableProps = {
  /** Missing while the code may still come. */
  onRetry?(): void;
  /** Nobody is kept on a screen that they can leave once it is there. */
  mayLeave?: boolean;
};

/** Shown when a screen's code is long in coming or can't be loaded, mostly for lack of a connection. */
export function ScreenUnavailable({ onRetry, mayLeave }: ScreenUnavailableProps) {
  const { colors, spacing } = useTheme();
  const { goBack, canGoBack } = useCoreNavigation();
  return (
    <View style={[styles.screen, { backgroundColor: colors.background, gap: spacing.spacing3x }]}>
      {onRetry ? (
        <StyledText.BodyMedium>This screen could not be loaded.</StyledText.BodyMedium>
      ) : (
        <LoadingIndicator style={{ flexGrow: 0 }} />
      )}
      {onRetry && <TextButton label="Try again" onPress={onRetry} />}
      {mayLeave && canGoBack() && <TextButton label="Go back" onPress={goBack} />}
    </View>
  );
}

function TextButton({ label, onPress }: { label: string; onPress(): void }) {
  const { colors, spacing } = useTheme();
  return (
    <Pressable role="button" onPress={onPress} hitSlop={spacing.spacing2x}>
      <StyledText.LabelLarge color={colors.interactiveForegroundActionNormal}>{label}</StyledText.LabelLarge>
    </Pressable>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, alignItems: "center", justifyContent: "center" } });
