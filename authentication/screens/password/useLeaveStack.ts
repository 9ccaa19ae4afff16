import { CommonActions, useNavigation, useRoute } from "@react-navigation/native";
import { useEffect } from "react";

/** Takes the screen out of its stack, wherever in there it stands: the one in front stays as it is. */
export function useLeaveStack(isOver: boolean) {
  const navigation = useNavigation();
  const { key } = useRoute();
  useEffect(() => {
    if (!isOver) return;
    navigation.dispatch((state) => {
      const routes = state.routes.filter((route) => route.key !== key);
      return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
    });
  }, [isOver, key, navigation]);
}
