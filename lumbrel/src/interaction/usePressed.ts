import { useState } from "react";
import type { GestureResponderEvent } from "react-native";

type PressHandler = ((event: GestureResponderEvent) => void) | null;

/** Whether a button is held down, and the handlers that find it out. */
export function usePressed({ onPressIn, onPressOut }: { onPressIn?: PressHandler; onPressOut?: PressHandler }) {
  const [isPressed, setPressed] = useState(false);
  const handlers = {
    onPressIn(event: GestureResponderEvent) {
      onPressIn?.(event);
      setPressed(true);
    },
    onPressOut(event: GestureResponderEvent) {
      onPressOut?.(event);
      setPressed(false);
    },
  };
  return [isPressed, handlers] as const;
}

/** The colour for a button's state; a state without a colour of its own has the normal one. */
export function colorOfState(
  { disabled, isPressed }: { disabled?: boolean; isPressed: boolean },
  [normal, pressed, whenDisabled]: readonly (string | undefined)[],
) {
  return (disabled ? whenDisabled : isPressed ? pressed : undefined) ?? normal;
}
