import { StyleSheet, View } from "react-native";
import { Auth } from "~/authentication/Auth";
import { useSignInMachine } from "~/authentication/useSignInMachine";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { ScreenUnavailable } from "../core/navigation/ScreenUnavailable";

/** Shown while the signed-in user's data load, and offers to try again when that failed. */
export function SplashScreen() {
  const { colors } = useTheme();
  const { event } = useSignInMachine();
  if (event.type === "ERROR") {
    return <ScreenUnavailable onRetry={() => Auth.stateMachineService.send({ type: "APP_RELAUNCHED" })} />;
  }
  return (
    <View style={[styles.fill, { backgroundColor: colors.background }]}>
      <LoadingIndicator size="large" type="flubber" />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
