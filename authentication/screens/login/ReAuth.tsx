import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { useFeatureAPM } from "~/app/core/APMProvider";
import { Tracename } from "~/app/core/Tracename";
import { CommonButton } from "~/lumbrel/src/orvane/patterns/common-button/CommonButton";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { Auth } from "../../Auth";
import { LoginDifferentAccountButton } from "./buttons";

/** Measures how long somebody looks at the indicator. */
function useLoadingSpan(loading: boolean) {
  const { APM } = useFeatureAPM();
  useEffect(() => {
    if (!loading) return;
    const span = APM.startSpan(Tracename.LOGIN_REAUTH_LOADING);
    return () => void span.then((id) => APM.stopSpan(id));
  }, [loading, APM]);
}

/** Unlocks a stored session, or leaves it for another account. */
export function ReAuth({ loading, unlockOnPress }: { loading: boolean; unlockOnPress(): void }) {
  useLoadingSpan(loading);
  return (
    <View style={styles.unlock}>
      {loading ? (
        <View>
          <LoadingIndicator size="small" />
        </View>
      ) : (
        <>
          <CommonButton.ActionEmphasis onPress={unlockOnPress}>Unlock</CommonButton.ActionEmphasis>
          <LoginDifferentAccountButton onPress={() => Auth.stateMachineService.send({ type: "LOG_OUT" })} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  unlock: { flex: 1, alignItems: "center", justifyContent: "flex-end", paddingBottom: 120, gap: 8 },
});
