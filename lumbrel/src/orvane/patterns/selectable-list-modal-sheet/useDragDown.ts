/*
 * Turns a finger's drag into a distance for the caller to draw and, when let go far enough down,
 * into a call of onDraggedAway. The caller puts dragHandlers on the view to be grabbed; draggedBy
 * is undefined while no drag is under way.
 */
import { useMemo, useRef, useState } from "react";
import { PanResponder } from "react-native";

const distanceToLeave = 100;

/** Lets a finger drag something down, where it stays only after a long way. */
export function useDragDown(onDraggedAway: () => void) {
  const [draggedBy, setDraggedBy] = useState<number>();
  // The pan responder is made only once, so it reaches the newest callback through this ref
  // instead of keeping the one from the first render.
  const latest = useRef(onDraggedAway);
  latest.current = onDraggedAway;
  const dragHandlers = useMemo(
    () =>
      PanResponder.create({
        onStartShouldSetPanResponder: () => true,
        onPanResponderMove: (_, { dy }) => setDraggedBy(Math.max(0, dy)),
        onPanResponderRelease(_, { dy }) {
          setDraggedBy(undefined);
          // Let go at 100 the callback runs, at 99 it doesn't; the distance is cleared either way.
          if (dy >= distanceToLeave) latest.current();
        },
        // Something else took over the touch, so the drag is forgotten without a call, however far
        // it went.
        onPanResponderTerminate: () => setDraggedBy(undefined),
      }).panHandlers,
    [],
  );
  return { draggedBy, dragHandlers };
}
