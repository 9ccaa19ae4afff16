import { useCallback, useLayoutEffect, useRef } from "react";

/** Returns a function that tells whether the component is on the screen, its first effects included. */
export function useIsMounted(): () => boolean {
  const isMounted = useRef(false);
  useLayoutEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return useCallback(() => isMounted.current, []);
}
