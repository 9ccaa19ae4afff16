import { useSyncExternalStore } from "react";
import { StyleSheet, View } from "react-native";
import { Auth } from "~/authentication/Auth";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { ScreenUnavailable } from "../core/navigation/ScreenUnavailable";

const machine = Auth.stateMachineService;

/** Shown while the signed-in user's data load, and offers to try again when that failed. */
export function SplashScreen() {
  const { colors } = useTheme();
  const { event } = useSyncExternalStore(machine.onTransition, () => machine.state);
  if (event.type === "ERROR") return <ScreenUnavailable onRetry={() => machine.send({ type: "APP_RELAUNCHED" })} />;
  return (
    <View style={[styles.fill, { backgroundColor: colors.background }]}>
      <LoadingIndicator size="large" type="flubber" />
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
