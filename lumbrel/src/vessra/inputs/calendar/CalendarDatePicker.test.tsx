/*
 * Picks dates in a real browser, by pointer and by keyboard, and checks the fields, the calls to
 * the caller and where the focus goes. The days lie in fixed months with limits around them, so
 * that the results don't hang on the current date. The tests find a day by its spoken label, which
 * names weekday, month, day and year.
 */
import { useState } from "react";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { CalendarDatePicker } from "./CalendarDatePicker";

/**
 * Months count from zero in Date, so 2 is March.
 */
const march = (day: number) => new Date(2024, 2, day);
/**
 * The comma behind the number keeps 1 from matching 12 as well.
 */
const day = (number: number) => page.getByRole("button", { name: new RegExp(`March ${number}, 2024`) });

/**
 * Plays the caller that holds both dates; without it a second pick would not know of the first.
 */
function Range({ allowBackward = false }) {
  const [start, setStart] = useState<Date>();
  const [end, setEnd] = useState<Date>();
  return (
    <CalendarDatePicker
      isDateRange
      startDate={start}
      endDate={end}
      setStartDate={setStart}
      setEndDate={setEnd}
      initialDate={march(1)}
      maxDate={march(20)}
      allowBackwardRangeSelect={allowBackward}
    />
  );
}

/**
 * Label and date run together in textContent, hence "Start5 Mar 2024".
 */
const shown = () =>
  page
    .getByTestId("dateField")
    .elements()
    .map((field) => field.textContent);

// The same picks, 12 and then 5, start anew or form a range depending on allowBackward. In the
// last case the range is already complete, so the 8 starts a new one although backwards is
// allowed.
test.each([
  { picks: [5], allowBackward: false, fields: ["Start5 Mar 2024", "EndSelect date"] },
  { picks: [5, 12], allowBackward: false, fields: ["Start5 Mar 2024", "End12 Mar 2024"] },
  { picks: [10, 10], allowBackward: false, fields: ["Start10 Mar 2024", "End10 Mar 2024"] },
  { picks: [12, 5], allowBackward: false, fields: ["Start5 Mar 2024", "EndSelect date"] },
  { picks: [12, 5], allowBackward: true, fields: ["Start5 Mar 2024", "End12 Mar 2024"] },
  { picks: [5, 12, 8], allowBackward: true, fields: ["Start8 Mar 2024", "EndSelect date"] },
])("picking $picks gives a range, backwards: $allowBackward", async ({ picks, allowBackward, fields }) => {
  renderThemed(<Range allowBackward={allowBackward} />);
  for (const number of picks) await day(number).click();
  expect(shown()).toEqual(fields);
  await page.getByTestId("clear dates").click();
  expect(shown()).toEqual(["StartSelect date", "EndSelect date"]);
  await expect.element(page.getByTestId("clear dates")).toBeDisabled();
});

test("a single day can be picked within its limits, and is told to one listener alone", async () => {
  // Returns the day of the month and the kind, so the results can be compared without whole date
  // objects; unix() counts seconds, Date milliseconds.
  const change = vi.fn((picked: { unix(): number } | null, kind: string) => [
    picked && new Date(picked.unix() * 1000).getDate(),
    kind,
  ]);
  const set = vi.fn();
  const limits = { minDate: march(5), maxDate: new Date(2024, 3, 2) };
  renderThemed(<CalendarDatePicker initialDate={march(1)} {...limits} setStartDate={set} onDateChange={change} />);
  await expect.element(day(4)).toBeDisabled();
  await expect.element(page.getByRole("button", { name: "Previous month" })).toBeDisabled();
  await day(5).click();
  await page.getByRole("button", { name: "Next month" }).click();
  await page.getByRole("button", { name: /April 2, 2024/ }).click();
  await expect.element(page.getByRole("button", { name: "Next month" })).toBeDisabled();
  expect(change.mock.results.map(({ value }) => value)).toEqual([
    [5, "START_DATE"],
    [2, "START_DATE"],
  ]);
  // With onDateChange given, the setter isn't called for a pick.
  expect(set).not.toHaveBeenCalled();
});

test("all days are one stop for the Tab key, from which the arrows lead as far as a day can be picked", async () => {
  const change = vi.fn();
  renderThemed(<CalendarDatePicker startDate={march(20)} maxDate={new Date(2024, 3, 2)} onDateChange={change} />);
  await expect.element(day(20)).toBeVisible();
  page.getByRole("button", { name: "Next month" }).element().focus();
  // Tab lands on the 20th, the chosen start. The arrows go to the 27th and the 28th; the last
  // would be 4 April, past the limit, so the focus stays on the 28th.
  await userEvent.keyboard("{Tab}{ArrowDown}{ArrowRight}{ArrowDown}");
  const april = (number: number) => page.getByRole("button", { name: new RegExp(`April ${number}, 2024`) });
  await expect.element(april(4)).not.toBeInTheDocument();
  await expect.element(day(28)).toHaveFocus();
  // Five steps lead over the end of the month to 2 April. ArrowDown from there is refused, so
  // Enter picks the 2nd.
  await userEvent.keyboard("{ArrowRight>5}{ArrowDown}{Enter}");
  await expect.element(april(2)).toHaveFocus();
  expect(change.mock.lastCall?.[0].format("D MMM")).toBe("2 Apr");
  await userEvent.keyboard("{Tab}");
  // One more Tab leaves the days altogether, as no other day is a stop.
  expect(document.activeElement?.closest("[aria-label*=April]")).toBeNull();
});

// Today lies after the first limit and before the second, so the nearest limit decides the month.
// In the third case April is shown as asked, though no day in it can be picked, and the way back
// is open.
test.each([
  { limits: { maxDate: march(20) }, named: "March 2024" },
  { limits: { minDate: new Date(2090, 4, 1) }, named: "May 2090" },
  { limits: { maxDate: march(20), initialDate: new Date(2024, 3, 1) }, named: "March 2024", press: "Previous month" },
])("with $limits a day can be picked in $named", async ({ limits, named, press }) => {
  renderThemed(<CalendarDatePicker {...limits} />);
  if (press) await page.getByRole("button", { name: press }).click();
  await expect.element(page.getByText(named)).toBeVisible();
});
