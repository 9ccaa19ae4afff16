import { useSyncExternalStore } from "react";

const wideWindow = matchMedia("(min-width: 900px)");

function subscribe(listener: () => void) {
  wideWindow.addEventListener("change", listener);
  return () => wideWindow.removeEventListener("change", listener);
}

/** The element #side beside the phone, on a page that has one and in a window that has room for it. */
export const useSidePanel = (): HTMLElement | null =>
  useSyncExternalStore(subscribe, () => (wideWindow.matches ? document.getElementById("side") : null));
