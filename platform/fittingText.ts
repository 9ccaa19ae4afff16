import { useLayoutEffect, useRef } from "react";
import type { Text } from "react-native";

/** For a title that must be read whole: it has this size, or as much less as its longest line or word needs. */
export function useFittingText(text: string, size: number) {
  const ref = useRef<Text>(null);
  useLayoutEffect(() => {
    const element = ref.current as unknown as HTMLElement | null;
    if (!element) return;
    element.style.textOverflow = "clip"; // Chromium would count the room of an ellipsis to the text
    element.style.overflowWrap = "normal"; // words stay whole
    const shrink = () => {
      element.style.fontSize = `${size}px`;
      const { clientWidth, scrollWidth } = element;
      if (scrollWidth <= clientWidth) return;
      element.style.fontSize = `${Math.floor((size * clientWidth) / scrollWidth)}px`;
    };
    shrink();
    const observer = new ResizeObserver(shrink); // it may be out of sight still, or the phone is turned
    observer.observe(element);
    return () => observer.disconnect();
  }, [text, size]);
  return ref;
}
