import { useEffect, useRef, useState } from "react";
import { Animated, type View } from "react-native";
import { onKeyboardMove } from "~/platform/keyboard";
import { windowSize } from "~/platform/windowSize";

/**
 * Lifts a form while the keyboard is up, so that the bottom of its last row stands on it and nothing is covered.
 * `onLowered` runs when the row first shows, and when a message above moves it further down than ever before.
 */
export function useStandOnKeyboard(onLowered: () => void) {
  const ref = useRef<View>(null);
  const bottom = useRef(0);
  const [offset] = useState(() => new Animated.Value(0));

  useEffect(
    () =>
      onKeyboardMove(({ height, duration }) => {
        const covered = bottom.current - (windowSize().height - height);
        const toValue = height > 0 ? -Math.max(covered, 0) : 0;
        Animated.timing(offset, { toValue, duration, useNativeDriver: false }).start();
      }),
    [offset],
  );

  function onLayout() {
    ref.current?.measureInWindow((_x, y, _width, height) => {
      if (y + height <= bottom.current) return;
      bottom.current = y + height;
      onLowered();
    });
  }

  return { ref, onLayout, lift: { transform: [{ translateY: offset }] } };
}
