import { Auth } from "~/authentication/Auth";
import { hideSplash } from "~/platform/splash";
import { openScreensLoaded } from "../core/navigation/lazyScreen";
import { navigationRef } from "../core/navigation/navigationRef";

const machine = Auth.stateMachineService;

/** Whether the sign-in machine has opened the screen that it begins with, or a dialog tells why it can't. */
function hasBegun(): boolean {
  if (navigationRef.getCurrentRoute()?.name === "CorvenaAlertDialog") return true;
  const { value, event } = machine.state;
  if (value === "needsSecondaryAuth") return event.type === "STORED_USERNAME_RETURNED" || event.type === "ERROR";
  return value !== "startup" && value !== "checkForDynamicLinks";
}

const nextFrame = () => new Promise(requestAnimationFrame);

/** The boot splash covers the screens until the one is drawn that somebody is meant to see first. */
export async function uncoverFirstScreen() {
  await new Promise<void>((resolve) => {
    const subscriptions = [machine.onTransition(check), navigationRef.addListener("state", check)];
    function check() {
      if (!hasBegun()) return;
      for (const stop of subscriptions) stop();
      resolve();
    }
    check();
  });
  // The login is drawn from the beginning.
  if (machine.state.value !== "loggedOut") {
    await nextFrame();
    await openScreensLoaded();
    await nextFrame();
  }
  hideSplash();
}
