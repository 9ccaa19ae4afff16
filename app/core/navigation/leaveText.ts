import { restart } from "~/platform/codeUpdates";
import { holdsUnsavedChoices, holdsUnsavedText, holdsUnsentText, holdsWorkAnywhere } from "~/platform/unsavedText";
import { CorvenaAlert } from "../alertDialog/CorvenaAlert";
import { navigationRef } from "./navigationRef";
import { roleOf } from "./screenRoles";

/** A page saves by itself what is written on it, but for what goes with an answer. A form that is left takes all along. */
function wouldLoseText() {
  const isForm = roleOf(navigationRef.getCurrentRoute()?.name ?? "") === "form";
  return holdsUnsentText() || (isForm && holdsUnsavedText());
}

/** Leaves the screen in front, or asks first where that would take along what somebody has typed or chosen. */
export function leaveText(leave: () => void): void {
  const hasChosen = holdsUnsavedChoices();
  if (!hasChosen && !wouldLoseText()) {
    leave();
    return;
  }
  CorvenaAlert(hasChosen ? "Discard your changes?" : "Discard what you've typed?", "It hasn't been saved yet.", [
    { text: "Keep editing", style: "cancel" },
    { text: "Discard", style: "destructive", onPress: leave },
  ]);
}

/** Starts the app anew, or asks first where somebody has begun something, also on a screen behind. */
export function restartWithCare(): void {
  if (!holdsWorkAnywhere()) return void restart();
  CorvenaAlert("Restart the app?", "What you haven't saved yet will be lost.", [
    { text: "Not now", style: "cancel" },
    { text: "Restart", style: "destructive", onPress: () => void restart() },
  ]);
}
