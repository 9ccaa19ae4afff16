import type { BlurEvent, FocusEvent, TextInput, TextInputProps, TextStyle } from "react-native";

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

/**
 * Does what `selectTextOnFocus` asks for. The toolkit waits a moment with it, so that a busy phone would select the first
 * digits that somebody types, and lose them with the next one.
 */
export const selectingOnFocus = ({ selectTextOnFocus, onFocus, ...props }: TextInputProps): TextInputProps => ({
  ...props,
  onFocus(event) {
    onFocus?.(event);
    if (selectTextOnFocus) selectText(event);
  },
});

function selectText({ target }: FocusEvent) {
  const element = target as unknown as HTMLInputElement | HTMLTextAreaElement;
  const once = new AbortController();
  const { signal } = once;
  const select = () => {
    if (signal.aborted) return;
    once.abort();
    if (document.activeElement === element) element.select();
  };
  setTimeout(select); // the touch that brought the focus puts the caret somewhere after it
  element.addEventListener("keydown", select, { signal });
  element.addEventListener("input", () => once.abort(), { signal }); // of a keyboard that tells no keys
}
