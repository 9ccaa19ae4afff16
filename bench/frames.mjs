// The longest frame of a scrolling list, by the processor time that it takes: other programs can't make that longer.
import { readFileSync } from "node:fs";

const traceFile = ".cache/bench-trace.json";

/** Scrolls like an impatient thumb. `slowdown` is how many times slower the phone's processor is than this one. */
export async function longestFrame(browser, page, slowdown) {
  await browser.startTracing(page, { path: traceFile, categories: ["toplevel", "devtools.timeline"] });
  await page.evaluate(async () => {
    const list = document.querySelector("[data-testid=list]");
    for (let i = 0; i < 300; i += 1) {
      list.scrollTop += 120;
      await new Promise(requestAnimationFrame);
    }
  });
  await browser.stopTracing();

  const events = JSON.parse(readFileSync(traceFile, "utf8")).traceEvents;
  const threadOf = ({ pid, tid }) => `${pid}:${tid}`;
  const frames = events.filter(({ name }) => name === "FireAnimationFrame");
  const pageThread = threadOf(frames[0]);
  const tasks = events.filter(
    (event) => event.name.endsWith("RunTask") && event.tdur && threadOf(event) === pageThread,
  );
  const frameStarts = frames.map(({ ts }) => ts).sort((a, b) => a - b);
  const busy = frameStarts.map((start, index) => {
    const end = frameStarts[index + 1] ?? Number.POSITIVE_INFINITY;
    return tasks.filter(({ ts }) => ts >= start && ts < end).reduce((sum, { tdur }) => sum + tdur, 0);
  });
  return (Math.max(...busy.slice(0, -1)) / 1000) * slowdown;
}
