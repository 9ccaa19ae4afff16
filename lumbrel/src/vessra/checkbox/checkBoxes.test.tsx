/*
 * Takes both check boxes through the same steps: a click, the space key, and a click while
 * disabled.
 */
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { CheckBox } from "./CheckBox";
import { CheckBoxRound } from "./CheckBoxRound";

test.each([CheckBox, CheckBoxRound])(
  "$name asks for the other value and leaves the change to its owner",
  async (Box) => {
    const onToggle = vi.fn();
    const { rerender } = renderThemed(
      <Box value onToggle={onToggle} style={{ margin: 20, alignSelf: "flex-start" }} />,
    );
    const box = page.getByRole("checkbox");
    const { left, top } = await vi.waitFor(() => box.element().getBoundingClientRect());
    // The point lies 7 outside the corner, within the 13 that HitSlop adds; the margin of 20 keeps
    // it on the page.
    expect(document.elementFromPoint(left - 7, top - 7)?.closest("[role=checkbox]")).toBe(box.element()); // for thumbs
    await box.click();
    await userEvent.keyboard(" ");
    // Both calls give false because the value stays true until the owner changes it.
    expect(onToggle.mock.calls).toEqual([[false], [false]]);
    await expect.element(box).toBeChecked();
    // A value that is left out counts as unchecked.
    rerender(<Box disabled onToggle={onToggle} />);
    await expect.element(box).not.toBeChecked();
    // `force` is needed because a click otherwise waits until the box is enabled.
    await box.click({ force: true });
    expect(onToggle).toHaveBeenCalledTimes(2);
  },
);
