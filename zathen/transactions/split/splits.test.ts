/*
 * Checks the arithmetic of splits without any screen: even division, shares turned into cents, and
 * the percentage suggested for empty parts. The cases centre on rounding, negative totals and
 * which part takes the cents that are left.
 */
import { expect, test } from "vitest";
import { balanceOf, percentageOf, type Split, splitEvenly, suggestedPercentage, withAmounts } from "./splits";

const amounts = (splits: Split[]) => splits.map(({ amount }) => amount);
/**
 * A missing mark counts as false, since withAmounts leaves it out where splitEvenly sets it to
 * false.
 */
const marks = (splits: Split[]) => splits.map(({ hasRemainder }) => !!hasRemainder);

/** "33.33%" has a share, and 600 an amount. */
const parts = (...values: (string | number)[]): Split[] =>
  values.map((value, index) =>
    typeof value === "number"
      ? { id: String(index), amount: value }
      : { id: String(index), amount: 0, share: Math.round(Number.parseFloat(value) * 100) },
  );

// -1000 / 3 is rounded down to -334. Three of those make -1002, so the last part gets 2 back and
// ends at -332.
test.each([
  [1000, 3, [333, 333, 334]],
  [-1000, 3, [-334, -334, -332]],
  [1000, 4, [250, 250, 250, 250]],
  [2, 3, [0, 0, 2]],
])("%i cents in %i even parts are %j", (total, count, expected) => {
  const splits = splitEvenly(total, count);
  expect(amounts(splits)).toEqual(expected);
  expect(marks(splits).at(-1)).toBe(expected[0] !== expected.at(-1));
  // The percentage comes from the count and not from the rounded cents, so 333 of 1000 is still a
  // third.
  for (const part of splits) expect(percentageOf(total, part)).toBeCloseTo(100 / count, 5);
});

// Half of 1001 is 500.5, which gives 501 twice, so the last share gives one cent back. 60% and 50%
// aren't a whole, so what they leave isn't moved to any part.
test.each([
  [1000, parts("33.33%", "33.33%", "33.34%"), [333, 333, 334], 2],
  [1001, parts("50%", "50%"), [501, 500], 1],
  [-1001, parts("50%", "50%"), [-500, -501], 1],
  [1000, parts("60%", "50%"), [600, 500], undefined],
  [1001, parts("50%", "50%", 0), [501, 500, 0], 1],
  [1002, parts("25%", "25%", 501), [251, 250, 501], 1], // what was typed isn't touched
  [1_000_000, parts(333_333, 600_000, 66_667), [333_333, 600_000, 66_667], undefined],
  [99_999_999_999, parts("33.33%", "66.67%"), [33_330_000_000, 66_669_999_999], undefined],
  [0, parts("50%", "50%"), [0, 0], undefined],
])("%i cents in %o are %j", (total, splits, expected, withRemainder) => {
  const sized = withAmounts(total, splits);
  expect(amounts(sized)).toEqual(expected);
  expect(marks(sized).indexOf(true)).toBe(withRemainder ?? -1);
});

test("whole shares of any amount leave nothing over", () => {
  for (let total = -2000; total <= 2000; total += 1) {
    // These shares make exactly 100%, so the balance has to be 0 for every total, negative ones
    // and zero included.
    const splits = withAmounts(total, parts("14.29%", "28.57%", "0.01%", "57.13%"));
    expect(balanceOf(total, splits)).toBe(0);
  }
});

// Beside 250 of 1000 there is 75% left, which is 25% for each of three empty parts. If no part is
// empty, the result is the excess, here -10.
test.each([
  [parts(0, 0), 0],
  [parts(250, 0), 75],
  [parts(250, 0, 0, 0), 25],
  [parts(875, 0), 12.5],
  [parts(600, 500), -10],
])("of $10, beside %j, %d percent are suggested", (splits, expected) => {
  expect(suggestedPercentage(1000, splits)).toBe(expected);
});
