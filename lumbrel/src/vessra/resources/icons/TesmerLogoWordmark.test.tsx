/*
 * Renders the logo under a made-up theme and checks which fills its paths get, by mode and by
 * disabled state.
 */
import { expect, test } from "vitest";
import { render } from "~/testing/render";
import { type VessraTheme, VessraThemeProvider } from "../../theme/vessraTheme";
import { TesmerLogoWordmark } from "./TesmerLogoWordmark";

/**
 * Plain words stand in for colours, so a failure names the theme entry that was taken.
 */
const colors = {
  accentSoft: "dark brand",
  invertedAccentSoft: "light brand",
  neutralSubNeutral: "grey",
  neutralSoft: "light grey",
};

test.each([
  { mode: "light", disabled: false, expected: ["#FFB18B", "light brand"] },
  { mode: "dark", disabled: false, expected: ["#FFB18B", "dark brand"] },
  { mode: "dark", disabled: true, expected: ["light grey", "grey"] },
])("in the $mode theme, disabled $disabled, the logo takes $expected", async ({ mode, disabled, expected }) => {
  const { container } = render(
    <VessraThemeProvider theme={{ mode, colors } as unknown as VessraTheme}>
      <TesmerLogoWordmark disabled={disabled} />
    </VessraThemeProvider>,
  );
  // The set drops repeats but keeps the order of first sight: the sail's fill, then that of the
  // letters.
  await expect
    .poll(() => [...new Set([...container.querySelectorAll("path")].map((path) => path.getAttribute("fill")))])
    .toEqual(expected);
});
