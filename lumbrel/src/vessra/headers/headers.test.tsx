import { Text } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { NavigationButton } from "../buttons/NavigationButton";
import { MainPageHeader } from "./MainPageHeader";
import { SubPageHeader } from "./SubPageHeader";

test.each([
  [{}, "back button"],
  [{ modal: true }, "close button"],
])("a screen is left by the button that suits it (%o)", async (props, name) => {
  const leave = vi.fn();
  renderThemed(<SubPageHeader {...props} title="Budget" navigationDismiss={leave} />);
  await page.getByRole("button", { name }).click();
  expect(leave).toHaveBeenCalledExactlyOnceWith();
});

test("the whole width of a button at the left can be pressed, though the title reaches over it", async () => {
  const [cancel, leave] = [vi.fn(), vi.fn()];
  renderThemed(
    <SubPageHeader
      title="Budget"
      LeftComponent={<NavigationButton.Cancel onPress={cancel} />}
      navigationDismiss={leave}
    />,
  );
  const button = page.getByRole("button");
  await expect.element(button).toHaveTextContent("Cancel");
  await button.click({ position: { x: 90, y: 28 } });
  expect(cancel).toHaveBeenCalledOnce();
  expect(leave).not.toHaveBeenCalled();
});

test("a long title keeps its beginning and its end, and grows again when there is room", async () => {
  const title = `Invoice ${"of a very long name ".repeat(6)}2024.pdf`;
  const { rerender } = renderThemed(<SubPageHeader title={title} />);
  const heading = page.getByRole("heading", { name: title });
  await expect.element(heading).toHaveTextContent(/^Invoice of .*….*2024\.pdf$/);
  const { left, right, height } = heading.element().getBoundingClientRect();
  expect(left).toBeGreaterThanOrEqual(75);
  expect(right).toBeLessThanOrEqual(innerWidth - 75);
  expect(height).toBe(2 * 19);
  rerender(<SubPageHeader title="Invoice" />);
  await expect.element(page.getByRole("heading", { name: "Invoice" })).toHaveTextContent(/^Invoice$/);
});

test("a long title and its subtitle both stay inside the bar", async () => {
  const title = "Client entertainment and travel to the autumn fairs";
  renderThemed(<SubPageHeader title={title} subtitle="Current period" />);
  const heading = page.getByRole("heading", { name: title });
  await expect.element(heading).toHaveTextContent("…");
  const { top } = heading.element().getBoundingClientRect();
  const { bottom } = page.getByText("Current period").element().getBoundingClientRect();
  expect(top).toBeGreaterThan(4);
  expect(bottom).toBeLessThan(56 - 4);
});

test("the bar stands below the notch, unless something else keeps clear of that", async () => {
  renderThemed(
    <>
      <SubPageHeader title="Whole screen" />
      <SubPageHeader title="In a sheet" ignoreNotchPadding />
    </>,
    { insets: { top: 47 } },
  );
  const middleOf = (title: string) => {
    const { top, bottom } = page.getByRole("heading", { name: title }).element().getBoundingClientRect();
    return (top + bottom) / 2;
  };
  await expect.element(page.getByText("In a sheet")).toBeVisible();
  expect([middleOf("Whole screen"), middleOf("In a sheet")]).toEqual([47 + 28, 47 + 56 + 28]);
});

test("a main title that leads back is one button, the caret included", async () => {
  const goBack = vi.fn();
  renderThemed(<MainPageHeader title="Settings" onPressBack={goBack} RightComponent={<Text>Help</Text>} />);
  await page.getByRole("button", { name: "Settings" }).click({ position: { x: 8, y: 12 } });
  expect(goBack).toHaveBeenCalledExactlyOnceWith();
});
