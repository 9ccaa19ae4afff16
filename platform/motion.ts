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

type ViewTimelineOf = new (options: { subject: Element; axis: "block" | "inline" }) => AnimationTimeline;

/** A timeline that runs with a place's way through what scrolls, in place of the clock. Some browsers lack it. */
const { ViewTimeline } = globalThis as { ViewTimeline?: ViewTimelineOf };

/**
 * Lets a view change while its place leaves the list or page that it lies in, upwards: from where so many points of the
 * place are out of sight to where so many are. The browser does that by itself, frame by frame; where it can't, the view
 * stays as it is. Returns what ends it.
 */
export const followLeaving = (view: View | null, place: View | null, keyframes: Keyframe[], from: number, to: number) =>
  followPlaceAlong("block", view, place, keyframes, {
    rangeStart: `exit-crossing ${from}px`,
    rangeEnd: `exit-crossing ${to}px`,
  });

/** The same while the view's place is scrolled sideways through its list, from one end to the other. */
export const followPlace = (view: View | null, place: View | null, keyframes: Keyframe[]) =>
  followPlaceAlong("inline", view, place, keyframes);

function followPlaceAlong(
  axis: "block" | "inline",
  view: View | null,
  place: View | null,
  keyframes: Keyframe[],
  range: object = {},
): () => void {
  const subject = elementOf(place);
  if (!ViewTimeline || !subject || movingTime(1) === 0) return () => {};
  const timing = { fill: "both", timeline: new ViewTimeline({ subject, axis }), ...range } as const;
  const animation = elementOf(view)?.animate(keyframes, timing);
  return () => animation?.cancel();
}
