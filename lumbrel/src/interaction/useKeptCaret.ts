import { type RefObject, useLayoutEffect, useReducer, useRef } from "react";
import type { TextInput } from "react-native";
import { moveCaret } from "~/platform/textInput";

/**
 * For a text input that rewrites what is typed, which sends the caret to the end. The function that it returns is to
 * be told where the caret belongs, at each change.
 */
export function useKeptCaret(input: RefObject<TextInput | null>) {
  const caret = useRef<number>(undefined);
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useLayoutEffect(() => {
    if (caret.current !== undefined && input.current) moveCaret(input.current, caret.current);
    caret.current = undefined;
  });
  return (position: number) => {
    caret.current = position;
    redraw(); // also when the text stays the same: a refused character must not move the caret
  };
}
