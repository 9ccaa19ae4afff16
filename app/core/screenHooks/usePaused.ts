import { useEffect, useState } from "react";

const restMs = 500;

/** The value as it was when it last rested, for whatever is too much to do at each keystroke. */
export function usePaused<Value>(value: Value): Value {
  const [paused, setPaused] = useState(value);
  useEffect(() => {
    const timer = setTimeout(() => setPaused(value), restMs);
    return () => clearTimeout(timer);
  }, [value]);
  return paused;
}
