import { useState, useSyncExternalStore } from "react";
import { isPressed, onPressedChange } from "~/platform/press";

/**
 * The value as it was when a finger came down, until that press is over. For whatever shows when a field loses the
 * focus: the press that took it would otherwise miss its button, which has just been moved.
 */
export function useSteady<Value extends string | boolean | undefined>(value: Value): Value {
  const isHeld = useSyncExternalStore(onPressedChange, isPressed);
  const [steady, setSteady] = useState(value);
  if (!isHeld && steady !== value) setSteady(value);
  return isHeld ? steady : value;
}
