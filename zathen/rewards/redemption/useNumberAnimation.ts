import { useEffect, useState } from "react";
import { movingTime } from "~/platform/motion";

const frame = 16;

/** Counts from one number to another. However far apart they are, it takes the same time. */
export function useNumberAnimation(from: number, to: number, milliseconds: number): number {
  const [shown, setShown] = useState(from);
  useEffect(() => {
    const length = movingTime(milliseconds);
    const begin = Date.now();
    const timer = setInterval(() => {
      const part = length ? Math.min(1, (Date.now() - begin) / length) : 1;
      setShown(Math.round(from + (to - from) * part));
      if (part === 1) clearInterval(timer);
    }, frame);
    return () => clearInterval(timer);
  }, [from, to, milliseconds]);
  return shown;
}
