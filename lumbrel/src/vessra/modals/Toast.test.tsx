/*
 * Checks the order of a toast's callbacks, and the colour and button that its props lead to.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { themeDark, themeLight } from "../../theme/theme";
import { Toast, ToastType } from "./Toast";

test("a toast is away before its action begins", async () => {
  // Both callbacks write into one list, so the final comparison covers their order as well as the
  // number of calls.
  const heard: string[] = [];
  renderThemed(
    <Toast text="Card locked" action={() => heard.push("undone")} onDismiss={() => heard.push("dismissed")} />,
  );
  // No actionText is given, so the button has its default name.
  await page.getByRole("button", { name: "Ok" }).click();
  expect(heard).toEqual(["dismissed", "undone"]);
});

// Without a type the info look applies, and its colour depends on the theme. actionText is set but
// action is not, so no button may appear.
test.each([
  { type: undefined, theme: themeLight, backgroundColor: themeLight.colors.accent },
  { type: undefined, theme: themeDark, backgroundColor: themeDark.colors.invertedAccent },
  { type: ToastType.ERROR, theme: themeDark, backgroundColor: themeDark.colors.brandDangerL6 },
])("a toast's colour tells its type: $type, $theme.name", async ({ type, theme, backgroundColor }) => {
  renderThemed(<Toast type={type} text="Saved" actionText="Undo" />, { theme });
  await expect.element(page.getByRole("alert")).toHaveStyle({ backgroundColor });
  expect(page.getByRole("button").elements()).toEqual([]);
});
