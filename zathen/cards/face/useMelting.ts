import { type RefObject, useEffect, useRef } from "react";
import type { View } from "react-native";
import { followLeaving } from "~/platform/motion";
import { useWindowSize } from "~/platform/windowSize";

/** Changes a part of a card's face while the card leaves its page upwards, until it has become part of the page. */
export function useMelting(card: RefObject<View | null>, isMelting: boolean, changes: Keyframe) {
  const view = useRef<View>(null);
  const { width } = useWindowSize();
  const end = JSON.stringify(changes);
  useEffect(
    () =>
      isMelting
        ? followLeaving(view.current, card.current, [{}, JSON.parse(end)], width * 0.1, width * 0.35)
        : undefined,
    [card, isMelting, end, width],
  );
  return view;
}
