import { useRef, useState } from "react";

/** Keeps a second press from doing everything twice: it can come before the screen has answered the first one. */
export function useOneAtATime() {
  const isRunning = useRef(false);
  const [isShown, setIsShown] = useState(false);
  const set = (running: boolean) => {
    isRunning.current = running;
    setIsShown(running);
  };
  return {
    isRunning: isShown,
    /** Whether it may begin. */
    begin() {
      const isFree = !isRunning.current;
      if (isFree) set(true);
      return isFree;
    },
    end: () => set(false),
  };
}
