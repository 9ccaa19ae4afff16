import { type RefObject, useLayoutEffect } from "react";
import type { Text } from "react-native";

/** Letters may reach so far beyond a tight line, and some browsers count that. A line too many counts for more. */
const overhang = 5;

/** Takes as many letters out of the middle as it must, so that the text fits the lines that its element has. */
function shortenMiddle(element: HTMLElement, text: string) {
  const letters = [...text];
  const fits = () =>
    element.scrollHeight - element.clientHeight < overhang && element.scrollWidth <= element.clientWidth;
  const show = (kept: number) => {
    const end = letters.length - Math.floor(kept / 2);
    element.textContent = `${letters.slice(0, Math.ceil(kept / 2)).join("")}…${letters.slice(end).join("")}`;
    return fits();
  };
  element.textContent = text;
  if (fits()) return;
  let fitting = 0;
  let tooMany = letters.length;
  while (tooMany - fitting > 1) {
    const kept = Math.floor((fitting + tooMany) / 2);
    if (show(kept)) fitting = kept;
    else tooMany = kept;
  }
  show(fitting);
}

/** Shortens a text component with `numberOfLines` in the middle; a browser itself can only cut the end. */
export function useMiddleEllipsis(component: RefObject<Text | null>, text: string) {
  useLayoutEffect(() => {
    const element = component.current as unknown as HTMLElement;
    const shorten = () => shortenMiddle(element, text);
    shorten();
    const observer = new ResizeObserver(shorten);
    observer.observe(element.parentElement!); // the element's own size follows its text
    return () => observer.disconnect();
  }, [text]);
}
