/*
 * Checks the sub page and main page headers in a real browser, where sizes, overlaps and presses
 * at a given point can be measured. Each test renders its headers with the theme, waits until
 * something is visible or has its text, and then reads places or counts calls. The wait has to
 * come first, because reading a rectangle doesn't retry.
 */
import { Text } from "react-native";
import { expect, onTestFinished, test, vi } from "vitest";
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
  // Demands a call without arguments, so the press event must not be passed on to the handler.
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
  // A locator that is used must match a single element, so this also fails if navigationDismiss
  // brings a second button beside LeftComponent.
  const button = page.getByRole("button");
  await expect.element(button).toHaveTextContent("Cancel");
  // The point lies 90 from the button's left edge, well past the start of the word, where a title
  // lying on top would catch the press.
  await button.click({ position: { x: 90, y: 28 } });
  expect(cancel).toHaveBeenCalledOnce();
  expect(leave).not.toHaveBeenCalled();
});

test("a long title keeps its beginning and its end, and grows again when there is room", async () => {
  const title = `Invoice ${"of a very long name ".repeat(6)}2024.pdf`;
  const { rerender } = renderThemed(<SubPageHeader title={title} />);
  // Found by its full name although the visible text is cut, so a screen reader still gets the
  // whole title.
  const heading = page.getByRole("heading", { name: title });
  await expect.element(heading).toHaveTextContent(/^Invoice of .*….*2024\.pdf$/);
  const { left, right, height } = heading.element().getBoundingClientRect();
  expect(left).toBeGreaterThanOrEqual(75);
  expect(right).toBeLessThanOrEqual(innerWidth - 75);
  // Two lines of 19 each, so the title may wrap once before its middle is left out.
  expect(height).toBe(2 * 19);
  rerender(<SubPageHeader title="Invoice" />);
  // The pattern is anchored at both ends, because the shortened long title begins with the same
  // word.
  await expect.element(page.getByRole("heading", { name: "Invoice" })).toHaveTextContent(/^Invoice$/);
});

test("large letters make the bar higher, and no part of it lies over another", async () => {
  // Half of the usual 390 by 844, which has the same effect as doubling the letters.
  await page.viewport(195, 422); // a phone that shows everything twice as large
  // Registered before anything can fail, so that later tests get the usual size back in any case.
  onTestFinished(() => page.viewport(390, 844));
  renderThemed(
    <>
      <SubPageHeader
        title="Send funds"
        subtitle="Current period"
        LeftComponent={<NavigationButton.Cancel />}
        RightComponent={<NavigationButton.SelectAll />}
      />
      <Text>Below</Text>
    </>,
  );
  await expect.element(page.getByText("Below")).toBeVisible();
  const texts = ["Cancel", "Select all", "Send funds", "Current period", "Below"];
  const places = texts.map((text) => page.getByText(text).element().getBoundingClientRect());
  // The bar is 56 high with ordinary letters, so the text below it must now start lower than that.
  expect(places.at(-1)!.top).toBeGreaterThan(56);
  for (const [index, one] of places.entries()) {
    expect(one.right).toBeLessThanOrEqual(innerWidth);
    // Compares each pair once: five texts give 4 + 3 + 2 + 1 = 10 pairs.
    for (const other of places.slice(index + 1)) {
      // Two rectangles are apart as soon as one ends before the other begins, in either direction;
      // touching edges count as apart.
      const areApart =
        one.right <= other.left || other.right <= one.left || one.bottom <= other.top || other.bottom <= one.top;
      expect(areApart).toBe(true);
    }
  }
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
  // The first bar begins below the inset of 47 and is 56 high, so its middle is at 75. The second
  // begins at 103 and adds no inset of its own, which puts its middle at 131.
  expect([middleOf("Whole screen"), middleOf("In a sheet")]).toEqual([47 + 28, 47 + 56 + 28]);
});

test("a press on a main title leads back, and a screen reader finds the button beside the heading", async () => {
  const goBack = vi.fn();
  renderThemed(<MainPageHeader title="Settings" onPressBack={goBack} RightComponent={<Text>Help</Text>} />);
  await expect.element(page.getByRole("heading", { name: "Settings" })).toBeVisible();
  // Pressed 90 from the button's left edge, so the button has to reach far beyond an arrow at its
  // start.
  await page.getByRole("button", { name: "Back" }).click({ position: { x: 90, y: 12 } });
  expect(goBack).toHaveBeenCalledExactlyOnceWith();
  // A button hides the roles of what it contains from screen readers, so a heading inside it would
  // be lost as a heading.
  expect(page.getByRole("button").getByRole("heading").elements()).toEqual([]);
});
