import { useEffect } from "react";
import { Auth } from "~/authentication/Auth";
import { closeOverlays } from "~/lumbrel/src/overlay/closeOverlays";
import { forgetCopiedSecret } from "~/platform/clipboard";
import { cancelFullScreen } from "~/platform/fullScreen/cancelFullScreen";
import { useShowToast } from "../core/alerts";
import { followSignIn } from "./loginFlow";

/** What was asked on the screens, or copied from them, isn't for whoever is in front of them next. */
const endsOfAccess = new Set<string>(["RENEW_AUTH_REQUESTED", "LOCK_REQUESTED", "LOG_OUT"]);

/** Opens and closes the sign-in screens as the sign-in machine asks for them. */
export function useLoginFlow() {
  const showToast = useShowToast();
  useEffect(() => Auth.setShowToast(showToast), [showToast]);
  useEffect(
    () =>
      Auth.stateMachineService.onTransition((state, event) => {
        if (state.taken && endsOfAccess.has(event.type)) {
          closeOverlays();
          cancelFullScreen();
          forgetCopiedSecret();
        }
        followSignIn(state, event);
      }),
    [],
  );
}
