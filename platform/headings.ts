import type { View } from "react-native";

const headings = "[role=heading], h1, h2, h3";

const isInFront = (heading: Element) => !heading.closest("[inert]") && heading.checkVisibility();

/**
 * How far below the top of the app something of a view's height hides no heading of the screen in front. It begins to look
 * at `top` and ends at `lowest`: somebody who reads by large letters may have headings everywhere.
 */
export function clearOfHeadings(view: View | null, top: number, lowest: number): number {
  const element = view as unknown as HTMLElement | null;
  const origin = element?.offsetParent?.parentElement?.getBoundingClientRect().top ?? 0;
  const height = element?.offsetHeight ?? 0;
  const places = [...document.querySelectorAll(headings)]
    .filter(isInFront)
    .map((heading) => heading.getBoundingClientRect())
    .sort((a, b) => a.top - b.top);
  let free = top;
  for (const place of places) {
    if (place.top - origin < free + height && place.bottom - origin > free) free = place.bottom - origin + 8;
  }
  return free > lowest ? top : free;
}
