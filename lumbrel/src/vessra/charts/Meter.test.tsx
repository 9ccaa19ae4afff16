/*
 * Renders the bar in a browser and judges it by what lies on top at given points, by measured
 * widths and by the test ids of its segments. SubMeter writes those ids as `bar_`, the final
 * width, `+` and the colour, and the helpers here take them apart again, so a change of that form
 * has to be made in both places.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { Meter, type MeterValue } from "./Meter";

const segments = page.getByTestId(/^bar_/);

/** What is seen at these distances from the bar's left end. */
async function seenAt(...distances: number[]) {
  // Points can only be asked for once a segment has been laid out.
  await expect.element(segments.first()).toBeInTheDocument();
  // The parent is the whole bar, so distances count from its left end even if the first segment
  // hangs at the right.
  const { x, y, height } = segments.first().element().parentElement!.getBoundingClientRect();
  return distances.map((distance) => {
    // The list runs from the topmost element down, so the first `bar_` id belongs to the segment
    // in sight, and anything drawn inside a segment is passed over.
    const names = document
      .elementsFromPoint(x + distance, y + height / 2)
      .map((element) => element.getAttribute("data-testid"));
    return names.find((name) => name?.startsWith("bar_"))?.split("+")[1];
  });
}

const amounts = (...values: [value: number, color: string][]): MeterValue[] =>
  values.map(([value, color]) => ({ value, color }));

test("each amount is seen between the end of the one before it and its own", async () => {
  // Each value is where a part ends, not how long it is: blue runs from 90 to 205. With a scale
  // and a width of 300, one unit is one pixel.
  const mainValues = amounts([90, "red"], [205, "blue"], [275, "hashed"], [300, "green"]);
  renderThemed(<Meter mainValues={mainValues} greatestVal={300} totalViewWidth={300} />);
  expect(await seenAt(1, 89, 91, 204, 206, 274, 276, 299)).toEqual([
    "red",
    "red",
    "blue",
    "blue",
    "hashedSvg",
    "hashedSvg",
    "green",
    "green",
  ]);
});

test("a warning grows from the right, and a full bar leaves its end in sight", async () => {
  const { rerender } = renderThemed(
    <Meter
      mainValues={amounts([400, "blue"])}
      warningValues={amounts([300, "red"])}
      greatestVal={1000}
      totalViewWidth={300}
    />,
  );
  // 400 of 1000 ends at pixel 120; the warning's 300 takes 90 pixels and starts at 210. Between
  // them no segment lies, hence undefined.
  expect(await seenAt(119, 121, 209, 211, 299)).toEqual(["blue", undefined, undefined, "red", "red"]);
  rerender(
    <Meter
      mainValues={amounts([1000, "blue"])}
      warningValues={amounts([300, "red"])}
      greatestVal={1000}
      totalViewWidth={300}
    />,
  );
  // The full bar gives up 2% of its width, 6 pixels, and so ends at 294.
  await expect.poll(() => seenAt(293, 295)).toEqual(["blue", "red"]);
});

// 1 of 1000 would round down to 0 pixels and is raised to 1% of the width, 3. A scale of 0 can't
// be divided by, so one segment of the full width stands in for the amounts.
test.each([
  { of: "nothing", value: 0, greatest: 1000, expected: "bar_0+red" },
  { of: "very little", value: 1, greatest: 1000, expected: "bar_3+red" },
  { of: "an empty scale", value: 5, greatest: 0, expected: expect.stringContaining("bar_300+#") },
])("the bar of $of", async ({ value, greatest, expected }) => {
  renderThemed(<Meter mainValues={amounts([value, "red"])} greatestVal={greatest} totalViewWidth={300} />);
  await expect
    .poll(() => segments.elements().map((element) => element.getAttribute("data-testid")))
    .toEqual([expected]);
});

test("an amount moves from where it was to where it is, and on when it changes", async () => {
  const meter = (value: number) => (
    <Meter
      mainValues={[{ value, color: "red", animate: true, startingValue: 100 }]}
      greatestVal={200}
      totalViewWidth={300}
    />
  );
  const { rerender } = renderThemed(meter(40));
  const width = () => segments.element().getBoundingClientRect().width;
  await expect.element(segments).toBeInTheDocument();
  // The start is 100 of 200, 150 pixels, and the end is 40 of 200, 60 pixels. Anything above 60
  // shows that the bar didn't jump to its end.
  expect(width()).toBeGreaterThan(60);
  await expect.poll(width).toBe(60);
  rerender(meter(80));
  await expect.poll(width).toBe(120);
});
