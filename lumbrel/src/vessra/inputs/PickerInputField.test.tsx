/*
 * Checks in a browser that the row acts as a button when it has a handler, ignores presses when
 * disabled, and is plain text without a handler.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { PickerInputField } from "./PickerInputField";

test("a field opens its picker, unless it is disabled or only shows a value", async () => {
  const press = vi.fn();
  const field = (state: { isDisabled?: boolean; onPress?(): void }) => (
    <PickerInputField label="Budget" placeholder="Select" {...state} />
  );
  const { rerender } = renderThemed(field({ onPress: press }));
  const button = page.getByRole("button", { name: "Budget Select" });
  await button.click();
  expect(press).toHaveBeenCalledOnce();

  rerender(field({ onPress: press, isDisabled: true }));
  await expect.element(button).toBeDisabled();
  // A normal click would wait for the button to become enabled; force sends it anyway, and the
  // count must stay at one.
  await button.click({ force: true });
  expect(press).toHaveBeenCalledOnce();

  rerender(field({}));
  await expect.element(button).not.toBeInTheDocument();
  await expect.element(page.getByText("Select")).toBeVisible();
});
