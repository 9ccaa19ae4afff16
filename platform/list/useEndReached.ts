import { type RefObject, useEffect, useRef, useState } from "react";
import type { ScrollView, View } from "react-native";

/**
 * Asks for the next page when the end of a scroll view is less than one of its heights away. `end` is for a view that
 * stands there. Nothing runs while somebody scrolls.
 */
export function useEndReached(scrollView: RefObject<ScrollView | null>, onEndReached?: () => unknown) {
  const end = useRef<View>(null);
  const latest = useRef(onEndReached);
  latest.current = onEndReached;
  const [round, setRound] = useState(0);
  const [hasPageFailed, setHasPageFailed] = useState(false);
  useEffect(() => {
    const ask = async ([entry]: IntersectionObserverEntry[]) => {
      if (!entry?.isIntersecting) return;
      const outcome = await latest.current?.();
      setHasPageFailed(outcome === "failed");
      if (outcome === "added") setRound(round + 1); // the end may be as near as before
    };
    const root: Element = scrollView.current?.getScrollableNode();
    const observer = new IntersectionObserver(ask, { root, rootMargin: "0px 0px 100% 0px" });
    observer.observe(end.current as unknown as Element); // in a browser a view's handle is its element
    return () => observer.disconnect();
  }, [round, scrollView]);
  return { end, hasPageFailed, retryPage: () => setRound(round + 1) };
}
