// How long something takes on a phone whose processor is four times slower than this one. What the page itself works
// is counted by processor time, since the clock also counts what other programs take from it here.
export const slowdown = 4;

/** What a page works. The answers to its requests, among others, are taken up after a task has ended, in microtasks. */
const work = /RunTask$|PerformMicrotaskCheckpoint$/;

/** Records what the browser does in a page meanwhile: its tasks, and the moments that `performance.mark` has noted. */
export async function traced(browser, page, action) {
  // With more than these the browser reads the scripts anew, for the lines that its events name.
  await browser.startTracing(page, { categories: ["toplevel", "blink.user_timing"] });
  await action();
  const { traceEvents: events } = JSON.parse((await browser.stopTracing()).toString());
  const marks = events.filter(({ cat, ph }) => cat === "blink.user_timing" && ph === "I");
  const { pid, tid } = marks.at(-1); // the page's own thread
  return {
    marks: marks.toSorted((a, b) => a.ts - b.ts),
    tasks: events.filter((event) => event.pid === pid && event.tid === tid && work.test(event.name) && event.tdur),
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
