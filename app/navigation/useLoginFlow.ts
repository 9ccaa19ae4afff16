import { useEffect } from "react";
import { Auth } from "~/authentication/Auth";
import { useLoginBoundary } from "~/authentication/navigation/boundary";
import { loginNavigation } from "~/authentication/navigation/useLoginNavigation";
import { closeOverlays } from "~/lumbrel/src/overlay/closeOverlays";
import { cancelFullScreen } from "~/platform/fullScreen/cancelFullScreen";
import { useShowToast } from "../core/alerts";
import { navigationRef } from "../core/navigation/navigationRef";
import { followSignIn } from "./loginFlow";

/** What was asked on the screens isn't for whoever is in front of them next. */
const endsOfAccess = new Set<string>(["RENEW_AUTH_REQUESTED", "LOCK_REQUESTED", "LOG_OUT"]);

/** Opens and closes the sign-in screens as the sign-in machine asks for them. */
export function useLoginFlow() {
  const { externalNav } = useLoginBoundary();
  const showToast = useShowToast();
  useEffect(() => Auth.setShowToast(showToast), [showToast]);
  useEffect(() => {
    // What the reference calls its state is empty until somebody has gone anywhere.
    const root = { ...navigationRef, getState: () => navigationRef.getRootState()! };
    const navigation = loginNavigation(root, externalNav);
    return Auth.stateMachineService.onTransition((state, event) => {
      if (state.taken && endsOfAccess.has(event.type)) {
        closeOverlays();
        cancelFullScreen();
      }
      followSignIn(navigation, state, event);
    });
  }, [externalNav]);
}
