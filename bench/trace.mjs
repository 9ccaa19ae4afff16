// How long something takes on a phone whose processor is four times slower than this one. What the page itself works
// is counted by processor time, since the clock also counts what other programs take from it here.
export const slowdown = 4;

/** Records what the browser does in a page meanwhile. */
export async function traced(browser, page, action) {
  await browser.startTracing(page, { categories: ["toplevel", "devtools.timeline", "blink.user_timing"] });
  await action();
  const { traceEvents: events } = JSON.parse((await browser.stopTracing()).toString());
  const { pid, tid } = events.find(({ name }) => name === "FireAnimationFrame"); // the page's own thread
  const ofPage = events.filter((event) => event.pid === pid && event.tid === tid);
  return {
    events: ofPage.toSorted((a, b) => a.ts - b.ts),
    tasks: ofPage.filter(({ name, tdur }) => name.endsWith("RunTask") && tdur),
  };
}

/** Between two moments of a trace, in milliseconds. */
export function timeOnPhone({ tasks }, start, end) {
  let working = 0;
  let waiting = end - start;
  for (const { ts, dur, tdur } of tasks) {
    if (ts + dur <= start || ts >= end) continue;
    working += tdur;
    waiting -= Math.min(ts + dur, end) - Math.max(ts, start);
  }
  return (waiting + working * slowdown) / 1000;
}
