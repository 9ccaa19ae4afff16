import { useBeforeRemove } from "~/app/core/screenHooks/screenFocus";
import { Auth } from "../Auth";

/** Tells the sign-in machine when the screen is left, in whichever way. What going back means is the machine's to say. */
export function useAuthStateBackNav(enabled = true) {
  useBeforeRemove(() => {
    if (enabled) Auth.stateMachineService.send({ type: "BACK_NAVIGATION" });
  });
}
