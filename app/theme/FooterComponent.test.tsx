/*
 * Renders the logo as the light theme supplies it and counts which screens its taps open.
 */
import { expect, test, vi } from "vitest";
import { ThemeProvider } from "~/lumbrel/src/theme/theme";
import { render } from "~/testing/render";
import { catchOpenedScreens } from "../core/testing/catchOpenedScreens";
import { lightTheme } from "./themes";

test("the twelfth tap opens the gallery, and each later one does it again", async () => {
  const opened = catchOpenedScreens();
  const { container } = render(
    <ThemeProvider theme={lightTheme}>{lightTheme.images.more?.companyLogo()}</ThemeProvider>,
  );
  const logo = await vi.waitUntil(() => container.querySelector<HTMLElement>("[tabindex]"));
  const tap = (times: number) => Array.from({ length: times }, () => logo.click());
  // Eleven taps are only counted. The two that follow are the twelfth and thirteenth, and each
  // opens the gallery, hence two entries.
  tap(11);
  expect(opened).toEqual([]);
  tap(2);
  expect(opened.map(([name]) => name)).toEqual(["storybook", "storybook"]);
});
