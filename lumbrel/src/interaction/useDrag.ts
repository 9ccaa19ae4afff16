import { useMemo, useRef, useState } from "react";
import { PanResponder } from "react-native";

/** Lets a finger drag something up or down. At the end `onRelease` is told how far down that was. */
export function useDrag(onRelease: (distance: number) => void) {
  const [draggedBy, setDraggedBy] = useState<number>();
  const latest = useRef(onRelease);
  latest.current = onRelease;
  const dragHandlers = useMemo(
    () =>
      PanResponder.create({
        onStartShouldSetPanResponder: () => true,
        // A finger that came down on a button drags from here on.
        onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dy) > Math.max(8, Math.abs(dx)),
        onPanResponderMove: (_, { dy }) => setDraggedBy(dy),
        onPanResponderRelease(_, { dy }) {
          setDraggedBy(undefined);
          latest.current(dy);
        },
        onPanResponderTerminate: () => setDraggedBy(undefined),
      }).panHandlers,
    [],
  );
  return { draggedBy, dragHandlers };
}
