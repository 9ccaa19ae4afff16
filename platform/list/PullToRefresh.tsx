import { type ReactNode, useEffect, useRef, useState } from "react";
import { ActivityIndicator, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

/** How far the finger must pull to start a refresh, and how far the content follows it. */
const pullToStart = 64;
const furthestPull = 96;

type Props = { onRefresh?(): void; refreshing: boolean; style?: StyleProp<ViewStyle>; children: ReactNode };

/**
 * Lets a scrollable child be pulled down at its top to load it anew. The browser has such a gesture of its own,
 * which would reload the whole app; the page's style turns that one off.
 */
export function PullToRefresh({ onRefresh, refreshing, style, children }: Props) {
  const holder = useRef<View>(null);
  const [pulled, setPulled] = useState(0);
  const latest = useRef({ onRefresh, refreshing });
  latest.current = { onRefresh, refreshing };

  useEffect(() => {
    const element = holder.current as unknown as HTMLElement;
    let start: { x: number; y: number } | undefined;
    let distance = 0;

    // Also what the list itself lies in: a pull first brings back what was scrolled away above it.
    const isAtTop = (target: EventTarget | null) => {
      for (let node = target as HTMLElement | null; node; node = node.parentElement) {
        if (node.scrollTop > 0) return false;
      }
      return true;
    };
    const begin = (event: TouchEvent) => {
      const { onRefresh, refreshing } = latest.current;
      const canStart = onRefresh && !refreshing && event.touches.length === 1 && isAtTop(event.target);
      const touch = event.touches[0];
      start = canStart && touch ? { x: touch.clientX, y: touch.clientY } : undefined;
    };
    const move = (event: TouchEvent) => {
      const touch = event.touches[0];
      if (!start || !touch) return;
      const down = touch.clientY - start.y;
      // Whoever sets off sideways turns a page, or moves a row of chips.
      const isPull = down >= 0 && (distance > 0 || down >= Math.abs(touch.clientX - start.x));
      // The content moves half as far as the finger, as if held by a spring.
      distance = isPull ? Math.min(furthestPull, down / 2) : 0;
      if (!isPull) start = undefined;
      else if (event.cancelable) event.preventDefault();
      setPulled(distance);
    };
    const end = () => {
      if (start && distance >= pullToStart) latest.current.onRefresh?.();
      start = undefined;
      distance = 0;
      setPulled(0);
    };

    element.addEventListener("touchstart", begin, { passive: true });
    element.addEventListener("touchmove", move, { passive: false });
    element.addEventListener("touchend", end);
    element.addEventListener("touchcancel", end);
    return () => {
      element.removeEventListener("touchstart", begin);
      element.removeEventListener("touchmove", move);
      element.removeEventListener("touchend", end);
      element.removeEventListener("touchcancel", end);
    };
  }, []);

  const shown = refreshing ? pullToStart : pulled;
  return (
    <View ref={holder} style={[styles.holder, style]}>
      {shown > 0 && (
        <View style={[styles.indicator, { height: shown, opacity: shown / pullToStart }]} testID="pull-to-refresh">
          <ActivityIndicator animating={refreshing} hidesWhenStopped={false} accessibilityLabel="Refreshing" />
        </View>
      )}
      <View style={[styles.content, shown > 0 && { transform: [{ translateY: shown }] }]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  holder: { flex: 1, overflow: "hidden" },
  content: { flex: 1 },
  indicator: { position: "absolute", top: 0, left: 0, right: 0, alignItems: "center", justifyContent: "center" },
});
