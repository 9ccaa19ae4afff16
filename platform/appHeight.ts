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
  });
}
