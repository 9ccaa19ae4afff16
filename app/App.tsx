/*
 * Configures the app while the module loads, then draws it in two stages. The theme and the APM
 * provider are there from the first render, and the rest of the tree joins them once
 * `useInitPlatform` reports that it is ready. When the navigation container is ready in turn, the
 * event goes out and the first screen is uncovered.
 */
import { BaseNavigationContainer } from "@react-navigation/native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { AuthClientProvider } from "~/authentication/client/AuthClientProvider";
import { authClient } from "~/authentication/client/CorvenaAuthClient";
import { PortalHost } from "~/platform/portal";
import { configureZathen } from "./configuration/configureZathen";
import { configuration, urls } from "./configuration/environment";
import { setStrings } from "./configuration/registries";
import { APMAppProvider } from "./core/APMProvider";
import { AlertsProvider } from "./core/alerts";
import { AppStatusBar } from "./core/headers/AppStatusBar";
import { navigationRef } from "./core/navigation/navigationRef";
import { ErrorBoundary } from "./ErrorBoundary";
import { GlobalEventEmitter, GlobalEventName } from "./events";
import { RootNavigator } from "./navigation/RootNavigator";
import { uncoverFirstScreen } from "./navigation/uncoverFirstScreen";
import { OfflineNotice } from "./OfflineNotice";
import { datadogAPM } from "./startup/telemetry";
import { useInitPlatform } from "./startup/useInitPlatform";
import { CorvenaThemeProvider } from "./theme/CorvenaThemeProvider";

// Both calls run on import, before any component renders, so what they set is there for the first
// draw.
setStrings(configuration, urls);
configureZathen();

/**
 * Listeners of `NavReady` are told before the first screen is uncovered.
 */
function onNavigationReady() {
  GlobalEventEmitter.emit(GlobalEventName.NavReady, navigationRef);
  uncoverFirstScreen();
}

/** Everything that the screens stand on. It appears once start-up has finished; until then the boot splash is seen. */
export function App() {
  // While this is false, React draws nothing inside the providers.
  const isReady = useInitPlatform();
  return (
    <CorvenaThemeProvider>
      <APMAppProvider APM={datadogAPM}>{isReady && <ReadyApp />}</APMAppProvider>
    </CorvenaThemeProvider>
  );
}

/**
 * The boundary is outermost here, so an error in drawing any provider, navigator or notice below
 * it ends in its error view.
 */
const ReadyApp = () => (
  <ErrorBoundary>
    <SafeAreaProvider>
      <AuthClientProvider client={authClient}>
        <AppStatusBar />
        <BaseNavigationContainer ref={navigationRef} onReady={onNavigationReady}>
          <AlertsProvider>
            <RootNavigator />
            <OfflineNotice />
            <PortalHost />
          </AlertsProvider>
        </BaseNavigationContainer>
      </AuthClientProvider>
    </SafeAreaProvider>
  </ErrorBoundary>
);
