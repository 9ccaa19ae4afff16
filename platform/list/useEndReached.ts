import { useEffect, useRef, useState } from "react";
import type { View } from "react-native";
import type { Watch } from "./useNearness";

/** Asks for the next page when the end of a list comes near. `end` is for a view that stands there. */
export function useEndReached(watch: Watch, onEndReached?: () => unknown) {
  const end = useRef<View>(null);
  const latest = useRef(onEndReached);
  latest.current = onEndReached;
  const [round, setRound] = useState(0);
  const [hasPageFailed, setHasPageFailed] = useState(false);
  useEffect(
    () =>
      watch(end.current!, async (isNear) => {
        if (!isNear) return;
        const outcome = await latest.current?.();
        setHasPageFailed(outcome === "failed");
        if (outcome === "added") setRound(round + 1); // the end may be as near as before
      }),
    [round, watch],
  );
  return { end, hasPageFailed, retryPage: () => setRound(round + 1) };
}
