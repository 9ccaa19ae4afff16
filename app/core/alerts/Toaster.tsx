import { type RefObject, useEffect, useLayoutEffect, useMemo, useRef, useState } from "react";
import { type GestureResponderEvent, StyleSheet, View } from "react-native";
import { Toast } from "~/lumbrel/src/vessra/modals/Toast";
import { clearOfHeadings } from "~/platform/headings";
import { slideTo } from "~/platform/motion";
import type { ToastRequest } from "./alertsContext";

const restingTime = 2500;
const slidingTime = 200;

/** Below a screen's bar: its title can be read, and its buttons pressed. */
const top = 60;

/** A name below the bar is a heading too, and what the toast speaks of: it rests below that, but no lower than here. */
const lowest = 200;

/** How far a hidden toast lies from its resting place, in points. */
const hidden = -150 - lowest;

const slideOut = (toast: View | null) => slideTo(toast, hidden, slidingTime);

/** Overshoots a little, as a spring does. */
const slideIn = (toast: View | null) => slideTo(toast, 0, 350, "cubic-bezier(0.33, 0.3, 0.3, 1.2)");

/** A flick is fast, in points per millisecond, or short and upwards. */
const flickSpeed = -0.4;
const flickDistance = -30;
const flickTime = 800;

/** Lets somebody push the toast away. It stays the current one until its time is up. */
function useSwipe(toast: RefObject<View | null>, isLeaving: RefObject<boolean>) {
  return useMemo(() => {
    let start = { time: 0, x: 0, y: 0 };
    let isFlung = false;
    const movement = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => ({
      x: pageX - start.x,
      y: pageY - start.y,
      time: Date.now() - start.time,
    });
    const settle = (event: GestureResponderEvent) => {
      if (isLeaving.current) return;
      const { y, time } = movement(event);
      void (time < flickTime && y < flickDistance ? slideOut : slideIn)(toast.current);
    };
    return {
      onStartShouldSetResponderCapture({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent) {
        start = { time: Date.now(), x, y };
        return false; // a press on the toast's button is no swipe
      },
      onMoveShouldSetResponder(event: GestureResponderEvent) {
        const { x, y } = movement(event);
        return !isLeaving.current && Math.abs(y) > Math.abs(x) + 4;
      },
      onResponderGrant(event: GestureResponderEvent) {
        const { y, time } = movement(event);
        isFlung = y / time < flickSpeed;
        if (isFlung) void slideOut(toast.current);
      },
      onResponderMove(event: GestureResponderEvent) {
        const { y } = movement(event);
        if (y < 0 && !isFlung && !isLeaving.current) void slideTo(toast.current, y);
      },
      onResponderRelease: settle,
      onResponderTerminate: settle,
    };
  }, [toast, isLeaving]);
}

/** Shows the first toast for its time, or only until another one waits. */
export function Toaster({ queuedToasts, advanceQueue }: { queuedToasts: ToastRequest[]; advanceQueue(): void }) {
  const [toast] = queuedToasts;
  const isAwaited = queuedToasts.length > 1;
  const moving = useRef<View>(null);
  const isLeaving = useRef(false);
  const swipe = useSwipe(moving, isLeaving);
  const [place, setPlace] = useState(top);

  useLayoutEffect(() => {
    if (toast) setPlace(clearOfHeadings(moving.current, top, lowest));
  }, [toast]);

  useEffect(() => {
    isLeaving.current = false;
    if (!toast) return;
    let isOver = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const leave = () => {
      isLeaving.current = true;
      slideOut(moving.current).then(() => {
        if (!isOver) advanceQueue();
      });
    };
    const rest = () => {
      if (!isOver) timer = setTimeout(leave, (toast.duration || restingTime) + slidingTime);
    };
    if (isAwaited) leave();
    else slideIn(moving.current).then(rest);
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [toast, isAwaited, advanceQueue]);

  if (!toast) return null;
  return (
    <View style={[styles.layer, { top: place }]}>
      <View ref={moving} style={styles.moving} {...swipe}>
        <Toast {...toast} onDismiss={advanceQueue} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: "absolute", width: "70%", height: 110, alignSelf: "center", pointerEvents: "box-none" },
  moving: { width: "100%", alignItems: "center", touchAction: "none", transform: [{ translateY: hidden }] },
});
