import { use, useLayoutEffect, useRef } from "react";
import { onNetworkReturn } from "./connection";
import { onSightChange, SightContext } from "./sight";

/**
 * Tries again by itself once there is a connection, and somebody to see what comes. Give it nothing while nothing has
 * failed.
 */
export function useRetryOnReturn(retry: (() => void) | false | undefined) {
  const { isSeen } = use(SightContext);
  const latest = useRef(retry);
  latest.current = retry;
  const hasFailed = !!retry;
  // Whoever reads that something has failed may have a connection again in the same moment.
  useLayoutEffect(() => {
    if (!hasFailed) return;
    let isDue = false;
    const look = () => {
      if (!isDue || !isSeen()) return;
      isDue = false;
      if (latest.current) latest.current();
    };
    const stopHearing = onNetworkReturn(() => {
      isDue = true;
      look();
    });
    const stopLooking = onSightChange(look);
    return () => {
      stopHearing();
      stopLooking();
    };
  }, [hasFailed, isSeen]);
}
