/*
 * Tests the date field against the browser's own date input: picking, refusing, reopening and
 * typing. A form around the field holds the date, so a test can tell what was reported from what
 * was accepted.
 */
import { useState } from "react";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { DateInputField } from "./DateInputField";

const picker = page.getByLabelText("Date of birth");
const shown = page.getByTestId("date-input-field-birth-value");

/** Takes no date after 2024. */
function Form({ onPick }: { onPick(date: Date): void }) {
  // Months count from 0, so 8 is September.
  const [date, setDate] = useState(new Date(2024, 8, 6));
  // Reports the date before deciding on it. The range offered runs to the end of 2025, so a date
  // in 2025 can be picked and still be refused.
  const take = (picked: Date) => {
    onPick(picked);
    if (picked.getFullYear() < 2025) setDate(picked);
  };
  return <DateInputField id="birth" label="Date of birth" value={date} onValueChange={take} yearRange={[1900, 2025]} />;
}

/** Whether the browser's calendar is open; it can't be seen from the page. */
const isCalendarOpen = () => picker.element().matches(":open");

test("each picked date is told, and shown if the form takes it; the picker begins at the date shown", async () => {
  const told: Date[] = [];
  renderThemed(<Form onPick={(date) => told.push(date)} />);
  await expect.element(shown).toHaveTextContent("Sep 6, 2024");
  await expect.element(picker).toHaveValue("2024-09-06");
  await expect.element(picker).toHaveAttribute("min", "1900-01-01");
  await expect.element(picker).toHaveAttribute("max", "2025-12-31");
  await picker.fill("1990-02-01");
  await expect.element(shown).toHaveTextContent("Feb 1, 1990");
  // Within the picker's range but refused by the form, so the text stays at February.
  await picker.fill("2025-03-09");
  await expect.element(shown).toHaveTextContent("Feb 1, 1990");
  // The press brings the picker back from the refused date to the one shown.
  await picker.click();
  await expect.element(picker).toHaveValue("1990-02-01");
  expect(told).toEqual([new Date(1990, 1, 1), new Date(2025, 2, 9)]);
});

test("a press opens the picker, also after it was left without a date", async () => {
  renderThemed(<Form onPick={() => {}} />);
  // The second round starts from a picker that was closed with Escape and no choice.
  for (let press = 0; press < 2; press += 1) {
    await picker.click();
    await expect.poll(isCalendarOpen).toBe(true);
    await userEvent.keyboard("{Escape}");
    await expect.poll(isCalendarOpen).toBe(false);
  }
});

test("a date can be typed, whose year is told when it is whole", async () => {
  const told: Date[] = [];
  renderThemed(<Form onPick={(date) => told.push(date)} />);
  await expect.element(shown).toBeVisible();
  // Tab goes to the picker, as the row itself is out of the tab order. The digits then fill month,
  // day and year.
  await userEvent.keyboard("{Tab}02031990");
  await expect.element(shown).toHaveTextContent("Feb 3, 1990");
  // Month and day are each told with the old year, 2024. The unfinished years 1, 19 and 199 aren't
  // told; 1990 is.
  expect(told.map((date) => date.getFullYear())).toEqual([2024, 2024, 1990]);
});
