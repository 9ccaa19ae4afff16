import { useEffect, useRef, useState } from "react";
import { Animated, type View } from "react-native";
import { onKeyboardMove } from "~/platform/keyboard";
import { windowSize } from "~/platform/windowSize";

/** Lifts a form while the keyboard is up, so that its last row stands on it at least and nothing is covered. */
export function useStandOnKeyboard() {
  const lastRow = useRef<View>(null);
  const lifted = useRef(0);
  const [offset] = useState(() => new Animated.Value(0));

  useEffect(
    () =>
      onKeyboardMove(({ height, duration }) => {
        lastRow.current?.measureInWindow((_x, y, _width, rowHeight) => {
          const covered = y + rowHeight + lifted.current - (windowSize().height - height);
          lifted.current = height > 0 ? Math.max(covered, 0) : 0;
          Animated.timing(offset, { toValue: -lifted.current, duration, useNativeDriver: false }).start();
        });
      }),
    [offset],
  );

  return { lastRow, lift: { transform: [{ translateY: offset }] } };
}
