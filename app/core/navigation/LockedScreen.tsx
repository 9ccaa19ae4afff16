import type { PropsWithChildren } from "react";
import { useHardwareBackPress } from "~/lumbrel/src/interaction/useHardwareBackPress";

/** For the route of a screen that is left by its own controls alone: no swipe leads back from it. */
export const LockedScreenOptions = { gestureEnabled: false };

/** While the screen inside is in front, the phone's back key does nothing. */
export function LockedScreen({ children }: PropsWithChildren) {
  useHardwareBackPress(() => true);
  return children;
}
