import { useEffect, useState } from "react";
import { DevelopmentDebugger } from "../configuration/developmentDebugger";
import { answerSignInLinks } from "../links/authLinks";
import { openScreenLinks } from "../links/screenLinks";
import { askForUserAhead, initUser } from "../user/initUser";
import { initCodePush } from "./codeUpdates";
import { initCrashReporting } from "./crashReporting";
import { initCustomerSupport } from "./customerSupport";
import { initFeatureFlags } from "./featureFlags";
import { initApolloClient } from "./graphQLClient";
import { initProductAnalytics } from "./productAnalytics";
import { initAuth } from "./signIn";
import { initPersistence } from "./storedData";
import { initTelemetry } from "./telemetry";

/** Their order is the order in which each hears of a sign-in or a logout. */
const steps = [
  initTelemetry,
  initAuth,
  initApolloClient,
  initCrashReporting,
  initCodePush,
  initCustomerSupport,
  initFeatureFlags,
  initPersistence,
  initProductAnalytics,
  initUser,
  askForUserAhead,
  answerSignInLinks,
  openScreenLinks,
];

/** Once for the whole run, however often the root component is mounted. */
let startUp: Promise<void> | undefined;

function start() {
  for (const step of steps) step();
  // The chosen developer space decides the backend's address, which the first screen needs.
  return DevelopmentDebugger.setVeylGatewayTeamspaceUrl().catch(() => {});
}

/** Starts the app's long-lived services; true as soon as the screens may appear. */
export function useInitPlatform(): boolean {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    startUp ??= start();
    startUp.then(() => setIsReady(true));
  }, []);
  return isReady;
}
