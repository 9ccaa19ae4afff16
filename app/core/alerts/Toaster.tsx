import { useEffect, useMemo, useRef } from "react";
import { Animated, PanResponder, type PanResponderGestureState, StyleSheet, View } from "react-native";
import { Toast } from "~/lumbrel/src/vessra/modals/Toast";
import { movingTime } from "~/platform/motion";
import type { ToastRequest } from "./alertsContext";

const restingTime = 2500;
const slidingTime = 200;

/** How far the toast lies from its resting place, in points; out of sight at first. */
const hidden = -150;
const offset = new Animated.Value(hidden);

const slide = (toValue: number, onEnd?: () => void) =>
  Animated.timing(offset, { toValue, duration: movingTime(slidingTime), useNativeDriver: false }).start(onEnd);

const slideOut = (onEnd?: () => void) => slide(hidden, onEnd);

/** `onEnd` is called in any case, also when a finger stops the movement. */
const slideIn = (onEnd?: () => void) =>
  movingTime(slidingTime)
    ? Animated.spring(offset, { toValue: 0, friction: 7, useNativeDriver: false }).start(onEnd)
    : slide(0, onEnd);

/** A flick is fast, or short and upwards. */
const flickSpeed = -0.4;
const flickDistance = -30;
const flickTime = 800;

/** Lets somebody push the toast away. It stays the current one until its time is up. */
function useSwipe(isLeaving: { current: boolean }) {
  return useMemo(() => {
    let start = { time: 0, y: 0 };
    let isFlung = false;
    const settle = (_: unknown, { moveY }: PanResponderGestureState) => {
      if (isLeaving.current) return;
      if (Date.now() - start.time < flickTime && moveY - start.y < flickDistance) slideOut();
      else slideIn();
    };
    return PanResponder.create({
      onStartShouldSetPanResponderCapture({ nativeEvent }) {
        start = { time: Date.now(), y: nativeEvent.pageY };
        return false; // a press on the toast's button is no swipe
      },
      onMoveShouldSetPanResponder: (_, { dx, dy }) => !isLeaving.current && Math.abs(dy) > Math.abs(dx) + 4,
      onPanResponderGrant(_, { vy }) {
        isFlung = vy < flickSpeed;
        if (isFlung) slideOut();
      },
      onPanResponderMove(_, { moveY }) {
        if (moveY < start.y && !isFlung && !isLeaving.current) offset.setValue(moveY - start.y);
      },
      onPanResponderRelease: settle,
      onPanResponderTerminate: settle,
    }).panHandlers;
  }, [isLeaving]);
}

/** Shows the first toast for its time, or only until another one waits. */
export function Toaster({ queuedToasts, advanceQueue }: { queuedToasts: ToastRequest[]; advanceQueue(): void }) {
  const [toast] = queuedToasts;
  const isAwaited = queuedToasts.length > 1;
  const isLeaving = useRef(false);
  const swipe = useSwipe(isLeaving);

  useEffect(() => {
    isLeaving.current = false;
    if (!toast) {
      offset.setValue(hidden);
      return;
    }
    let isOver = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const leave = () => {
      isLeaving.current = true;
      slideOut(() => {
        if (!isOver) advanceQueue();
      });
    };
    const rest = () => {
      if (!isOver) timer = setTimeout(leave, (toast.duration || restingTime) + slidingTime);
    };
    if (isAwaited) leave();
    else slideIn(rest);
    return () => {
      isOver = true;
      clearTimeout(timer);
    };
  }, [toast, isAwaited, advanceQueue]);

  if (!toast) return null;
  return (
    <View style={styles.layer}>
      <Animated.View style={[styles.moving, { transform: [{ translateY: offset }] }]} {...swipe}>
        <Toast {...toast} onDismiss={advanceQueue} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { position: "absolute", top: 8, width: "70%", height: 110, alignSelf: "center", pointerEvents: "box-none" },
  moving: { width: "100%", alignItems: "center", touchAction: "none" },
});
