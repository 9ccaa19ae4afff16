import { useFocusEffect, useIsFocused, useNavigation } from "@react-navigation/native";
import { useCallback, useEffect, useEffectEvent, useRef } from "react";
import { isLocked } from "~/authentication/session/isLocked";
import { onAppStateChange } from "~/platform/appState";

/** Whether the screen that holds the component is the one in front. */
export const useScreenIsFocused = useIsFocused;

/** Runs a memoized effect each time the screen comes to the front; what it returns, each time the screen is left. */
export const useScreenFocusEffect = useFocusEffect;

/** Runs the latest `callback` when the screen first shows and whenever somebody comes back to it. */
export function useNavigationComponentDidAppear(callback: () => void) {
  const onAppear = useEffectEvent(callback);
  useFocusEffect(useCallback(() => onAppear(), []));
}

/** Whoever goes on sooner has only passed through. */
const stayMs = 250;

/** Runs the latest `callback` when somebody has come back to the screen, be it from another one or from another app. */
export function useScreenReturn(callback: () => void) {
  const onReturn = useEffectEvent(callback);
  const hasAppeared = useRef(false);
  useFocusEffect(
    useCallback(() => {
      const staying = hasAppeared.current ? setTimeout(onReturn, stayMs) : undefined;
      hasAppeared.current = true;
      const stopHearing = onAppStateChange((state) => state === "active" && !isLocked() && onReturn());
      return () => {
        clearTimeout(staying);
        stopHearing();
      };
    }, []),
  );
}

/** Runs the latest `callback` when the screen is about to leave the stack, in whichever way. */
export function useBeforeRemove(callback: () => void) {
  const navigation = useNavigation();
  const onRemove = useEffectEvent(callback);
  useEffect(() => navigation.addListener("beforeRemove", () => onRemove()), [navigation]);
}
