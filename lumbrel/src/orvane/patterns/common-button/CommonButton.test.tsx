/*
 * Checks, in the light and the dark theme, that a plain danger button colours its label and icon
 * alike, and that a filled one takes its background from the theme. One tree is taken through its
 * states by a press and a new render.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { themeDark, themeLight } from "../../../theme/theme";
import { OrvaneIcons } from "../../foundation/icon";
import { CommonButton } from "./CommonButton";

test.each([themeLight, themeDark])("the colours of $name follow the button's state", async (theme) => {
  const { colors } = theme;
  const shown = (disabled: boolean) => (
    <>
      <CommonButton.Danger Icon={OrvaneIcons.Delete} disabled={disabled} testID="delete">
        Delete
      </CommonButton.Danger>
      <CommonButton.DangerEmphasis disabled={disabled} testID="filled" />
    </>
  );
  const { rerender } = renderThemed(shown(false), { theme });
  // `plain` is the colour of both label and icon, and `filled` the background of the pill.
  const expectColors = async (plain: string, filled: string) => {
    await expect.element(page.getByText("Delete")).toHaveStyle({ color: plain });
    expect(page.getByTestId("delete-icon").element().querySelector("path")).toHaveAttribute("fill", plain);
    await expect.element(page.getByTestId("filled")).toHaveStyle({ backgroundColor: filled });
  };
  await expectColors(colors.interactiveForegroundDangerNormal, colors.interactiveBackgroundDangerNormalInverse);
  // No "mouseup" follows, so the press is still held when the colours are read.
  for (const testID of ["delete", "filled"]) {
    page
      .getByTestId(testID)
      .element()
      .dispatchEvent(new MouseEvent("mousedown", { bubbles: true }));
  }
  await expectColors(colors.interactiveForegroundDangerPressed, colors.interactiveBackgroundDangerNormalInverse);
  // The button is disabled without a release, so being disabled has to win over being pressed.
  rerender(shown(true));
  await expectColors(colors.interactiveForegroundDangerDisabled, colors.interactiveBackgroundDangerDisabledInverse);
});
