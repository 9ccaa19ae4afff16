/*
 * Checks in a browser what the badge, the chip and the round check box show and what they report
 * to their callers. Elements are found by role, and mostly by accessible name too, so a changed
 * label can fail a test even where the look stays the same.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { CheckBoxRound } from "../checkbox/CheckBoxRound";
import { Chip } from "./Chip";
import { BadgeSize, NotificationBadge } from "./NotificationBadge";

// The shown text is capped while the label keeps the given count: 99 stays "99", 100 becomes
// "99+", and the string "150" is capped like a number. Micro shows no text but still says its
// count if it has one.
test.each([
  { badgeSize: BadgeSize.Small, badgeCount: 99, shown: "99", label: "99 actionable alerts" },
  { badgeSize: BadgeSize.Small, badgeCount: 100, shown: "99+", label: "100 actionable alerts" },
  { badgeSize: BadgeSize.Large, badgeCount: "150", shown: "99+", label: "150 actionable alerts" },
  { badgeSize: BadgeSize.Large, badgeCount: "99+", shown: "99+", label: "99+ actionable alerts" },
  { badgeSize: BadgeSize.Micro, badgeCount: 5, shown: "", label: "5 actionable alerts" },
  { badgeSize: BadgeSize.Micro, badgeCount: undefined, shown: "", label: "actionable alerts" },
])("a $badgeSize badge for $badgeCount shows $shown and says '$label'", async ({ shown, label, ...badge }) => {
  renderThemed(<NotificationBadge {...badge} />);
  const mark = page.getByRole("img", { name: label, exact: true });
  await expect.element(mark).toBeVisible();
  expect(mark.element().textContent).toBe(shown);
});

// The counts add up over both presses: [1, 0] after the chip, then [1, 1]. It would be [2, 1] if a
// press on delete also reached the chip. The clicks are forced so that they don't wait for a
// disabled button to become enabled.
test.each([false, true])("a chip tells a press on itself from one on its delete button (disabled: %s)", async (off) => {
  const press = vi.fn();
  const remove = vi.fn();
  renderThemed(<Chip value="Travel" isDisabled={off} canDelete onPress={press} onDeletePress={remove} />);
  await page.getByRole("button", { name: "Travel" }).click({ force: true });
  expect([press.mock.calls.length, remove.mock.calls.length]).toEqual(off ? [0, 0] : [1, 0]);
  await page.getByRole("button", { name: "delete chip" }).click({ force: true });
  expect([press.mock.calls.length, remove.mock.calls.length]).toEqual(off ? [0, 0] : [1, 1]);
});

test("a check box asks for the opposite value and shows what its caller says", async () => {
  const toggle = vi.fn();
  const { rerender } = renderThemed(<CheckBoxRound value onToggle={toggle} />);
  const box = page.getByRole("checkbox");
  await box.click();
  expect(toggle.mock.calls).toEqual([[false]]);
  // The box has asked for false but stays checked, because the value it was given is still true.
  await expect.element(box).toBeChecked();
  rerender(<CheckBoxRound disabled onToggle={toggle} />);
  await expect.element(box).not.toBeChecked();
  await box.click({ force: true });
  expect(toggle).toHaveBeenCalledOnce();
});
