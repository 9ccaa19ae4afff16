import { slowdown, traced } from "./trace.mjs";

/**
 * The longest frame while something is done, in milliseconds. The processor is slowed down by the browser itself, since a
 * page that does its work in small parts fits fewer of them between two frames then.
 */
export async function longestFrame(browser, { page, devTools }, act) {
  await page.mouse.move(0, 0); // a thumb leaves no pointer behind, for which the browser looks anew in every frame
  // Of what was done before. The browser's own tools would make it believe that memory is short: it then forgets compiled
  // functions, and collects garbage all the time.
  await page.evaluate(() => globalThis.gc());
  await devTools.send("Emulation.setCPUThrottlingRate", { rate: slowdown });
  const { marks, tasks } = await traced(browser, page, async () => {
    await page.evaluate(() => {
      globalThis.isMeasured = true;
      requestAnimationFrame(function next() {
        performance.mark("frame");
        if (globalThis.isMeasured) requestAnimationFrame(next);
      });
    });
    await act();
    await page.evaluate(() => {
      globalThis.isMeasured = false;
    });
  });
  await devTools.send("Emulation.setCPUThrottlingRate", { rate: 1 });
  const starts = marks.filter(({ name }) => name === "frame").map(({ ts }) => ts);
  const work = starts.slice(0, -1).map((start, index) => {
    const isWithin = ({ ts }) => ts >= start && ts < starts[index + 1];
    return tasks.filter(isWithin).reduce((sum, { tdur }) => sum + tdur, 0);
  });
  return Math.max(...work) / 1000;
}

/** An impatient thumb. */
export const scroll = (page, testID) =>
  page.evaluate(async (testID) => {
    const list = document.querySelector(`[data-testid="${testID}"]`);
    for (let i = 0; i < 300; i += 1) {
      list.scrollTop += 120;
      await new Promise(requestAnimationFrame);
    }
    list.scrollTop = 0;
  }, testID);
