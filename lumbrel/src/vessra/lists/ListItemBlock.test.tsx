/*
 * Checks that `ListItemBlock.Currency` formats its value by type, and that `inactive` stops
 * presses.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { ListItemBlock } from "./ListItemBlock";

test("a text counts as cents and a number as a count; an inactive block takes no presses", async () => {
  const press = vi.fn();
  const { rerender } = renderThemed(<ListItemBlock.Currency label="Available" value="231233" onPress={press} />);
  await page.getByRole("button", { name: "$2,312.33" }).click();
  expect(press).toHaveBeenCalledOnce();
  rerender(<ListItemBlock.Currency label="Available" value={231233} inactive onPress={press} />);
  // `force` clicks without waiting for the disabled block to become ready; the call count must
  // stay at one.
  await page.getByText("231,233", { exact: true }).click({ force: true });
  expect(press).toHaveBeenCalledOnce();
});
