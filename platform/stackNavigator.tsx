import {
  createNavigatorFactory,
  type DefaultNavigatorOptions,
  type NavigationProp,
  type ParamListBase,
  type StackActionHelpers,
  StackActions,
  type StackNavigationState,
  StackRouter,
  type StackRouterOptions,
  type TypedNavigator,
  useNavigationBuilder,
} from "@react-navigation/native";
import { useEffect } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { KeptScreen } from "./keptScreen";
import type { TabEvents } from "./tabNavigator";

export type StackOptions = {
  /** What lies behind a transparent modal is still seen. The others differ in name alone: no screen moves in. */
  presentation?: "card" | "modal" | "transparentModal";
  cardStyle?: StyleProp<ViewStyle>;
  /** Of no effect in a browser, whose own swipe back is the back key (platform/backKey.ts). */
  gestureEnabled?: boolean;
};

type State<Screens extends ParamListBase> = StackNavigationState<Screens>;
type Id = string | undefined;

/** What a screen of a stack finds by `useNavigation`. */
export type StackNavigation<
  Screens extends ParamListBase = ParamListBase,
  Name extends keyof Screens = keyof Screens,
> = NavigationProp<Screens, Name, Id, State<Screens>, StackOptions, TabEvents> & StackActionHelpers<Screens>;

type Props = StackRouterOptions &
  DefaultNavigatorOptions<ParamListBase, Id, State<ParamListBase>, StackOptions, TabEvents, StackNavigation>;

/** Screens that lie on top of one another. */
function StackNavigator(props: Props) {
  const { state, descriptors, navigation, render } = useNavigationBuilder<
    State<ParamListBase>,
    StackRouterOptions,
    StackActionHelpers<ParamListBase>,
    StackOptions,
    TabEvents
  >(StackRouter, props);
  useReturnByTab(navigation as unknown as StackNavigation);

  const optionsOf = (key: string) => descriptors[key]?.options ?? {};
  const lowestSeen = state.routes.findLastIndex(({ key }) => optionsOf(key).presentation !== "transparentModal");
  const placeOf = (index: number) =>
    index === state.index ? "in front" : index >= lowestSeen ? "behind" : "out of sight";
  return render(
    <View style={styles.stack}>
      {state.routes.map(({ key }, index) => (
        <KeptScreen key={key} place={placeOf(index)} style={optionsOf(key).cardStyle}>
          {descriptors[key]!.render()}
        </KeptScreen>
      ))}
    </View>,
  );
}

/** A press on the tab that is already open leads back to the tab's first screen. */
function useReturnByTab(navigation: StackNavigation) {
  useEffect(
    () =>
      // The root has nobody to hear from.
      navigation.addListener?.("tabPress", (press) => {
        if (!navigation.isFocused()) return;
        // Whoever else hears of the press may still claim it.
        requestAnimationFrame(() => {
          const { index, key: target } = navigation.getState();
          if (index > 0 && !press.defaultPrevented) navigation.dispatch({ ...StackActions.popToTop(), target });
        });
      }),
    [navigation],
  );
}

const styles = StyleSheet.create({ stack: { flex: 1, overflow: "hidden" } });

type Stack<Screens extends ParamListBase> = TypedNavigator<{
  ParamList: Screens;
  NavigatorID: Id;
  State: State<Screens>;
  ScreenOptions: StackOptions;
  EventMap: TabEvents;
  NavigationList: { [Name in keyof Screens]: StackNavigation<Screens, Name> };
  Navigator: typeof StackNavigator;
}>;

export const createStackNavigator = <Screens extends ParamListBase = ParamListBase>(): Stack<Screens> =>
  createNavigatorFactory(StackNavigator)();
