/** Holds something up until the test opens it: `await gate.opened` there, and `gate.open()` when the moment has come. */
export function closedGate() {
  let open = () => {};
  const opened = new Promise<void>((resolve) => {
    open = resolve;
  });
  return { opened, open };
}
