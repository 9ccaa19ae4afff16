import type { View } from "react-native";

/** How many milliseconds a movement takes: none for people who have asked their phone to keep still. */
export const movingTime = (milliseconds: number) =>
  matchMedia("(prefers-reduced-motion: reduce)").matches ? 0 : milliseconds;

// In a browser the handle of a view is its element.
const elementOf = (view: View | null) => view as unknown as HTMLElement | null;

/** The size in which a view is laid out, whatever transforms it. */
export function sizeOf(view: View | null) {
  const { offsetWidth: width = 0, offsetHeight: height = 0 } = elementOf(view) ?? {};
  return { width, height };
}

/** Moves a view through keyframes, or back through them, and leaves it where that ends. */
export function moveThrough(view: View | null, keyframes: Keyframe[], milliseconds: number, isBackwards = false) {
  const direction = isBackwards ? "reverse" : "normal";
  elementOf(view)?.animate(keyframes, { duration: movingTime(milliseconds), direction, fill: "forwards" });
}

/** Moves a view from wherever it is to so many points below its own place, and leaves it there. Resolves at the end. */
export async function slideTo(view: View | null, points: number, milliseconds = 0, easing = "ease-in-out") {
  const timing = { duration: movingTime(milliseconds), easing, fill: "forwards" } as const;
  await elementOf(view)?.animate({ transform: `translateY(${points}px)` }, timing).finished;
}

/** Lets a view that got another width in a row grow or shrink to it. */
export function growFrom(view: View | null, width: number) {
  const difference = sizeOf(view).width - width;
  const timing = { duration: movingTime(200), easing: "ease-in-out" };
  elementOf(view)?.animate({ marginRight: [`${difference}px`, "0"] }, timing);
}
