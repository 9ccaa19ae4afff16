/*
 * Pins the choice of step: 3250 / 5 = 650 rounds up to 1000, so the marks end at 3000.
 */
import { expect, test } from "vitest";
import { ticksUpTo } from "./ticks";

test.each([
  [3250, [0, 1000, 2000, 3000]],
  [10_000, [0, 2000, 4000, 6000, 8000, 10_000]],
  [130, [0, 50, 100]],
  [6.5, [0, 2, 4, 6]],
])("a scale up to %d is marked at %j", (ceiling, ticks) => expect(ticksUpTo(ceiling)).toEqual(ticks));
