import { useEffect, useState } from "react";
import type { Story } from "./stories";

/** What the shown story has written to the console, the latest first: on a phone nobody sees the console itself. */
export function useLoggedActions(story: Story | undefined): readonly string[] {
  const [actions, setActions] = useState<string[]>([]);
  useEffect(() => {
    const { log } = console;
    console.log = (...values: unknown[]) => {
      log(...values);
      // A story may write while it is drawn, when nothing else may be drawn anew.
      queueMicrotask(() => setActions((earlier) => [values.map(String).join(" "), ...earlier].slice(0, 50)));
    };
    return () => {
      console.log = log;
      setActions([]);
    };
  }, [story]);
  return actions;
}
