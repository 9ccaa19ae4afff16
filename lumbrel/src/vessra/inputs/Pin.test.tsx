/*
 * Checks that the failure flag gives one completed shake each time it turns true, even if the
 * component renders again midway.
 */
import { expect, test, vi } from "vitest";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { Pin } from "./Pin";

const wait = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

test("each refusal gives one shake, also while the screen is drawn again", async () => {
  const shaken = vi.fn();
  // The inline callback is a new function on every render, which must not restart the shake.
  const pin = (hasFailed: boolean) => (
    <Pin activeDots={4} pinConfirmFailed={hasFailed} onFailureShakeCompletion={() => shaken()} />
  );
  const { rerender } = renderThemed(pin(false));
  for (const refusals of [1, 2]) {
    rerender(pin(true));
    await wait(100);
    rerender(pin(true));
    await vi.waitFor(() => expect(shaken).toHaveBeenCalledTimes(refusals));
    // Leaves time for an unwanted second shake to show itself.
    await wait(250);
    expect(shaken).toHaveBeenCalledTimes(refusals);
    rerender(pin(false));
    await wait(20);
  }
});
