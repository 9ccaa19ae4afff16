import { once } from "es-toolkit";
import { useRef } from "react";
import { applyMask } from "./applyMask";

/** What this phone writes before the cents. Its keypad may have that sign alone. */
const phonesPoint = once(() => (new Intl.NumberFormat().format(0.5).includes(",") ? "," : "."));

/**
 * Where the cents begin in an amount that somebody types or pastes, or -1. A comma or point with three digits behind it
 * separates thousands, unless it is the phone's own sign for the cents.
 */
function findPoint(typed: string, point: string): number {
  const other = point === "." ? "," : ".";
  const found = typed.search(new RegExp(`[${point}](?!\\d{3}[.,])`));
  return found >= 0 ? found : typed.search(new RegExp(`[${other}]\\d{0,2}[^\\d.,]*$`)); // a currency may stand behind it
}

/** The zeros of other scripts whose digits phones write. */
const zeros = "٠۰߀०০੦૦୦௦౦೦൦๐໐༠၀០᠐０";

/** The same text with the digits, commas and points that everything here reckons with. */
export const withPlainDigits = (typed: string): string =>
  typed
    .replace(/\p{Nd}/gu, (digit) => {
      const zero = [...zeros].find((each) => digit >= each && digit.codePointAt(0)! < each.codePointAt(0)! + 10);
      return zero ? String(digit.codePointAt(0)! - zero.codePointAt(0)!) : digit;
    })
    .replaceAll("٫", ".")
    .replaceAll("٬", ",");

/** "1e5" and "-5" aren't amounts that somebody means to enter. Nobody is to guess what else they could be. */
const isNoAmount = (pasted: string) => /\d\s*\p{L}+\s*\d|^\D*[-−]\D*\d/u.test(pasted);

/** Whether `typed` is the shown text with one character more, as after a press of a key. */
function hasOneMore(typed: string, shown: string): boolean {
  const at = [...typed].findIndex((character, index) => character !== shown[index]);
  return typed.slice(0, at) + typed.slice(at + 1) === shown;
}

/** The same text with a "." where the cents begin, and blanks in place of all other commas and points. */
export function withPoint(typed: string, point = phonesPoint()): string {
  const cents = findPoint(typed, point);
  return typed.replace(/[.,]/g, (_, index) => (index === cents ? "." : " "));
}

/**
 * Reads an amount at each change. "1,2" may become "1.20" or "1,234", and "1.234" may go on with ",50": until the next
 * characters tell, what was typed is remembered beside what shows of it.
 */
export function useTypedAmount(mask: string, shown: string) {
  /** What was typed for the point that shows, where that isn't the phone's own. */
  const shownPoint = useRef<string>(undefined);
  /** Everything that was typed one after the other. */
  const typedSoFar = useRef("");

  function readWhole(typed: string) {
    typedSoFar.current = typed;
    shownPoint.current = typed[findPoint(typed, phonesPoint())];
    return withPoint(typed);
  }
  return {
    /** The changed text, with a "." where the cents begin, or nothing where no amount was pasted. */
    read(entered: string): string | undefined {
      const typed = withPlainDigits(entered);
      const added = typed.startsWith(shown) ? typed.slice(shown.length) : "";
      if (added.length === 1 && applyMask(mask, withPoint(typedSoFar.current)) === shown) {
        return /[\d.,]/.test(added) ? readWhole(typedSoFar.current + added) : typed;
      }
      if (!hasOneMore(typed, shown) && /^\+?\$/.test(mask) && isNoAmount(typed)) return undefined;
      const cents = shown.indexOf(".");
      const isKept = cents >= 0 && (typed.startsWith(shown.slice(0, cents + 1)) || typed.endsWith(shown.slice(cents)));
      const asTyped = isKept ? typed.replace(".", shownPoint.current ?? phonesPoint()) : typed;
      return readWhole(asTyped);
    },
    /** Typing is over: the point that shows is one. */
    settle() {
      shownPoint.current = undefined;
      typedSoFar.current = "";
    },
  };
}
