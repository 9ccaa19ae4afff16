import { useEffect } from "react";
import { platformVariant } from "~/platform/device";
import { keyboardHeight, onKeyboardMove } from "~/platform/keyboard";
import { observable, useObservable } from "~/platform/observable";

interface KeyboardState {
  isShown: boolean;
  /** 0 while it is hidden. */
  height: number;
}

const hidden: KeyboardState = { isShown: false, height: 0 };

const keyboard = observable(hidden);

const update = (height: number) => {
  if (height !== keyboard.get().height) keyboard.set({ isShown: height > 0, height });
};

let stopListening: (() => void) | undefined;

/** The first component that asks starts the listening, for the rest of the run. */
function initKeyboard() {
  if (stopListening) return;
  stopListening = onKeyboardMove(({ height }) => update(height));
  update(keyboardHeight());
}

/** The soft keyboard as it is now; the component is drawn again when it shows, hides or changes its height. */
export function useKeyboard(): KeyboardState {
  useEffect(initKeyboard, []);
  return useObservable(keyboard);
}

/** How much of the screen the keyboard lies over: on Android nothing, since it makes the app smaller. */
export function useCoveredHeight(): number {
  const { height } = useKeyboard();
  return platformVariant() === "ios" ? height : 0;
}

/** For tests: as if the app had just started. */
export function __resetKeyboardState() {
  stopListening?.();
  stopListening = undefined;
  keyboard.set(hidden);
}
