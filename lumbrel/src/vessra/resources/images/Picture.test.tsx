/*
 * Measures an empty state as soon as it is mounted and expects it to be over 250 high already,
 * before its picture can have loaded.
 */
import { expect, test } from "vitest";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { ZeroState } from "../../zeroStates/ZeroState";

test("a picture keeps its place free from the first moment on, so that the words below it don't jump", async () => {
  const heights: number[] = [];
  // React calls the ref with the element on mounting and with null on unmounting, which is
  // skipped. `heights[0]` is thus the earliest height.
  renderThemed(
    <div ref={(state) => void (state && heights.push(state.offsetHeight))}>
      <ZeroState.Budget />
    </div>,
  );
  await expect.poll(() => heights[0]).toBeGreaterThan(250);
});
