import { useLayoutEffect, useRef } from "react";
import type { Text } from "react-native";

/**
 * For a title that must be read whole: it has this size, or as much less as its longest line or word needs. `onFit` is told
 * the size, for others that are to look alike.
 */
export function useFittingText(text: string, size: number, onFit?: (size: number) => void) {
  const ref = useRef<Text>(null);
  useLayoutEffect(() => {
    const element = ref.current as unknown as HTMLElement | null;
    if (!element) return;
    element.style.textOverflow = "clip"; // Chromium would count the room of an ellipsis to the text
    element.style.overflowWrap = "normal"; // words stay whole
    const shrink = () => {
      element.style.fontSize = `${size}px`;
      const { clientWidth, scrollWidth } = element;
      const fitting = scrollWidth <= clientWidth ? size : Math.floor((size * clientWidth) / scrollWidth);
      element.style.fontSize = `${fitting}px`;
      onFit?.(fitting);
    };
    shrink();
    const observer = new ResizeObserver(shrink); // it may be out of sight still, or the phone is turned
    observer.observe(element);
    return () => observer.disconnect();
  }, [text, size, onFit]);
  return ref;
}
