import type { BlurEvent, TextInput, TextInputProps, TextStyle } from "react-native";

// What a phone's own text inputs do by themselves. In a browser the handle of a text input is its element.
const elementOf = (input: TextInput) => input as unknown as HTMLInputElement | HTMLTextAreaElement;

/** Makes an input of several lines as high as its text. To be called whenever that may have changed. */
export function fitHeightToText(input: TextInput) {
  const element = elementOf(input);
  if (CSS.supports("field-sizing", "content")) {
    element.style.setProperty("field-sizing", "content");
  } else {
    // iOS before 26.2
    element.style.height = "auto";
    element.style.height = `${element.scrollHeight}px`;
  }
}

/** An input of one line takes only the room that its text needs. Before iOS 26.2 it stays about 20 letters wide. */
export const asWideAsText = { fieldSizing: "content" } as TextStyle;

/** How many characters stand before the caret. */
export const caretOf = (input: TextInput): number => elementOf(input).selectionStart ?? elementOf(input).value.length;

/** Rewriting an input's text sends the caret to its end; this brings it back. */
export const moveCaret = (input: TextInput, position: number) => elementOf(input).setSelectionRange(position, position);

/** For `onBlur`: browsers have no event of its own for the end of typing. The event bears the text, as that one would. */
export const tellEndOfEditing = (event: BlurEvent, { onEndEditing }: Pick<TextInputProps, "onEndEditing">) =>
  onEndEditing?.(event as unknown as Parameters<NonNullable<typeof onEndEditing>>[0]);
