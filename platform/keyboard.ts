export interface KeyboardMove {
  /** How much of the app the soft keyboard covers, 0 when it is hidden. */
  height: number;
  /** Milliseconds in which the app's content should follow. */
  duration: number;
}

const duration = 250;

/** Browser bars that come and go with the scroll position are lower than any keyboard. */
const lowestKeyboard = 100;

/** No browser tells of its keyboard, but each one makes the visible part of the page smaller by it. */
export function keyboardHeight(): number {
  if (!visualViewport) return 0;
  const covered = Math.round(window.innerHeight - visualViewport.height * visualViewport.scale);
  return covered < lowestKeyboard ? 0 : covered;
}

/** Tells when the soft keyboard shows, hides or changes its height. Returns the function that ends the subscription. */
export function onKeyboardMove(listener: (move: KeyboardMove) => void): () => void {
  let last = keyboardHeight();
  const report = () => {
    const height = keyboardHeight();
    if (height === last) return;
    last = height;
    listener({ height, duration });
  };
  visualViewport?.addEventListener("resize", report);
  return () => visualViewport?.removeEventListener("resize", report);
}

/**
 * For `onMouseDown` of a button: in a browser the press would take the focus from the text field, and with it the
 * keyboard. On a phone a button leaves both alone unless it says otherwise.
 */
export function keepKeyboardOpen(event: { target: unknown; preventDefault(): void }) {
  const { activeElement } = document;
  // An iPhone opens no keyboard for a field that the app gives the focus, but for a press on it.
  if (event.target === activeElement && keyboardHeight() === 0) return;
  if (activeElement?.matches("input, textarea, [contenteditable]")) event.preventDefault();
}

/**
 * Gives a field the focus and, within a press, opens the keyboard for it. An iPhone does that only for a field that
 * gets the focus by the press, and not for one that the app has given it before.
 */
export function openKeyboardFor(field: { blur(): void; focus(): void }) {
  if (keyboardHeight() === 0) field.blur();
  field.focus();
}
