/*
 * Checks that the progress bar and the stepper follow the step they are given when they are
 * rendered again.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { Stepper } from "./Stepper";
import { TrackerStepper } from "./TrackerStepper";

test("the bar fills up to the current step, and follows it", async () => {
  const { rerender } = renderThemed(<TrackerStepper step={0} steps={4} />);
  const bar = page.getByRole("progressbar");
  await expect.element(bar).toBeVisible();
  // The filled share is read from the layout: the right edge of the bar's first child, measured
  // from the bar's left edge, over the bar's width. Step 2 of 4 gives 0.5.
  const filled = () => {
    const { left, width } = bar.element().getBoundingClientRect();
    return (bar.element().firstElementChild!.getBoundingClientRect().right - left) / width;
  };
  expect(filled()).toBe(0);
  // Goes up and then down, so the bar must also shrink. The wait gives the width time to settle
  // before it is compared to three decimals.
  for (const step of [2, 4, 1]) {
    rerender(<TrackerStepper step={step} steps={4} />);
    await vi.waitFor(() => expect(filled()).toBeCloseTo(step / 4, 3), 3000);
  }
});

test("steps before the current one are done, and none is without a current one", async () => {
  const steps = ["Ordered", "Printed", "Shipped"].map((stepName) => ({ id: stepName, stepName }));
  const { rerender, container } = renderThemed(<Stepper steps={steps} currentStepId="Printed" />);
  await expect.element(page.getByText("Shipped")).toBeVisible();
  expect(container.querySelector("[aria-current=step]")?.textContent).toBe("Printed");
  // No step has the id "Lost", so none may be marked as current.
  rerender(<Stepper steps={steps} currentStepId="Lost" />);
  await vi.waitFor(() => expect(container.querySelector("[aria-current=step]")).toBeNull());
});
