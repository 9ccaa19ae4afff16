/*
 * Lets a due timer, a chain of promises and afterThisTask compete, and notes the order in which
 * they finish.
 */
import { delay } from "es-toolkit";
import { expect, test } from "vitest";
import { afterThisTask } from "./afterThisTask";

test("a task is over after all that awaits its promises, and before a timer that became due meanwhile", async () => {
  const order: string[] = [];
  const passOn = async (times: number): Promise<unknown> => times && passOn(times - 1);
  setTimeout(() => order.push("timer"), 1);
  void afterThisTask(() => order.push("over"));
  void passOn(50).then(() => order.push("awaited"));
  const end = performance.now() + 10;
  // Blocks for 10 ms, so that the 1 ms timer is due before the first promise goes on.
  while (performance.now() < end);
  await delay(20);
  expect(order).toEqual(["awaited", "over", "timer"]);
});
