import { StyleSheet, View } from "react-native";
import { Auth } from "~/authentication/Auth";
import { demandsOf } from "~/authentication/graphql/graphQLErrors";
import { useSignInMachine } from "~/authentication/useSignInMachine";
import { LoadingIndicator } from "~/lumbrel/src/vessra/LoadingIndicator/LoadingIndicator";
import { observable, useObservable } from "~/platform/observable";
import { CodePushManager } from "../configuration/registries";
import { ErrorForcedUpdate } from "../core/errorViews/ErrorForcedUpdate";
import { ErrorRetry } from "../core/errorViews/ErrorRetry";

const neverUpdated = observable<string | undefined>(undefined);

/** Shown while the signed-in user's data load, and offers a way on when that failed. */
export function SplashScreen() {
  const { event } = useSignInMachine();
  const updateStatus = useObservable(CodePushManager.currentSyncStatus ?? neverUpdated);
  if (event.type !== "ERROR") {
    return (
      <View style={styles.fill}>
        <LoadingIndicator size="large" type="flubber" />
      </View>
    );
  }
  if (demandsOf(event.error).needsUpdate) return <ErrorForcedUpdate />;
  return (
    <ErrorRetry
      tryAgain={() => Auth.stateMachineService.send({ type: "APP_RELAUNCHED" })}
      // A new version that waits may be the one that works.
      restart={updateStatus === "UPDATE_INSTALLED" ? () => void CodePushManager.restart() : undefined}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
