import { slowdown, traced } from "./trace.mjs";

/** The longest frame while an impatient thumb scrolls a list, in milliseconds. */
export async function longestFrame(browser, page) {
  const { marks, tasks } = await traced(browser, page, () =>
    page.evaluate(async () => {
      const list = document.querySelector("[data-testid=list]");
      for (let i = 0; i < 300; i += 1) {
        list.scrollTop += 120;
        await new Promise(requestAnimationFrame);
        performance.mark("frame");
      }
    }),
  );
  const starts = marks.filter(({ name }) => name === "frame").map(({ ts }) => ts);
  const work = starts.slice(0, -1).map((start, index) => {
    const isWithin = ({ ts }) => ts >= start && ts < starts[index + 1];
    return tasks.filter(isWithin).reduce((sum, { tdur }) => sum + tdur, 0);
  });
  return (Math.max(...work) / 1000) * slowdown;
}
