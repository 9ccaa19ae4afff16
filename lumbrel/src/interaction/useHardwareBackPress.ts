import { NavigationContext } from "@react-navigation/native";
import { use, useEffect, useEffectEvent } from "react";
import { addBackHandler, type BackHandler } from "~/platform/backKey";

/**
 * Runs the latest `handler` at each press of the phone's back key while the component is on screen; what it answers
 * says whether the press is dealt with. Screens that others cover stay mounted, but the key isn't meant for them.
 */
export function useHardwareBackPress(handler: BackHandler) {
  const navigation = use(NavigationContext);
  const onBack = useEffectEvent(() => navigation?.isFocused() !== false && handler());
  useEffect(() => addBackHandler(() => onBack()), []);
}
