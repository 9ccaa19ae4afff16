import { useId } from "react";
import { Pressable, StyleSheet, View, type ViewProps } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useKeyboard } from "~/lumbrel/src/interaction/useKeyboard";
import { useTheme } from "~/lumbrel/src/theme/theme";
import type { TabBarProps } from "~/platform/tabNavigator";
import { openScreen } from "../core/navigation/openScreen";
import { useFeatureTabs } from "./featureTabs";
import { TabFace } from "./TabFace";

/** The ways to the main places of the app, and the button of the quick actions. */
export function TabBar({ state, navigation }: TabBarProps) {
  const { colors } = useTheme();
  const { bottom } = useSafeAreaInsets();
  const { bottomTabs } = useFeatureTabs();
  const keyboard = useKeyboard();
  const bar = useId();
  // A low phone has no room for it between a form and the keyboard.
  if (keyboard.isShown) return null;

  const idOf = ({ id }: (typeof bottomTabs)[number]) => `${bar}${id}`;
  const tabs = bottomTabs.filter(({ id }) => id !== "ActionMenuTab");

  function press(name: string) {
    const { key, params } = state.routes.find((route) => route.name === name)!;
    const event = navigation.emit({ type: "tabPress", target: key, canPreventDefault: true });
    if (key !== state.routes[state.index]?.key && !event.defaultPrevented) navigation.navigate(name, params);
  }

  return (
    <TabBarRow style={{ paddingBottom: bottom }}>
      {/* The button of the quick actions stands among the tabs, and is none. */}
      <View role="tablist" {...{ "aria-owns": tabs.map(idOf).join(" ") }} />
      {bottomTabs.map((tab) => {
        const isAction = tab.id === "ActionMenuTab";
        const isSelected = tab.id === state.routes[state.index]?.name;
        return (
          <Pressable
            key={tab.id}
            id={idOf(tab)}
            role={isAction ? "button" : "tab"}
            aria-selected={isAction ? undefined : isSelected}
            accessibilityLabel={tab.tabLabel}
            onPress={() => (isAction ? openScreen("bottomTabsActionMenu") : press(tab.id))}
            style={styles.place}
          >
            <TabFace tab={tab} color={isSelected ? colors.textPrimary : colors.textTertiary} />
          </Pressable>
        );
      })}
    </TabBarRow>
  );
}

/** The bar without its ways, as a frame for what stands in it. */
export function TabBarRow({ style, ...props }: ViewProps) {
  const { colors } = useTheme();
  const look = { backgroundColor: colors.background, borderColor: colors.neutralSoft };
  return <View {...props} style={[styles.bar, look, style]} />;
}

const styles = StyleSheet.create({
  bar: { flexDirection: "row", borderTopWidth: 1 },
  place: { flex: 1, alignItems: "center", justifyContent: "center", gap: 2, paddingVertical: 8, userSelect: "none" },
});

/** One of the bar's places, all of which are equally wide. */
export const tabPlace = styles.place;
