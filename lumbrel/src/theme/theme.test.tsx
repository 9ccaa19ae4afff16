/*
 * Renders a reader below the theme provider and checks what the hooks of both design systems give
 * it. The reader adds the themes and style sheets of each render to a shared list. The test waits
 * for the new text before it looks at the last entry, so it doesn't judge an earlier render.
 */
import { Text } from "react-native";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { render } from "~/testing/render";
import { createOrvaneThemedStyles, useOrvaneTheme } from "../orvane/theme/orvaneTheme";
import { createVessraThemedStyles, useVessraTheme } from "../vessra/theme/vessraTheme";
import type { Theme } from "./Theme";
import { ThemeProvider, themeDark, themeLight, useTheme } from "./theme";

const useVessraStyles = createVessraThemedStyles(({ spacing }) => ({ box: { margin: spacing.defaultMargin } }));
const useOrvaneStyles = createOrvaneThemedStyles(({ spacing }) => ({ box: { margin: spacing.spacing2x } }));

const seen: { theme: Theme; orvane: Theme; vessra: object; sheets: object[] }[] = [];

function Reader({ name }: { name: string }) {
  const vessra = useVessraTheme();
  seen.push({ theme: useTheme(), orvane: useOrvaneTheme(), vessra, sheets: [useVessraStyles(), useOrvaneStyles()] });
  return <Text>{name}</Text>;
}

test("one provider gives both design systems the theme, each with its own spacing", async () => {
  const { rerender } = render(
    <ThemeProvider theme={themeDark}>
      <Reader name="first" />
    </ThemeProvider>,
  );
  await expect.element(page.getByText("first")).toBeVisible();
  const first = seen.at(-1)!;
  expect(first.theme).toBe(themeDark);
  expect(first.orvane).toBe(themeDark);
  // Vessra's theme is a copy with other spacing, so it is compared by content, while the two
  // before it must be the very same object.
  expect(first.vessra).toEqual({ ...themeDark, spacing: expect.objectContaining({ defaultMargin: 16 }) });
  expect(first.vessra).not.toHaveProperty("spacing.spacing2x");

  rerender(
    <ThemeProvider theme={themeDark}>
      <Reader name="again" />
    </ThemeProvider>,
  );
  await expect.element(page.getByText("again")).toBeVisible();
  // Vessra's sheets come first in the pair. They last only if the provider reuses its copy for the
  // same theme, as a new copy would be a new theme to them.
  expect(seen.at(-1)?.sheets[0], "style sheets are kept while the theme stays").toBe(first.sheets[0]);
  expect(seen.at(-1)?.sheets[1]).toBe(first.sheets[1]);

  rerender(
    <ThemeProvider theme={themeLight}>
      <Reader name="light" />
    </ThemeProvider>,
  );
  await expect.element(page.getByText("light")).toBeVisible();
  expect(seen.at(-1)?.theme).toBe(themeLight);
  expect(seen.at(-1)?.sheets[0]).not.toBe(first.sheets[0]);
});
