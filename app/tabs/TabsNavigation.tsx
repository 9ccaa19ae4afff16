import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { createTabNavigator, type TabBarProps } from "~/platform/tabNavigator";
import { AllScreensNavigator } from "./AllScreensNavigator";
import { TabBarButton } from "./TabBarButton";
import { barTabs } from "./tabs";

const Tab = createTabNavigator();

/** The signed-in app: one tab for each of its main places. */
export function TabsNavigation() {
  return (
    <Tab.Navigator
      backBehavior="none"
      tabBar={({ state, navigation }) => <TabBar state={state} navigation={navigation} />}
    >
      {barTabs.map(({ id, initialRoute }) => (
        <Tab.Screen key={id} name={id}>
          {() => <AllScreensNavigator initialRouteName={initialRoute} />}
        </Tab.Screen>
      ))}
    </Tab.Navigator>
  );
}

function TabBar({ state, navigation }: TabBarProps) {
  const { colors } = useTheme();
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      role="tablist"
      style={[
        styles.bar,
        { backgroundColor: colors.background, borderColor: colors.neutralSoft, paddingBottom: bottom },
      ]}
    >
      {state.routes.map(({ key, name, params }, index) => {
        const tab = barTabs.find(({ id }) => id === name);
        const isFocused = index === state.index;
        const onPress = () => {
          const event = navigation.emit({ type: "tabPress", target: key, canPreventDefault: true });
          if (!isFocused && !event.defaultPrevented) navigation.navigate(name, params);
        };
        return tab && <TabBarButton key={key} {...tab} isFocused={isFocused} onPress={onPress} />;
      })}
    </View>
  );
}

const styles = StyleSheet.create({ bar: { flexDirection: "row", borderTopWidth: 1 } });
