import { useEffect, useEffectEvent } from "react";
import { useScreenIsFocused } from "~/app/core/screenHooks/screenFocus";

/** Calls `callback` once when `delay` milliseconds have passed, unless somebody leaves the screen or `delay` is null by then. */
export function useTimeoutInFront(callback: () => void, delay: number | null) {
  const isFocused = useScreenIsFocused();
  const onTime = useEffectEvent(callback);
  useEffect(() => {
    if (delay === null || !isFocused) return;
    const timer = setTimeout(() => onTime(), delay);
    return () => clearTimeout(timer);
  }, [delay, isFocused]);
}
