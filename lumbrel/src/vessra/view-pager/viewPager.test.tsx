/*
 * Drives the pager in a real browser and checks where it comes to rest, what the dots say and what
 * the caller is told. Steps and accessible names count from 1, while `selectedPage`, `setPage` and
 * `onPageSelected` count from 0. Since pages move into place over time, positions are polled and
 * not read once.
 */
import { Text } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { Button } from "../buttons/Button";
import { type PageProps, ViewPagerWithControls } from "./ViewPagerWithControls";

const heading = (number: number) => page.getByRole("heading", { name: `Step ${number}`, exact: true });
const arrow = (name: string) => page.getByRole("button", { name });
/**
 * The name changes with the page, so only its beginning is matched.
 */
const dots = () => page.getByRole("img", { name: /^Page/ });

const steps = [1, 2, 3].map((number) => (
  <Text key={number} role="heading">
    Step {number}
  </Text>
));

/**
 * A page is shown when its left edge is at the window's, give or take less than a pixel.
 */
const expectShown = (number: number) =>
  expect.poll(() => Math.abs(heading(number).element().getBoundingClientRect().left)).toBeLessThan(1);

// The null child must not count as a page: the name below says "of 3", and the third step disables
// the arrow.
test("the arrows lead from page to page, and each page is told once", async () => {
  const onPageSelected = vi.fn();
  renderThemed(
    <ViewPagerWithControls selectedPage={1} onPageSelected={onPageSelected}>
      {steps}
      {null}
    </ViewPagerWithControls>,
  );
  await expectShown(2);
  // The page shown first is no selection, so the caller hears nothing of it.
  expect(onPageSelected).not.toHaveBeenCalled();
  await arrow("Next page").click();
  await expectShown(3);
  await expect.element(arrow("Next page")).toBeDisabled();
  await expect.element(dots()).toHaveAccessibleName("Page 3 of 3");
  await new Promise((resolve) => setTimeout(resolve, 200)); // the end of the movement tells nothing new
  await arrow("Previous page").click();
  await expectShown(2);
  // Indexes from 0: forward to the third page, then back to the second.
  expect(onPageSelected.mock.calls).toEqual([[2], [1]]);
});

// The scroll covers 0.8 of the window's width, past the middle between two pages, so it should end
// on index 1.
test("a swipe selects the page on which it ends", async () => {
  const onPageSelected = vi.fn();
  const onLayout = vi.fn();
  renderThemed(
    <ViewPagerWithControls onPageSelected={onPageSelected} onLayout={onLayout} testID="pager">
      {steps}
    </ViewPagerWithControls>,
  );
  await vi.waitFor(() => expect(onLayout).toHaveBeenCalled()); // it takes every page to its place
  page
    .getByTestId("pager")
    .element()
    .scrollBy({ left: innerWidth * 0.8, behavior: "smooth" });
  await expect.element(dots()).toHaveAccessibleName("Page 2 of 3");
  await expectShown(2);
  expect(onPageSelected.mock.calls).toEqual([[1]]);
});

/**
 * The handle may still be null, hence the optional call. Index 2 is the third page, which holds
 * "Step 2" because this page comes before the steps.
 */
function SkippingPage({ parentViewPager }: PageProps) {
  return <Button accessibilityLabel="Skip" onPress={() => parentViewPager?.setPage(2)} style={{ height: 48 }} />;
}

test("a page can turn the pager itself", async () => {
  renderThemed(
    <ViewPagerWithControls>
      <SkippingPage />
      {steps}
    </ViewPagerWithControls>,
  );
  await page.getByRole("button", { name: "Skip" }).click();
  await expectShown(2);
  await expect.element(dots()).toHaveAccessibleName("Page 3 of 4");
});
