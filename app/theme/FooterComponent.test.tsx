import { expect, test, vi } from "vitest";
import { ThemeProvider } from "~/lumbrel/src/theme/theme";
import { render } from "~/testing/render";
import { navigationRef } from "../core/navigation/navigationRef";
import { lightTheme } from "./themes";

test("the twelfth tap opens the gallery, and each later one does it again", async () => {
  const navigate = vi.spyOn(navigationRef, "navigate").mockReturnValue(undefined);
  const { container } = render(
    <ThemeProvider theme={lightTheme}>{lightTheme.images.more?.companyLogo()}</ThemeProvider>,
  );
  const logo = await vi.waitUntil(() => container.querySelector<HTMLElement>("[tabindex]"));
  const tap = (times: number) => Array.from({ length: times }, () => logo.click());
  tap(11);
  expect(navigate).not.toHaveBeenCalled();
  tap(2);
  expect(navigate.mock.calls).toEqual([
    ["storybook", {}],
    ["storybook", {}],
  ]);
  navigate.mockRestore();
});
