const presses = ["pointerdown", "click", "keydown"] as const;

/** Runs it once what runs now is over, with all promises that it settles, and before any press is heard. */
export function afterThisTask(run: () => void): void {
  const { port1, port2 } = new MessageChannel(); // a timer would come later than a press that waits already
  const over = new AbortController();
  const end = () => {
    if (over.signal.aborted) return;
    over.abort();
    port1.close();
    run();
  };
  for (const press of presses) globalThis.addEventListener?.(press, end, { capture: true, signal: over.signal });
  port1.onmessage = end;
  port2.postMessage(null);
}
