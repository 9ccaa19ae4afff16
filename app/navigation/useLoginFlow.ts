import { useEffect } from "react";
import { Auth } from "~/authentication/Auth";
import { useLoginBoundary } from "~/authentication/navigation/boundary";
import { loginNavigation } from "~/authentication/navigation/useLoginNavigation";
import { useShowToast } from "../core/alerts";
import { navigationRef } from "../core/navigation/navigationRef";
import { followSignIn } from "./loginFlow";

/** Opens and closes the sign-in screens as the sign-in machine asks for them. */
export function useLoginFlow() {
  const { externalNav } = useLoginBoundary();
  const showToast = useShowToast();
  useEffect(() => Auth.setShowToast(showToast), [showToast]);
  useEffect(() => {
    const navigation = loginNavigation(navigationRef, externalNav);
    return Auth.stateMachineService.onTransition((state, event) => followSignIn(navigation, state, event));
  }, [externalNav]);
}
