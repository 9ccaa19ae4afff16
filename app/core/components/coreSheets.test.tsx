/*
 * Opens small screens of the core by name, leaves them in different ways, and checks that the app
 * is back on "screen" and what the opener was told. Each test starts from a newly opened app, so
 * no route is left over from the one before.
 */
import type dayjs from "dayjs";
import { beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { button, shown } from "~/testing/screen";
import { openScreen } from "../navigation/openScreen";
import { currentRoute, openCoreApp } from "../testing/openCoreApp";

beforeEach(() => openCoreApp());

// The last figure is how often `onDismiss` is called: once for a double click on the button, and
// not at all for a press beside. The timeout of 400 lets the sheet close by itself, while 5000
// leaves time to close it by hand.
test.each([
  ["its button", 5000, () => userEvent.dblClick(page.getByRole("button", { name: "Dismiss" }).last()), 1],
  ["itself", 400, () => {}, 1],
  ["a press beside it", 5000, () => page.getByTestId("BottomSheet Overlay").click({ position: { x: 9, y: 9 } }), 0],
])("a confirmation that is closed by %s", async (_, timeout, close, told) => {
  const onDismiss = vi.fn();
  openScreen("AddressRequestConfirmationSheet", { timeout, onDismiss });
  await expect.element(page.getByText("Address saved")).toBeVisible();
  await close();
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
  expect(onDismiss).toHaveBeenCalledTimes(told);
});

test("the calendar has gone back before it tells the chosen day", async () => {
  const heard: unknown[] = [];
  // Months count from 0, so 2 is March and the 20th is told as "2026-03-20".
  openScreen("CalendarPicker", {
    startDate: new Date(2026, 2, 14),
    // The route is noted inside the callback, so "screen" as the first entry proves that the
    // calendar had already gone.
    onDateChange: (day: dayjs.Dayjs) => heard.push(currentRoute(), day.format("YYYY-MM-DD")),
  });
  await page.getByText("20", { exact: true }).click();
  await vi.waitFor(() => expect(heard).toEqual(["screen", "2026-03-20"]));
});

test.each([
  ["PendingInfoBottomSheet", "Only cleared transactions can be disputed", "Done"],
  ["DisputedInfoBottomSheet", "Disputed transaction", "Dismiss"],
  ["DisputeUpdatedInfoSheet", "Dispute update", "Done"],
] as const)("%s explains itself and is closed by its button", async (name, text, closing) => {
  openScreen(name);
  await shown(text);
  await button(closing).click();
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
});
