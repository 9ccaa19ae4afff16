/*
 * Tests the icon button in a real browser: first the order of events around a press and their
 * absence when it is disabled, then which colours reach the circle and the icon.
 */
import { TextInput } from "react-native";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { themeLight } from "../../../theme/theme";
import { OrvaneIcons } from "../../foundation/icon";
import { IconButton, IconButtonVariant } from "./IconButton";

const { colors } = themeLight;

test("a press puts the keyboard away first; a disabled button takes none", async () => {
  // The field and the button write to the same list, so the order between them can be checked too.
  const events: string[] = [];
  const shown = (disabled: boolean) => (
    <>
      <TextInput aria-label="Amount" onBlur={() => events.push("keyboard away")} />
      <IconButton
        Icon={OrvaneIcons.Help}
        accessibilityLabel="Help"
        disabled={disabled}
        onPressIn={() => events.push("in")}
        onPressOut={() => events.push("out")}
        onPress={() => events.push("press")}
      />
    </>
  );
  const { rerender } = renderThemed(shown(false));
  // The field has to hold the focus first, or there would be no blur to record when the button
  // puts the keyboard away.
  await page.getByLabelText("Amount").click();
  await page.getByRole("button", { name: "Help" }).click();
  expect(events).toEqual(["keyboard away", "in", "out", "press"]);
  rerender(shown(true));
  await expect.element(page.getByRole("button", { name: "Help" })).toBeDisabled();
  // Without `force` the click would wait for the button to become enabled, and time out.
  await page.getByRole("button", { name: "Help" }).click({ force: true });
  // Still the four events of the first press; the forced click added none.
  expect(events).toHaveLength(4);
});

test("the circle is coloured only where that is asked for, and its icon always", async () => {
  renderThemed(
    <>
      <IconButton Icon={OrvaneIcons.Help} testID="plain" />
      <IconButton Icon={OrvaneIcons.Help} testID="filled" variant={IconButtonVariant.action} fillBackground disabled />
      <IconButton
        Icon={OrvaneIcons.Help}
        testID="own"
        fillBackground
        style={{ backgroundColor: "#ff0000", margin: 4 }}
      />
    </>,
  );
  // Gives the circle's computed background and the fill of the icon's first path. The icon is
  // found by the ID that the button derives from its own: "plain" leads to "plain-icon".
  const look = (testID: string) => {
    const path = page.getByTestId(`${testID}-icon`).element().querySelector("path");
    return [getComputedStyle(page.getByTestId(testID).element()).backgroundColor, path?.getAttribute("fill")];
  };
  await expect.element(page.getByTestId("plain")).toBeVisible();
  // A fully transparent black is what the browser reports where no background is set.
  expect(look("plain")).toEqual(["rgba(0, 0, 0, 0)", colors.interactiveForegroundNeutralNormal]);
  expect(look("filled")[1]).toBe(colors.interactiveForegroundActionDisabled);
  await expect
    .element(page.getByTestId("filled"))
    .toHaveStyle({ backgroundColor: colors.interactiveBackgroundActionDisabled });
  // The caller's style comes last in the button, so its #ff0000 wins over the variant's
  // background.
  expect(look("own")[0]).toBe("rgb(255, 0, 0)");
});
