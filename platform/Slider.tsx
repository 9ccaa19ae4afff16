/*
 * Draws a slider and turns pointer positions and arrow keys into values. Both ways end in
 * `change`, which snaps to a step, clamps to the range and reports only what differs from the
 * current value. The component keeps no value itself: the thumb moves once the caller passes the
 * new `value` back, and the keys count on from there.
 */
import type { KeyboardEvent, PointerEvent } from "react";
import { StyleSheet, View } from "react-native";
import { platformVariant } from "./device";

type SliderProps = {
  value: number;
  minimum: number;
  maximum: number;
  step?: number;
  /** Is given each new value while the thumb moves. */
  onValueChange(value: number): void;
  color: string;
  trackColor: string;
  accessibilityLabel: string;
  /** The value as a screen reader tells it, when the number alone doesn't say enough. */
  valueText?: string;
};

const thumbs = { ios: 28, android: 20 };

/** Takes a number from a range by moving a thumb along it. */
export function Slider({
  value,
  minimum,
  maximum,
  step = 1,
  onValueChange,
  color,
  trackColor,
  accessibilityLabel,
  valueText,
}: SliderProps) {
  const variant = platformVariant();
  const thumb = thumbs[variant];

  function change(wanted: number) {
    // Steps count from `minimum`, not from 0: with a minimum of 1 and a step of 5, a wanted 8
    // becomes 1 + 1 * 5 = 6. Rounding can overshoot, as 100 becomes 101 here, so clamping has to
    // come after it.
    const whole = minimum + Math.round((wanted - minimum) / step) * step;
    const next = Math.max(minimum, Math.min(maximum, whole));
    if (next !== value) onValueChange(next);
  }
  function follow({ currentTarget, pointerId, clientX, buttons, type }: PointerEvent<HTMLElement>) {
    // A mouse that merely hovers also sends moves, with no button down; a touching finger counts
    // as a pressed button.
    if (!buttons) return;
    // Keeps the moves coming to this element when the pointer slides off it during a drag.
    if (type === "pointerdown") currentTarget.setPointerCapture(pointerId);
    const { left, width } = currentTarget.getBoundingClientRect();
    // The thumb's centre stays half a thumb away from either end, so only `width - thumb` counts
    // as the way. In a width of 300 with a thumb of 20, x = 80 gives (80 - 10) / 280 = 0.25 of the
    // range.
    change(minimum + ((clientX - left - thumb / 2) / (width - thumb)) * (maximum - minimum));
  }
  function press(event: KeyboardEvent) {
    const way = { ArrowLeft: -1, ArrowDown: -1, ArrowRight: 1, ArrowUp: 1 }[event.key];
    if (!way) return;
    // Otherwise the arrow keys would scroll the page, too. Keys without a way have returned before
    // this and keep their usual effect.
    event.preventDefault();
    change(value + way * step);
  }

  // The reverse of the sum in `follow`: halfway through the range, 300 wide with a thumb of 20,
  // the left edge is at 140 and the centre at 150.
  const place = `calc((100% - ${thumb}px) * ${(value - minimum) / (maximum - minimum)})`;
  return (
    <div
      role="slider"
      aria-label={accessibilityLabel}
      aria-valuemin={minimum}
      aria-valuemax={maximum}
      aria-valuenow={value}
      aria-valuetext={valueText}
      tabIndex={0}
      onPointerDown={follow}
      onPointerMove={follow}
      onKeyDown={press}
      style={touchArea}
    >
      <View style={[styles.track, { backgroundColor: trackColor }]}>
        <div style={{ width: place, height: "100%", background: color }} />
      </View>
      <div
        style={{
          position: "absolute",
          left: place,
          width: thumb,
          height: thumb,
          borderRadius: thumb,
          background: variant === "ios" ? "white" : color,
          boxShadow: "0 1px 4px rgba(0, 0, 0, 0.35)",
        }}
      />
    </div>
  );
}

/** High enough for a finger; the page scrolls under it all the same. */
const touchArea = {
  position: "relative",
  display: "flex",
  alignItems: "center",
  height: 44,
  borderRadius: 8,
  touchAction: "pan-y",
} as const;

const styles = StyleSheet.create({ track: { flex: 1, height: 4, borderRadius: 2, overflow: "hidden" } });
