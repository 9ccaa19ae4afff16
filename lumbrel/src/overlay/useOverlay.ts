import { delay } from "es-toolkit";
import { useRef, useState } from "react";
import { flushSync } from "react-dom";
import { movingTime } from "~/platform/motion";

export type OverlayPhase = "closed" | "open" | "closing";

/**
 * Opens and closes something above the screen. Each opening closes once, whoever asks for it, and the promises
 * settle in any case: at the end of the motion, which takes `duration` milliseconds.
 */
export function useOverlay(duration: number) {
  const [phase, setPhase] = useState<OverlayPhase>("closed");
  const opening = useRef<{ closing?: Promise<void> }>(undefined);

  async function close(closed: typeof opening.current, report?: () => void) {
    setPhase("closing");
    await delay(movingTime(duration));
    if (opening.current === closed) {
      opening.current = undefined;
      flushSync(() => setPhase("closed")); // gone from the screen before anybody hears of it
    }
    report?.();
  }

  return {
    phase,
    /** As of now, where `phase` is as of the last drawing. */
    isOpen: () => opening.current !== undefined && !opening.current.closing,
    show(): Promise<void> {
      opening.current = {};
      setPhase("open");
      return delay(movingTime(duration));
    },
    /** Only the call that closes has its `report` called and resolves to true. */
    async hide(report?: () => void): Promise<boolean> {
      const current = opening.current;
      const closes = current !== undefined && !current.closing;
      if (closes) current.closing = close(current, report);
      await current?.closing;
      return closes;
    },
  };
}
