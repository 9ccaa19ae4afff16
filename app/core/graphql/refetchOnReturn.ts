import { useRef } from "react";
import { useNavigationComponentDidAppear } from "../screenHooks/screenFocus";

/** Loads a screen's data anew for whoever comes back to it: much may have changed on the way. */
export function useRefetchOnReturn(refetch: () => Promise<unknown>): void {
  const wasShown = useRef(false);
  useNavigationComponentDidAppear(() => {
    if (wasShown.current) refetch().catch(() => {}); // what is there stays
    wasShown.current = true;
  });
}
