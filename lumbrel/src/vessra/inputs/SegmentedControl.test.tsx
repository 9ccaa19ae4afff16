/*
 * Checks in a browser that the sliding indicator ends up behind the selected segment, and that the
 * control follows its caller instead of its own presses. Period plays the caller and refuses one
 * of the choices. Positions are compared by the horizontal middles of the elements.
 */
import { useState } from "react";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { SegmentedControl } from "./SegmentedControl";

const segments = ["Day", "Week", "Year"].map((label, index) => ({ id: index, label, value: label }));

function Period({ chosen }: { chosen(...choice: unknown[]): void }) {
  // Starting at the last segment shows that the first render already places the indicator.
  const [index, setIndex] = useState(2);
  const choose = (segment: unknown, next: number) => {
    chosen(segment, next);
    // Day is reported but not adopted, so the selection stays where it was.
    if (next !== 0) setIndex(next); // the caller decides
  };
  return <SegmentedControl label="Period" segments={segments} selectedSegment={index} onSegmentChange={choose} />;
}

const segment = (name: string) => page.getByRole("tab", { name });
const middle = ({ left, right }: DOMRect) => Math.round((left + right) / 2);

test("the indicator lies behind the chosen segment, from the first moment and after each choice", async () => {
  const chosen = vi.fn();
  renderThemed(<Period chosen={chosen} />);
  const expectIndicatorAt = (name: string) =>
    vi.waitFor(() => {
      // The rail comes before the segments, so the first match is the moving box in it.
      const [indicator] = document.querySelectorAll<HTMLElement>("[role=tablist] > div > div");
      const distance =
        middle(indicator!.getBoundingClientRect()) - middle(segment(name).element().getBoundingClientRect());
      // The rail is inset by 2 pixels, which puts the middles of the outer segments a little over
      // 1 pixel apart; rounding adds to that. Waiting lets the slide finish.
      expect(Math.abs(distance)).toBeLessThan(3);
    });
  await expect.element(segment("Year")).toHaveAttribute("aria-selected", "true");
  await expectIndicatorAt("Year");
  await segment("Week").click();
  await expectIndicatorAt("Week");
  await segment("Day").click();
  await segment("Week").click();
  await expectIndicatorAt("Week");
  // The refused press on Day is among the reports.
  expect(chosen.mock.calls).toEqual([1, 0, 1].map((index) => [segments[index], index]));
});
