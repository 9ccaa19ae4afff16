import { useEffect, useEffectEvent, useLayoutEffect, useRef } from "react";
import { StyleSheet, View, type ViewProps } from "react-native";
import { addBackHandler } from "~/platform/backKey";
import { holdFocus } from "~/platform/focus";
import { movingTime } from "~/platform/motion";
import { Portal } from "~/platform/portal";
import { takeSecondTap } from "~/platform/secondTap";
import { onCloseOverlays } from "./closeOverlays";
import type { OverlayPhase } from "./useOverlay";

type OverlayProps = Omit<ViewProps, "style"> & {
  /** This and `duration` are those of the `useOverlay` that opens it. */
  phase: OverlayPhase;
  duration: number;
  /** Closes it without an answer, as a lock does. */
  onCancel(): void;
  /** What the phone's back key does, which does nothing else while the overlay is there. By default it cancels. */
  onBack?(): void;
  /** The screen behind it can still be used. */
  leavesScreenUsable?: boolean;
};

/** Fades its content in above the whole app, which can't be reached until the content has faded out. */
export function Overlay({ phase, duration, ...props }: OverlayProps) {
  if (phase === "closed") return null;
  const fade = [phase === "open" ? styles.fadeIn : styles.fadeOut, { animationDuration: `${movingTime(duration)}ms` }];
  return (
    <Portal>
      <Layer {...props} inert={phase === "closing"} style={[styles.layer, fade]} />
    </Portal>
  );
}

type LayerProps = ViewProps & Omit<OverlayProps, "phase" | "duration">;

function Layer({ onCancel, onBack = onCancel, leavesScreenUsable = false, ...props }: LayerProps) {
  const layer = useRef<View>(null);
  useLayoutEffect(takeSecondTap, []);
  useEffect(
    () => (leavesScreenUsable ? undefined : holdFocus(layer.current as unknown as HTMLElement)),
    [leavesScreenUsable],
  );
  const takeBackPress = useEffectEvent(() => {
    if (!props.inert) onBack(); // a second press finds it closing
    return true;
  });
  const cancel = useEffectEvent(onCancel);
  useEffect(() => addBackHandler(() => takeBackPress()), []); // also when the screen that opened it is covered
  useEffect(() => onCloseOverlays(() => cancel()), []);
  return (
    <View
      role="dialog"
      aria-modal={!leavesScreenUsable}
      tabIndex={-1}
      pointerEvents={leavesScreenUsable ? "box-none" : "auto"}
      {...props}
      ref={layer}
    />
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, outlineStyle: "solid", outlineWidth: 0 },
  fadeIn: { animationKeyframes: { from: { opacity: 0 } } },
  fadeOut: { opacity: 0, animationKeyframes: { from: { opacity: 1 } } },
});
