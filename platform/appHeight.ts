import { platformVariant } from "./device";
import { onKeyboardMove } from "./keyboard";
import { rootElement } from "./page";

/**
 * Android's keyboard pushes the app's lower edge up, so that footers and fields stay in view; on iOS it lies over the
 * app, and screens move what it would hide. Browsers do neither by themselves.
 */
export function followKeyboard() {
  onKeyboardMove(({ height }) => {
    if (platformVariant() === "android") rootElement().style.height = height ? `calc(100dvh - ${height}px)` : "";
    if (height) requestAnimationFrame(showTypedField); // once the screen has taken its new height
  });
}

/**
 * The browser shows the field that gets the focus, but the keyboard comes later and takes room from what scrolls.
 * `scrollIntoView` would also push a sheet that is still sliding in.
 */
function showTypedField() {
  const field = document.activeElement;
  if (!field?.matches("input, textarea")) return;
  let shown: Element = field;
  for (let scroller = field.parentElement; scroller; scroller = scroller.parentElement) {
    if (!/auto|scroll/.test(getComputedStyle(scroller).overflowY)) continue;
    const room = scroller.getBoundingClientRect();
    const { top } = field.getBoundingClientRect();
    const { bottom } = shown.getBoundingClientRect();
    if (bottom > room.bottom) scroller.scrollTop += Math.min(bottom - room.bottom, top - room.top);
    else if (top < room.top) scroller.scrollTop += top - room.top;
    shown = scroller; // a page that scrolls around a list shows what is found there, too
  }
}
