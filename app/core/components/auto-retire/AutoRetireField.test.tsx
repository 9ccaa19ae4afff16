/*
 * Drives the field and its picker together, from a form that keeps the expiry. The one test
 * chooses a day, then never, then looks at the calendar's lower limit, and at last compares all
 * that the form was told.
 */
import dayjs from "dayjs";
import { useState } from "react";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { button, shown } from "~/testing/screen";
import { currentRoute, openCoreApp } from "../../testing/openCoreApp";
import { AutoRetireField } from "./AutoRetireField";

const field = page.getByTestId("auto retire");
/**
 * The route is polled, as the picker may take a moment to close.
 */
const backAtForm = () => vi.waitFor(() => expect(currentRoute()).toBe("screen"));

function Form({ onChange }: { onChange(expiresAt: number): void }) {
  // A minute before six is not the day's end, so the field has to name the hour.
  const [expiresAt, setExpiresAt] = useState(dayjs("2040-03-14T17:59:59").unix());
  const change = (next: number) => {
    onChange(next);
    setExpiresAt(next);
  };
  return <AutoRetireField expiresAt={expiresAt} onAutoRetireChange={change} />;
}

test("one press chooses a day or none, and leads back to the form", async () => {
  const told: number[] = [];
  await openCoreApp(<Form onChange={(expiresAt) => told.push(expiresAt)} />);
  await expect.element(field).toHaveTextContent("3/14/2040");
  await shown("Expires at 5:59 PM");
  await field.click();
  await page.getByTestId("select a date").click();
  await button("Tuesday, March 20, 2040").click();
  await backAtForm();
  await expect.element(field).toHaveTextContent("3/20/2040");
  await shown("Expires end of day selected");

  await field.click();
  await page.getByTestId("never").click();
  await backAtForm();
  await expect.element(field).toHaveTextContent("Never");

  await field.click();
  await page.getByText("(Select a date)").click();
  // The calendar starts at tomorrow, so today is there but can't be pressed.
  await expect.element(button(dayjs().format("dddd, MMMM D, YYYY"))).toBeDisabled();
  // Opening the calendar without choosing tells the form nothing, which leaves two entries; never
  // arrives as 0.
  expect(told).toEqual([dayjs("2040-03-20").endOf("day").unix(), 0]);
});
