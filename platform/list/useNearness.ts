import { type RefObject, useCallback, useEffect, useRef } from "react";
import type { ScrollView, View } from "react-native";

export type Watch = (view: View, onChange: (isNear: boolean) => void) => () => void;

/**
 * Tells of each view in a scroll view whether it is less than one screen away from what is seen. The browser says so by
 * itself when it changes: nothing runs while somebody scrolls.
 */
export function useNearness(scrollView: RefObject<ScrollView | null>): Watch {
  const observer = useRef<IntersectionObserver>(undefined);
  const watchers = useRef(new Map<Element, (isNear: boolean) => void>());
  useEffect(() => () => observer.current?.disconnect(), []);
  return useCallback(
    (view, onChange) => {
      const element = view as unknown as Element; // in a browser a view's handle is its element
      observer.current ??= new IntersectionObserver(
        (entries) => {
          for (const { target, isIntersecting, boundingClientRect } of entries) {
            // On a screen that is hidden for now, nothing has a height.
            if (boundingClientRect.height > 0) watchers.current.get(target)?.(isIntersecting);
          }
        },
        { root: scrollView.current?.getScrollableNode(), rootMargin: "100% 0px" },
      );
      watchers.current.set(element, onChange);
      observer.current.observe(element);
      return () => {
        observer.current?.unobserve(element);
        watchers.current.delete(element);
      };
    },
    [scrollView],
  );
}
