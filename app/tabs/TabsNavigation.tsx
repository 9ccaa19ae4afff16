import { createTabNavigator } from "~/platform/tabNavigator";
import { AllScreensNavigator } from "./AllScreensNavigator";
import { FeatureTabsProvider, useLoadedFeatureTabs } from "./featureTabs";
import { TabBar } from "./TabBar";

const Tab = createTabNavigator();

/** The signed-in app: one tab for each of its main places. */
export function TabsNavigation() {
  const tabs = useLoadedFeatureTabs();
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
