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

type Timeline<Options> = new (options: Options) => AnimationTimeline;

/** Timelines that run with a scroll position in place of the clock. Some browsers lack them. */
const { ScrollTimeline, ViewTimeline } = globalThis as {
  ScrollTimeline?: Timeline<{ source: Element; axis: "block" }>;
  ViewTimeline?: Timeline<{ subject: Element; axis: "inline" }>;
};

function follow(view: View | null, keyframes: Keyframe[], options: object): () => void {
  if (movingTime(1) === 0) return () => {};
  const animation = elementOf(view)?.animate(keyframes, { fill: "both", ...options });
  return () => animation?.cancel();
}

/**
 * Lets a view change while the list or page that it lies in is scrolled down from one offset to another. The browser does
 * that by itself, frame by frame; where it can't, the view stays as it is. Returns what ends it.
 */
export function followScroll(view: View | null, keyframes: Keyframe[], from: number, to: number): () => void {
  let source = elementOf(view)?.parentElement;
  while (source && !/auto|scroll/.test(getComputedStyle(source).overflowY)) source = source.parentElement;
  if (!ScrollTimeline || !source) return () => {};
  const timeline = new ScrollTimeline({ source, axis: "block" });
  return follow(view, keyframes, { timeline, rangeStart: `${from}px`, rangeEnd: `${to}px` });
}

/** The same while the view's place is scrolled sideways through its list, from one end to the other. */
export function followPlace(view: View | null, place: View | null, keyframes: Keyframe[]): () => void {
  const subject = elementOf(place);
  if (!ViewTimeline || !subject) return () => {};
  return follow(view, keyframes, { timeline: new ViewTimeline({ subject, axis: "inline" }) });
}
