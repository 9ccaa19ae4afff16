import type { View } from "react-native";

/** The click that a tap makes follows the finger's release a little later. */
const clickDelay = 100;

let pressed = false;
let release: ReturnType<typeof setTimeout> | undefined;
const listeners = new Set<() => void>();

function setPressed(next: boolean) {
  clearTimeout(release);
  if (pressed === next) return;
  pressed = next;
  for (const listener of [...listeners]) listener();
}

const onDown = () => setPressed(true);
const onCancel = () => setPressed(false);
function onUp() {
  clearTimeout(release);
  release = setTimeout(onCancel, clickDelay);
}

/** Whether a finger is on the screen, or its click is still to come. */
export const isPressed = () => pressed;

/** Hears of each change of `isPressed`. Returns the function that ends the subscription. */
export function onPressedChange(listener: () => void): () => void {
  if (listeners.size === 0) {
    addEventListener("pointerdown", onDown, true);
    addEventListener("pointerup", onUp, true);
    addEventListener("pointercancel", onCancel, true);
  }
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    removeEventListener("pointerdown", onDown, true);
    removeEventListener("pointerup", onUp, true);
    removeEventListener("pointercancel", onCancel, true);
    setPressed(false);
  };
}

/**
 * Takes away the click that the finger's release is about to make. For a press that has had its effect already: something
 * else may have moved under the finger by then.
 */
export function ignoreComingClick(): void {
  const over = new AbortController();
  const onceBefore = { capture: true, signal: over.signal };
  const ignore = (event: Event) => {
    event.stopPropagation();
    event.preventDefault();
    over.abort();
  };
  addEventListener("click", ignore, onceBefore);
  addEventListener("pointerdown", () => over.abort(), onceBefore); // another press begins
}

/**
 * Makes a button of a check box, or the other way round. Told by its properties, the toolkit would put another element in
 * its place, and never hear when the finger that was on it leaves.
 */
export const setRole = (pressable: View | null, role: "button" | "checkbox") =>
  (pressable as unknown as HTMLElement | null)?.setAttribute("role", role); // in a browser a view's handle is its element

/** Further than a finger slips that only presses. */
const slip = 10;

let isMoving = false;

function watchFinger({ clientX, clientY }: PointerEvent) {
  isMoving = false;
  const over = new AbortController();
  const whilePressed = { capture: true, signal: over.signal };
  const follow = (event: PointerEvent) => {
    isMoving ||= Math.hypot(event.clientX - clientX, event.clientY - clientY) > slip;
  };
  addEventListener("pointermove", follow, whilePressed);
  const end = (isTaken: boolean) => () => {
    over.abort();
    isMoving = isTaken; // by the browser, which scrolls
  };
  addEventListener("pointerup", end(false), whilePressed);
  addEventListener("pointercancel", end(true), whilePressed);
}
globalThis.document?.addEventListener("pointerdown", watchFinger, true);

/**
 * Whether the finger that is down moves. Beyond the end of what scrolls, the toolkit hears nothing of that, and would take
 * a swipe for a long press.
 */
export const isSwipe = (): boolean => isMoving;
