import { leaveText } from "../core/navigation/leaveText";
import { navigationRef } from "../core/navigation/navigationRef";

/** What the phone's back key does where no screen has a better idea. Whether it did anything. */
export function stepBack(): boolean {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  leaveText(() => navigationRef.goBack());
  return true;
}
