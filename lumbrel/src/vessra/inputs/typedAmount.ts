import { once } from "es-toolkit";
import { useRef } from "react";

/** What this phone writes before the cents. Its keypad may have that sign alone. */
const phonesPoint = once(() => (new Intl.NumberFormat().format(0.5).includes(",") ? "," : "."));

/**
 * Where the cents begin in an amount that somebody types or pastes, or -1. A comma or point with three digits behind it
 * separates thousands, unless it is the phone's own sign for the cents.
 */
function findPoint(typed: string, point: string): number {
  const other = point === "." ? "," : ".";
  const found = typed.search(new RegExp(`[${point}](?!\\d{3}[.,])`));
  return found >= 0 ? found : typed.search(new RegExp(`[${other}]\\d{0,2}$`));
}

/** The same text with a "." where the cents begin, and blanks in place of all other commas and points. */
export function withPoint(typed: string, point = phonesPoint()): string {
  const cents = findPoint(typed, point);
  return typed.replace(/[.,]/g, (_, index) => (index === cents ? "." : " "));
}

/**
 * Reads an amount at each change. "1,2" may become "1.20" or "1,234": until the next digits tell, the point that shows
 * is remembered as the comma that was typed.
 */
export function useTypedAmount(shown: string) {
  /** What was typed for the point that shows, where that isn't the phone's own. */
  const shownPoint = useRef<string>(undefined);
  return {
    /** The changed text, with a "." where the cents begin. It is as long as what was typed. */
    read(typed: string): string {
      const cents = shown.indexOf(".");
      const isKept = cents >= 0 && (typed.startsWith(shown.slice(0, cents + 1)) || typed.endsWith(shown.slice(cents)));
      const asTyped = isKept ? typed.replace(".", shownPoint.current ?? phonesPoint()) : typed;
      shownPoint.current = asTyped[findPoint(asTyped, phonesPoint())];
      return withPoint(asTyped);
    },
    /** Typing is over: the point that shows is one. */
    settle() {
      shownPoint.current = undefined;
    },
  };
}
