/*
 * Puts the developer tools on one screen, each under a tab of its own. It keeps no state and
 * passes nothing to the tabs, so what a tab loads or changes is that tab's own concern. The one
 * action handled here is the header's way back, which goes through the core navigation.
 */
import { MainPageHeader } from "~/lumbrel/src/vessra/headers/MainPageHeader";
import { CorvenaTab, CorvenaTabView } from "../core/components/CorvenaTabView";
import { useCoreNavigation } from "../core/navigation/useCoreNavigation";
import { APMTestTab } from "./APMTestTab";
import { AsyncStorageTab } from "./AsyncStorageTab";
import { BackendUrl } from "./BackendUrl";
import { CodePushSwitcherTab } from "./CodePushSwitcherTab";

/** Tools for developers, in development builds alone. */
export function VeylGateway() {
  const { goBack } = useCoreNavigation();
  return (
    <>
      <MainPageHeader title="Veyl Gateway" onPressBack={goBack} />
      <CorvenaTabView>
        <CorvenaTab tabLabel="CodePush">
          <CodePushSwitcherTab />
        </CorvenaTab>
        <CorvenaTab tabLabel="API">
          <BackendUrl />
        </CorvenaTab>
        <CorvenaTab tabLabel="Async">
          <AsyncStorageTab />
        </CorvenaTab>
        <CorvenaTab tabLabel="APM Test">
          <APMTestTab />
        </CorvenaTab>
      </CorvenaTabView>
    </>
  );
}
