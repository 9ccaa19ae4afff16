import { useEffect, useEffectEvent } from "react";

/** Calls the latest `callback` again and again, `delay` milliseconds apart; not at all while that is null. */
export function useInterval(callback: () => void, delay: number | null) {
  const tick = useEffectEvent(callback);
  useEffect(() => {
    if (delay === null) return;
    const timer = setInterval(() => tick(), delay);
    return () => clearInterval(timer);
  }, [delay]);
}
