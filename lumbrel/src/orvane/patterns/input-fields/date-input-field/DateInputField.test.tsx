import { useState } from "react";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { DateInputField } from "./DateInputField";

const picker = page.getByTestId("birth-date-picker");
const box = page.getByTestId("date-input-field-birth-value");

/** Takes no date after 2024. */
function Form({ onPick }: { onPick(date: Date): void }) {
  const [date, setDate] = useState(new Date(2024, 8, 6));
  const take = (picked: Date) => {
    onPick(picked);
    if (picked.getFullYear() < 2025) setDate(picked);
  };
  return <DateInputField id="birth" label="Date of birth" value={date} onValueChange={take} yearRange={[1900, 2025]} />;
}

test("a picked date is told, and shown if the form takes it", async () => {
  const told: Date[] = [];
  renderThemed(<Form onPick={(date) => told.push(date)} />);
  await expect.element(box).toHaveTextContent("Sep 6, 2024");
  await box.click();
  await expect.element(picker).toHaveValue("2024-09-06");
  await expect.element(picker).toHaveAttribute("min", "1900-01-01");
  await expect.element(picker).toHaveAttribute("max", "2025-12-31");
  await picker.fill("1990-02-01");
  await expect.element(box).toHaveTextContent("Feb 1, 1990");
  await expect.element(picker).not.toBeInTheDocument();

  await box.click();
  await picker.fill("2025-03-09");
  await expect.element(picker).not.toBeInTheDocument();
  await expect.element(box).toHaveTextContent("Feb 1, 1990");
  await box.click();
  await expect.element(picker).toHaveValue("2025-03-09");
  expect(told).toEqual([new Date(1990, 1, 1), new Date(2025, 2, 9)]);
});

test("a second press and leaving the picker close it without a change", async () => {
  const told: Date[] = [];
  renderThemed(<DateInputField id="birth" value={new Date(2024, 8, 6)} onValueChange={(date) => told.push(date)} />);
  for (const leave of [() => box.click(), () => (picker.element() as HTMLElement).blur()]) {
    await box.click();
    await expect.element(picker).toHaveFocus();
    await leave();
    await expect.element(picker).not.toBeInTheDocument();
  }
  expect(told).toEqual([]);
});
