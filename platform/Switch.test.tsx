/*
 * Runs one scenario for both platform drawings of the switch: finger and key only report what is
 * wanted, while the state shown follows `value`.
 */
import { afterEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "~/testing/render";
import { type PlatformVariant, setPlatformVariant } from "./device";
import { Switch } from "./Switch";

afterEach(() => setPlatformVariant());

test.each<PlatformVariant>(["ios", "android"])(
  "on %s it is switched by finger and keyboard, and by its caller alone",
  async (variant) => {
    setPlatformVariant(variant);
    const changed = vi.fn();
    const { rerender } = render(<Switch accessibilityLabel="Alerts" value={false} onValueChange={changed} />);
    const control = page.getByRole("switch", { name: "Alerts" });
    await control.click();
    await userEvent.keyboard(" ");
    // Both calls say true because the caller has left `value` at false. The click has also given
    // the switch the focus that the space key needs.
    expect(changed.mock.calls).toEqual([[true], [true]]);
    await expect.element(control).not.toBeChecked();

    rerender(<Switch accessibilityLabel="Alerts" value disabled onValueChange={changed} />);
    await expect.element(control).toBeChecked();
    // Without `force` the click would wait for the switch to become enabled. The count of 2 is
    // still that of the first part.
    await control.click({ force: true });
    expect(changed).toHaveBeenCalledTimes(2);
  },
);
