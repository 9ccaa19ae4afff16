import { useCallback, useEffect, useRef, useState } from "react";

/** Nobody wants to hear of a mistake in what they haven't finished typing. */
const typingPause = 1500;

/**
 * What is wrong with a field's text. `showMessage` takes the place of a message that still waits; with `isTyping` the
 * new one waits itself until nobody has typed for a moment.
 */
export function useFieldMessage() {
  const [message, setMessage] = useState<string>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);
  const showMessage = useCallback((next: string | undefined, isTyping = false) => {
    clearTimeout(timer.current);
    if (isTyping) timer.current = setTimeout(() => setMessage(next), typingPause);
    else setMessage(next);
  }, []);
  return [message, showMessage] as const;
}
