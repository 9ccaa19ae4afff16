/*
 * Checks in a browser which styles win on a themed text, before and after a change of theme, and
 * that a text with a press handler inside another text acts as a link.
 */
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "~/testing/render";
import { ThemeProvider, themeDark, themeLight } from "../../../theme/theme";
import { StyledText } from "./StyledText";

test("the text style and the colour hold against the caller's style, which decides the rest", async () => {
  const shown = (theme: typeof themeDark) => (
    <ThemeProvider theme={theme}>
      <StyledText.BodyMedium
        color=""
        style={{ color: "red", fontSize: 30, fontWeight: "600", letterSpacing: 2, marginTop: 7 }}
      >
        styled
      </StyledText.BodyMedium>
      <StyledText.LabelMedium color="#ff0000" style={{ letterSpacing: 2 }}>
        coloured
      </StyledText.LabelMedium>
    </ThemeProvider>
  );
  const { rerender } = render(shown(themeLight));
  const styled = page.getByText("styled");
  // Of these only the font size differs from what the caller asked for, 17px instead of 30: the
  // text style sets a size but no weight, letter spacing or margin, so the caller's get through.
  const own = { fontSize: "17px", fontWeight: "600", letterSpacing: "2px", marginTop: "7px" };
  await expect.element(styled).toHaveStyle({ ...own, color: themeLight.colors.textPrimary });
  // This text style does set a letter spacing, so its 0.25px beats the caller's 2, while the color
  // prop beats the theme's colour.
  const coloured = { color: "rgb(255, 0, 0)", letterSpacing: "0.25px" };
  await expect.element(page.getByText("coloured")).toHaveStyle(coloured);
  // Only the theme's own colour should follow the change; the red from the color prop and the
  // measures stay.
  rerender(shown(themeDark));
  await expect.element(styled).toHaveStyle({ ...own, color: themeDark.colors.textPrimary });
  await expect.element(page.getByText("coloured")).toHaveStyle(coloured);
});

test("a text within a text that can be pressed is a link, for the keyboard too", async () => {
  const onPress = vi.fn();
  render(
    <ThemeProvider theme={themeLight}>
      <StyledText.BodyMedium>
        Read the <StyledText.BodyMedium onPress={onPress}>terms</StyledText.BodyMedium> first.
      </StyledText.BodyMedium>
    </ThemeProvider>,
  );
  await page.getByRole("link", { name: "terms" }).click();
  // The click has left the focus on the link, so Enter reaches it and makes the second call.
  await userEvent.keyboard("{Enter}");
  expect(onPress).toHaveBeenCalledTimes(2);
});
