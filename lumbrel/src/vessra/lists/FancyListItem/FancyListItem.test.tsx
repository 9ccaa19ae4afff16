/*
 * Renders one row in a real browser and clicks on its corner flag, to prove that the press still
 * reaches the button below.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { FancyCheckListItem } from "./FancyCheckListItem";

test("the flag on a choice's corner belongs to its button", async () => {
  const press = vi.fn();
  renderThemed(<FancyCheckListItem title="Decline charges" onPress={press} />);
  await expect.element(page.getByTestId("check mark")).toBeVisible();
  const { left, top, width } = page.getByTestId("check mark").element().getBoundingClientRect();
  const button = page.getByRole("button", { name: "Decline charges" });
  const row = button.element().getBoundingClientRect();
  // The position counts from the button's own corner. The point is 10 in from the flag's top
  // right, on its coloured part.
  await button.click({ position: { x: left + width - 10 - row.left, y: top + 10 - row.top } });
  expect(press).toHaveBeenCalledOnce();
});
