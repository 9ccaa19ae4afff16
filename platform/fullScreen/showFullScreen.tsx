import type { ReactNode } from "react";
import { createRoot } from "react-dom/client";
import { onCancelFullScreen } from "./cancelFullScreen";

interface Ending<Result> {
  finish(result: Result): void;
  fail(error: unknown): void;
}

const layout = `
  display: flex; position: fixed; inset: 0; box-sizing: border-box; width: 100%; height: 100%; max-width: none;
  max-height: none; margin: 0; border: 0; overflow: hidden; background: black;
  padding: env(safe-area-inset-top) env(safe-area-inset-right) env(safe-area-inset-bottom) env(safe-area-inset-left);
`;

/**
 * Draws something of the phone's own (the camera, the crop screen) above the whole app until it ends.
 * Escape and the back key fail it with what `cancelled` gives.
 */
export function showFullScreen<Result>(
  draw: (ending: Ending<Result>) => ReactNode,
  cancelled: () => Error,
): Promise<Result> {
  const dialog = document.createElement("dialog");
  dialog.style.cssText = layout;
  document.body.append(dialog);
  const root = createRoot(dialog);
  let stopListening = () => {};
  const ended = new Promise<Result>((finish, fail) => {
    dialog.oncancel = () => fail(cancelled());
    stopListening = onCancelFullScreen(() => {
      dialog.close(); // at once: until then no field outside it takes the focus
      fail(cancelled());
    });
    root.render(draw({ finish, fail }));
    dialog.showModal();
  });
  return ended.finally(() => {
    stopListening();
    root.unmount();
    dialog.remove();
  });
}
