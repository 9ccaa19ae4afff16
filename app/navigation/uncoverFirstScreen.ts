import { Auth } from "~/authentication/Auth";
import { hideSplash } from "~/platform/splash";
import { openScreensLoaded } from "../core/navigation/lazyScreen";

const machine = Auth.stateMachineService;

/** Whether the sign-in machine has opened the screen that it begins with. */
function hasBegun(): boolean {
  const { value, event } = machine.state;
  if (value === "needsSecondaryAuth") return event.type === "STORED_USERNAME_RETURNED" || event.type === "ERROR";
  return value !== "startup" && value !== "checkForDynamicLinks";
}

const nextFrame = () => new Promise(requestAnimationFrame);

/** The boot splash covers the screens until the one is drawn that somebody is meant to see first. */
export async function uncoverFirstScreen() {
  await new Promise<void>((resolve) => {
    const stop = machine.onTransition(check);
    function check() {
      if (!hasBegun()) return;
      stop();
      resolve();
    }
    check();
  });
  await nextFrame();
  await openScreensLoaded();
  await nextFrame();
  hideSplash();
}
