/*
 * Builds a tab navigator on React Navigation's `TabRouter`, which holds the routes and the index
 * of the open one. The component draws the screens opened so far above a bar that the caller
 * renders from the same state. The bar's measured height goes back to the screens through a
 * context.
 */
import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type NavigationHelpers,
  type NavigationProp,
  type ParamListBase,
  type TabActionHelpers,
  type TabNavigationState,
  TabRouter,
  type TabRouterOptions,
  type TypedNavigator,
  useNavigationBuilder,
} from "@react-navigation/native";
import { createContext, type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { KeptScreen } from "./keptScreen";

type State = TabNavigationState<ParamListBase>;
type Id = string | undefined;

/** The bar emits it, also for the tab that is already open. */
export type TabEvents = { tabPress: { data: undefined; canPreventDefault: true } };

export type TabBarProps = { state: State; navigation: NavigationHelpers<ParamListBase, TabEvents> };

type TabNavigation = NavigationProp<ParamListBase, string, Id, State, object, TabEvents>;

type Props = DefaultNavigatorOptions<ParamListBase, Id, State, object, TabEvents, TabNavigation> &
  TabRouterOptions & { tabBar(props: TabBarProps): ReactNode };

/** The height of the bar under a tab's screens, 0 for all others. */
export const TabBarHeightContext = createContext(0);

/** Screens side by side over a bar. Each is drawn when somebody first opens it. */
function TabNavigator({ tabBar, ...props }: Props) {
  // `tabBar` is split off beforehand, so the builder gets only the props meant for the router and
  // the navigator.
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    State,
    TabRouterOptions,
    TabActionHelpers<ParamListBase>,
    object,
    TabEvents
  >(TabRouter, props);
  // Stays 0 until the bar's first layout, so the screens first render without its height and again
  // once it is measured.
  const [barHeight, setBarHeight] = useState(0);
  const open = state.routes[state.index]!.key;
  const [drawn, setDrawn] = useState([open]);
  // Setting state while rendering makes React repeat this render before it goes on to the
  // children; the check keeps that from looping. With tab A drawn and B opened, the list grows
  // from [A] to [A, B]. No key is taken out, so a screen that was left stays mounted and keeps its
  // state.
  if (!drawn.includes(open)) setDrawn([...drawn, open]);

  return render(
    <View style={styles.fill}>
      <TabBarHeightContext value={barHeight}>
        <View style={styles.fill}>
          {state.routes.map(
            ({ key }) =>
              drawn.includes(key) && (
                <KeptScreen key={key} place={key === open ? "in front" : "out of sight"}>
                  {descriptors[key]!.render()}
                </KeptScreen>
              ),
          )}
        </View>
      </TabBarHeightContext>
      <View onLayout={({ nativeEvent }) => setBarHeight(nativeEvent.layout.height)}>
        {tabBar({ state, navigation })}
      </View>
    </View>,
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });

type Tabs = TypedNavigator<{
  ParamList: ParamListBase;
  NavigatorID: Id;
  State: State;
  ScreenOptions: object;
  EventMap: TabEvents;
  NavigationList: { [name: string]: TabNavigation };
  Navigator: typeof TabNavigator;
}>;

export const createTabNavigator = (): Tabs => createNavigatorFactory(TabNavigator)();
