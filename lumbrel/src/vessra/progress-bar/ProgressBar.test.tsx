/*
 * Measures the drawn bar to check its motion and its limits.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { ProgressBar } from "./ProgressBar";

/** How much of the bar is filled to the eye, in percent. */
function filled() {
  const [bar, fill] = ["progress bar", "progress bar-fill"].map((id) =>
    page.getByTestId(id).element().getBoundingClientRect(),
  );
  // The fill is shifted, not resized, so its right edge tells the progress: 200 points into a bar
  // of 500 is 40.
  return Math.round((100 * (fill!.right - bar!.left)) / bar!.width);
}

test("the bar grows from the left to the steps that are done, and never beyond its ends", async () => {
  const { rerender } = renderThemed(<ProgressBar completedStep={2} totalSteps={5} />);
  await expect.element(page.getByRole("progressbar")).toBeVisible();
  // Read while the fill is still coming in, so it falls short of 40.
  expect(filled()).toBeLessThan(40);
  await expect.poll(filled).toBe(40);
  // 7 of 5 steps stops at 100, and -1 at 0.
  for (const [completedStep, percentage] of [
    [3, 60],
    [7, 100],
    [-1, 0],
  ] as const) {
    rerender(<ProgressBar completedStep={completedStep} totalSteps={5} />);
    await expect.poll(filled).toBe(percentage);
  }
});
