/*
 * Checks in a browser which rows can be typed in and when an amount warns. The first test takes
 * one row through three states, typing, opening and locked, and counts on the order: the press
 * counted in the second state must still be the only one after the third. The table then tries the
 * signs of a Source amount.
 */
import type { ComponentProps } from "react";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { CurrencyInputField } from "./CurrencyInputField";

const Row = (props: ComponentProps<typeof CurrencyInputField.Detailed>) => (
  <CurrencyInputField.Detailed title="Limit" value={2000} testID="limit" {...props} />
);
/**
 * Found by its accessible name, which the amount takes from the row's title.
 */
const input = () => page.getByRole("textbox", { name: "Limit" });

test("a touch anywhere in a row starts its amount, unless the row opens something or is locked", async () => {
  const change = vi.fn();
  const press = vi.fn();
  const { rerender } = renderThemed(<Row onChangeCurrency={change} selectTextOnFocus />);
  await page.getByText("Limit").click();
  await expect.element(input()).toHaveFocus();
  // The selection may come after the focus, so it is waited for. Typing before it would add to the
  // old amount instead of replacing it.
  await vi.waitFor(() => expect(getSelection()?.toString()).toBe("$20.00"));
  // What is left is 78, typed as dollars and reported in cents as 7800.
  await userEvent.keyboard("7 8"); // a blank presses no button
  expect(change).toHaveBeenLastCalledWith(7800);

  rerender(<Row onPress={press} />);
  await page.getByRole("button").click();
  expect(press).toHaveBeenCalledOnce();
  await expect.element(page.getByTestId("limit currency")).toHaveTextContent("$20.00");
  // A row that opens something shows its amount as a text, so no textbox remains.
  expect(input().elements()).toEqual([]);

  // `locked` wins over `onPress`, so the count stays at one.
  rerender(<Row locked onPress={press} />);
  await page.getByText("Limit").click();
  expect(press).toHaveBeenCalledOnce();
});

test.each([
  { name: "below zero", row: <CurrencyInputField.Source value={-1} />, isWrong: true },
  { name: "zero", row: <CurrencyInputField.Source value={0} positiveValueIsInvalid />, isWrong: false },
  { name: "above zero", row: <CurrencyInputField.Source value={1} positiveValueIsInvalid />, isWrong: true },
  { name: "below zero", row: <CurrencyInputField.Source value={-1} positiveValueIsInvalid />, isWrong: false },
])("an amount $name in $row.props warns: $isWrong", async ({ row, isWrong }) => {
  // With `positiveValueIsInvalid` the warning changes sides: one cent above zero warns and one
  // cent below doesn't.
  renderThemed(row);
  await expect.element(page.getByTestId(isWrong ? "budget remaining danger" : "budget remaining")).toBeVisible();
});
