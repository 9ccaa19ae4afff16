import {
  type NavigationProp,
  NavigationRouteContext,
  type ParamListBase,
  StackActions,
  useNavigation,
} from "@react-navigation/native";
import { use, useMemo } from "react";

type Navigation = NavigationProp<ParamListBase>;
type Place = { navigation: Navigation; key: string | undefined };

/** The flow's own screen, when the place is inside a stack that another stack shows. */
function flowAround({ navigation }: Place): Place | undefined {
  const outer = navigation.getParent<Navigation>();
  const { key, type } = navigation.getState();
  const flow = outer?.getState().routes.find(({ state }) => state?.key === key);
  return outer && flow && type === "stack" && outer.getState().type === "stack"
    ? { navigation: outer, key: flow.key }
    : undefined;
}

/** Takes one screen away, wherever it lies. With its first screen a flow goes too. */
function close(place: Place): void {
  const { key: target, routes, index } = place.navigation.getState();
  const source = place.key ?? routes[index]?.key;
  const own = routes.findIndex(({ key }) => key === source);
  const flow = flowAround(place);
  if (own > 0) place.navigation.dispatch({ ...StackActions.pop(), source, target });
  else if (own === 0 && flow) close(flow);
}

/**
 * The ways back from the screen that holds the component. They take away what belongs to it and nothing else: the
 * navigator's own would take whichever screen is in front, also one that has opened while a sheet was closing, and the
 * next one when somebody presses twice.
 */
export function useCoreNavigation() {
  const navigation = useNavigation<Navigation>();
  const key = use(NavigationRouteContext)?.key;
  return useMemo(() => {
    const place = { navigation, key };
    return {
      /** Closes this screen alone. From the first screen of a flow that is the flow. */
      goBack: () => close(place),
      /** Closes the whole flow that this screen belongs to, or this screen when it belongs to none. */
      closeFlow: () => close(flowAround(place) ?? place),
    };
  }, [navigation, key]);
}
