import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { CommonButton } from "~/lumbrel/src/orvane/patterns/common-button/CommonButton";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { ZeroState } from "~/lumbrel/src/vessra/zeroStates/ZeroState";
import { installNewestVersion } from "~/platform/codeUpdates";
import { useShowAlerts } from "../alerts";
import { openStore, storeName } from "../appUpdate/openStore";
import { useCoreNavigation } from "../navigation/useCoreNavigation";

export interface ErrorForcedUpdateProps {
  /** Called before the store opens. */
  callback?(): void;
  canDismiss?: boolean;
  subtitle?: string;
}

/** Asks for a newer version of the app. */
export function ErrorForcedUpdate({ callback, canDismiss, subtitle }: ErrorForcedUpdateProps) {
  const { spacing } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const { goBack } = useCoreNavigation();
  const { showCriticalAlert } = useShowAlerts();
  useEffect(() => {
    if (!canDismiss) void installNewestVersion(); // the store has nothing newer for an app that a browser runs
  }, [canDismiss]);
  const update = () => {
    callback?.();
    goBack();
    void openStore((title, message) => showCriticalAlert({ title, message }));
    void installNewestVersion(); // it may have come out since, or the first look had no connection
  };
  return (
    <View style={[styles.screen, { padding: spacing.spacing2x }]}>
      <ZeroState.Update subtitle={subtitle} />
      <View style={[styles.buttons, { paddingBottom: bottom + spacing.spacing4x }]}>
        <CommonButton.ActionEmphasis onPress={update}>{`To ${storeName()}`}</CommonButton.ActionEmphasis>
        {canDismiss && <CommonButton.Action onPress={goBack}>I don't want to update now</CommonButton.Action>}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flexGrow: 1, justifyContent: "space-evenly" },
  buttons: { alignItems: "center" },
});
