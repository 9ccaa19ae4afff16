import { holdsUnsavedText } from "~/platform/unsavedText";
import { CorvenaAlert } from "../core/alertDialog/CorvenaAlert";
import { navigationRef } from "../core/navigation/navigationRef";
import { roleOf } from "../core/navigation/screenRoles";

/** A page saves by itself what is written on it. A form that is left takes it along. */
const wouldLoseText = () => roleOf(navigationRef.getCurrentRoute()?.name ?? "") === "form" && holdsUnsavedText();

/** What the phone's back key does where no screen has a better idea. Whether it did anything. */
export function stepBack(): boolean {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  if (!wouldLoseText()) {
    navigationRef.goBack();
    return true;
  }
  return CorvenaAlert("Discard what you've typed?", "It hasn't been saved yet.", [
    { text: "Keep editing", style: "cancel" },
    { text: "Discard", style: "destructive", onPress: () => navigationRef.goBack() },
  ]);
}
