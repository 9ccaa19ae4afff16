/*
 * Loads the user's tabs once, hands them down through the provider, and builds from them a
 * navigator whose bar reads the same value. The quick actions get no screen here, because the bar
 * opens them as a sheet.
 */
import { useEffect } from "react";
import { createTabNavigator } from "~/platform/tabNavigator";
import { preloadScreens } from "../core/navigation/lazyScreen";
import { AllScreensNavigator } from "./AllScreensNavigator";
import { FeatureTabsProvider, useLoadedFeatureTabs } from "./featureTabs";
import { TabBar } from "./TabBar";

const Tab = createTabNavigator();

/** The signed-in app: one tab for each of its main places. */
export function TabsNavigation() {
  const tabs = useLoadedFeatureTabs();
  useEffect(() => {
    // Until the tabs are there this set is empty and the filter matches no screen; the effect runs
    // again once they arrive.
    const first = new Set<string | undefined>(tabs?.bottomTabs.map(({ initialRoute }) => initialRoute));
    void preloadScreens(({ name = "" }) => first.has(name)); // before all the others
  }, [tabs]);
  if (!tabs) return null;
  return (
    <FeatureTabsProvider value={tabs}>
      <Tab.Navigator backBehavior="none" tabBar={(props) => <TabBar {...props} />}>
        {tabs.bottomTabs
          .filter(({ id }) => id !== "ActionMenuTab")
          .map(({ id, initialRoute }) => (
            <Tab.Screen key={id} name={id} component={AllScreensNavigator(initialRoute)} />
          ))}
      </Tab.Navigator>
    </FeatureTabsProvider>
  );
}
