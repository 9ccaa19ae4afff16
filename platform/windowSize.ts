import { useSyncExternalStore } from "react";

interface WindowSize {
  width: number;
  height: number;
}

/** On a wide screen the app stands in a column of its own, so that the browser's window is no measure for it. */
const appElement = () => document.getElementById("root") ?? document.documentElement;

let latest: WindowSize = { width: 0, height: 0 };

/** The size that the app has now. */
export function windowSize(): WindowSize {
  const { clientWidth: width, clientHeight: height } = appElement();
  if (width !== latest.width || height !== latest.height) latest = { width, height };
  return latest;
}

const listeners = new Set<() => void>();
let observer: ResizeObserver | undefined;

/** Asked in the midst of drawing, the browser would have to lay out the page at once, and again when it is finished. */
const observedSize = () => (observer ? latest : windowSize());

function subscribe(listener: () => void) {
  listeners.add(listener);
  if (!observer) {
    observer = new ResizeObserver(() => {
      windowSize();
      for (const tell of [...listeners]) tell();
    });
    observer.observe(appElement());
  }
  return () => {
    listeners.delete(listener);
    if (listeners.size > 0) return;
    observer?.disconnect();
    observer = undefined;
  };
}

/** Draws the component again whenever the app's size changes. */
export const useWindowSize = (): WindowSize => useSyncExternalStore(subscribe, observedSize);
