import type { View } from "react-native";

/** How many milliseconds a movement takes: none for people who have asked their phone to keep still. */
export const movingTime = (milliseconds: number) =>
  matchMedia("(prefers-reduced-motion: reduce)").matches ? 0 : milliseconds;

/** Lets an element that got another width in a row grow or shrink to it. Without `from` it has that width at once. */
export function animateWidth(view: View | null, from: number | undefined) {
  const element = view as unknown as HTMLElement | null;
  if (!element || from === undefined) return;
  const difference = element.offsetWidth - from;
  element.animate({ marginRight: [`${difference}px`, "0"] }, { duration: movingTime(200), easing: "ease-in-out" });
}

export const widthOf = (view: View | null) => (view as unknown as HTMLElement | null)?.offsetWidth;
