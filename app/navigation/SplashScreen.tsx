/*
 * Shows one of three views, chosen by the observed start-up failure: a waiting view while there is
 * none, the forced update when the version is refused, or else the offer to try again. The hooks
 * all run before the first return, so their order stays the same whichever view is chosen.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { Auth } from "~/authentication/Auth";
import { refusesVersion } from "~/authentication/graphql/updateDemand";
import { mayRestartHelp } from "~/platform/codeUpdates";
import { observable, useObservable } from "~/platform/observable";
import { CodePushManager } from "../configuration/registries";
import { ErrorForcedUpdate } from "../core/errorViews/ErrorForcedUpdate";
import { ErrorRetry } from "../core/errorViews/ErrorRetry";
import { startUpFailure } from "../user/loggedInUser";
import { useSplashBoundary } from "./splashBoundary";

/** Most answers are there sooner: an animation would only flicker. */
const unnoticedMs = 150;

/**
 * Stands in where the manager has no status to observe, so that the hook can be called on every
 * render. It lives outside the component to remain the same object.
 */
const neverUpdated = observable<string | undefined>(undefined);

/** Shown while the signed-in user's data load, and offers a way on when that failed. */
export function SplashScreen() {
  const { loadingIndicator, performCodepushCheck } = useSplashBoundary();
  const updateStatus = useObservable(CodePushManager.currentSyncStatus ?? neverUpdated);
  const failure = useObservable(startUpFailure);
  const [isNoticed, setNoticed] = useState(false);

  // Runs once per mount. A splash that goes sooner clears its timer, and one that stays through a
  // retry shows the indicator at once.
  useEffect(() => {
    const timer = setTimeout(() => setNoticed(true), unnoticedMs);
    return () => clearTimeout(timer);
  }, []);

  if (!failure) return <View style={styles.fill}>{isNoticed && loadingIndicator}</View>;
  if (refusesVersion(failure.error)) return <ErrorForcedUpdate />;
  // A new version that waits may be the one that works.
  const canRestart = performCodepushCheck && updateStatus === "UPDATE_INSTALLED";
  return (
    <ErrorRetry
      tryAgain={async () => {
        // Whether a restart may help is asked only for a failure that lacks code. Otherwise the
        // sign-in machine is told to begin again.
        if (failure.lacksCode && (await mayRestartHelp())) void CodePushManager.restart();
        else Auth.stateMachineService.send({ type: "APP_RELAUNCHED" });
      }}
      restart={canRestart ? () => void CodePushManager.restart() : undefined}
    />
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
