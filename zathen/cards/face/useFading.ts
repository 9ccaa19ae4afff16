import { useEffect, useRef } from "react";
import type { View } from "react-native";
import { followScroll } from "~/platform/motion";

/** Makes a part of the face fade while the page below the card is scrolled up, so that the rest grows into the page. */
export function useFading(isFading: boolean, distance: number) {
  const view = useRef<View>(null);
  useEffect(
    () =>
      isFading ? followScroll(view.current, [{ opacity: 1 }, { opacity: 0 }], distance / 10, distance / 4) : undefined,
    [isFading, distance],
  );
  return view;
}
