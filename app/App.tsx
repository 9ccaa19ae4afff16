import { ApolloProvider } from "@apollo/client/react";
import { NavigationContainer } from "@react-navigation/native";
import { GestureHandlerRootView } from "react-native-gesture-handler";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { AuthClientProvider } from "~/authentication/client/AuthClientProvider";
import { authClient } from "~/authentication/client/CorvenaAuthClient";
import { getOstrelClient } from "~/authentication/graphql/client";
import { PortalHost } from "~/platform/portal";
import { configureZathen } from "./configuration/configureZathen";
import { configuration, urls } from "./configuration/environment";
import { setStrings } from "./configuration/registries";
import { APMAppProvider } from "./core/APMProvider";
import { AlertsProvider } from "./core/alerts";
import { CompanySwitcher } from "./core/companySwitcher/CompanySwitcher";
import { AppStatusBar } from "./core/headers/AppStatusBar";
import { navigationRef } from "./core/navigation/navigationRef";
import { navigationTheme } from "./core/navigation/navigationTheme";
import { saveSkipShareSheetFlag } from "./core/sharedIn/skipShareSheet";
import { ErrorBoundary } from "./ErrorBoundary";
import { GlobalEventEmitter, GlobalEventName } from "./events";
import { RootNavigator } from "./navigation/RootNavigator";
import { uncoverFirstScreen } from "./navigation/uncoverFirstScreen";
import { OfflineNotice } from "./OfflineNotice";
import { datadogAPM } from "./startup/telemetry";
import { useInitPlatform } from "./startup/useInitPlatform";
import { CorvenaThemeProvider } from "./theme/CorvenaThemeProvider";

setStrings(configuration, urls);
configureZathen();
// What was shared into the app has been dealt with in the company that is left.
CompanySwitcher.init({ onResetCompanyContextWithAuth: () => saveSkipShareSheetFlag("true") });

function onNavigationReady() {
  GlobalEventEmitter.emit(GlobalEventName.NavReady, navigationRef);
  uncoverFirstScreen();
}

/** Everything that the screens stand on. It appears once start-up has finished; until then the boot splash is seen. */
export function App() {
  const isReady = useInitPlatform();
  return (
    <CorvenaThemeProvider>
      <APMAppProvider APM={datadogAPM}>{isReady && <ReadyApp />}</APMAppProvider>
    </CorvenaThemeProvider>
  );
}

const ReadyApp = () => (
  <ErrorBoundary>
    <SafeAreaProvider>
      <ApolloProvider client={getOstrelClient()}>
        <AuthClientProvider client={authClient}>
          <AppStatusBar />
          <NavigationContainer
            ref={navigationRef}
            theme={navigationTheme}
            documentTitle={{ enabled: false }} // it would be the name of the screen's route
            onReady={onNavigationReady}
          >
            <GestureHandlerRootView style={{ flex: 1 }}>
              <AlertsProvider>
                <RootNavigator />
                <OfflineNotice />
                <PortalHost />
              </AlertsProvider>
            </GestureHandlerRootView>
          </NavigationContainer>
        </AuthClientProvider>
      </ApolloProvider>
    </SafeAreaProvider>
  </ErrorBoundary>
);
