import { useEffect, useRef } from "react";
import type { View } from "react-native";
import { followScroll } from "~/platform/motion";
import { useWindowSize } from "~/platform/windowSize";

/** Changes a part of a card's face while the page below the card is scrolled up, until the card has become part of it. */
export function useMelting(isMelting: boolean, changes: Keyframe) {
  const view = useRef<View>(null);
  const { width } = useWindowSize();
  const end = JSON.stringify(changes);
  useEffect(
    () => (isMelting ? followScroll(view.current, [{}, JSON.parse(end)], width * 0.15, width * 0.4) : undefined),
    [isMelting, end, width],
  );
  return view;
}
