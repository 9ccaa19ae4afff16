/*
 * Renders captions in the dark theme and reads their computed styles, to pin down which of font
 * style, `color` and `style` wins.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { render } from "~/testing/render";
import { ThemeProvider, themeDark } from "../../theme/theme";
import { Text } from "./Text";

test("the font style and the colour hold against the caller's style, which decides the rest", async () => {
  render(
    <ThemeProvider theme={themeDark}>
      <Text.Caption style={{ color: "red", fontSize: 20, fontWeight: "600" }}>styled</Text.Caption>
      <Text.Caption color="#ff0000">coloured</Text.Caption>
      <Text.Caption color="">uncoloured</Text.Caption>
    </ThemeProvider>,
  );
  // The caption's own colour token in the dark theme, as the browser reports it.
  const soft = { color: "rgb(176, 174, 168)" };
  // The red and the 20 are overruled, while the weight comes through from the caller.
  await expect.element(page.getByText("styled")).toHaveStyle({ ...soft, fontSize: "11px", fontWeight: "600" });
  // Without `exact` this would match "uncoloured" too.
  await expect.element(page.getByText("coloured", { exact: true })).toHaveStyle({ color: "rgb(255, 0, 0)" });
  await expect.element(page.getByText("uncoloured")).toHaveStyle(soft);
});
