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

function subscribe(listener: () => void) {
  const observer = new ResizeObserver(listener);
  observer.observe(appElement());
  return () => observer.disconnect();
}

/** Draws the component again whenever the app's size changes. */
export const useWindowSize = (): WindowSize => useSyncExternalStore(subscribe, windowSize);
