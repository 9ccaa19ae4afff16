/*
 * Checks that the toggle opens and closes the items without reaching the block's own press
 * handler, and that disabling stops that handler but not the toggle.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { HistoryBlock } from "./HistoryBlock";

test.each([false, true])("the list opens without a press on the block (disabled: %s)", async (disabled) => {
  const press = vi.fn();
  renderThemed(<HistoryBlock title="Edited" blockItems={["Name", "Limit"]} onPress={press} disabled={disabled} />);
  const items = page.getByTestId("history block items");
  await page.getByText("Show more").click();
  await expect.element(items).toHaveTextContent("• Name• Limit");
  await page.getByText("Show less").click();
  await expect.element(items).not.toBeInTheDocument();
  expect(press).not.toHaveBeenCalled();
  // Forced, because the click would otherwise wait for a disabled block to become enabled.
  await page.getByText("Edited").click({ force: true });
  expect(press).toHaveBeenCalledTimes(disabled ? 0 : 1);
});
