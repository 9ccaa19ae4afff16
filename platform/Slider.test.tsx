/*
 * Drives the slider in a real browser, with a caller that stores each value, so that every action
 * starts from the result of the one before.
 */
import { useState } from "react";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "~/testing/render";
import { Slider } from "./Slider";

function Threshold() {
  const [value, setValue] = useState(50);
  const range = { minimum: 0, maximum: 100, step: 5 };
  return (
    <div style={{ width: 300 }}>
      <Slider
        {...range}
        {...{ value }}
        onValueChange={setValue}
        accessibilityLabel="Share"
        color="teal"
        trackColor=""
      />
    </div>
  );
}

test("the thumb follows finger and keys, from step to step and no further than the ends", async () => {
  render(<Threshold />);
  const slider = page.getByRole("slider", { name: "Share" });
  const isAt = (value: number) => expect.element(slider).toHaveAttribute("aria-valuenow", String(value));
  // A thumb of 20 gives (220 - 10) / 280 = 0.75 of the range; one of 28 gives about 0.757, which
  // the step of 5 rounds to 75 as well.
  await slider.click({ position: { x: 220, y: 20 } });
  await isAt(75);
  await userEvent.keyboard("{ArrowLeft}");
  await isAt(70);
  // This lies beyond the last place of the thumb's centre, so it is clamped to 100 and the key
  // after it must change nothing.
  await slider.click({ position: { x: 299, y: 20 } });
  await userEvent.keyboard("{ArrowRight}");
  await isAt(100);
});
