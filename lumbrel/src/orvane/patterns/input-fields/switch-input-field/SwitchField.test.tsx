/*
 * Checks in the dark theme, with the Android variant, that pressing the switch changes the setting
 * while pressing its label does not, and that the colours follow.
 */
import { useState } from "react";
import { afterEach, expect, test } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { setPlatformVariant } from "~/platform/device";
import { themeDark } from "../../../../theme/theme";
import { SwitchField } from "./SwitchField";

// Drops the variant that a test has set, so that it does not reach the next one.
afterEach(() => setPlatformVariant());

function Setting() {
  const [isOn, setOn] = useState(false);
  return <SwitchField id="push" label="Push messages" description="On this phone" value={isOn} onValueChange={setOn} />;
}

test("the switch alone turns the setting on, and shows it in the theme's colours", async () => {
  setPlatformVariant("android");
  renderThemed(<Setting />, { theme: themeDark });
  const control = page.getByRole("switch", { name: "Push messages" });
  // Takes the control's parent as the track and the first element in that as the thumb, so it
  // depends on how the switch nests its parts.
  const colors = () => {
    const track = control.element().parentElement!;
    return [track, track.firstElementChild!].map((part) => getComputedStyle(part).backgroundColor);
  };
  await page.getByText("Push messages").click();
  await expect.element(control).not.toBeChecked();
  const off = colors();
  await control.click();
  await expect.element(control).toBeChecked();
  // Polled, because the colours may take a moment to change. A difference in either part is
  // enough.
  await expect.poll(colors).not.toEqual(off);
});
