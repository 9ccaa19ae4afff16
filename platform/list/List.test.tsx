/*
 * Draws List in a real browser, since it relies on measured heights, scroll positions and sticky
 * rows that need real layout. The tests scroll by setting scrollTop on the element itself and then
 * wait until the rows and the calls for further pages have followed. They cover which rows exist,
 * the heading that stays, and when onEndReached is called.
 */
import { useState } from "react";
import { Text, View } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "~/testing/render";
import { List } from "./List";

const numbers = (count: number) => Array.from({ length: count }, (_, index) => index);
const keyOf = (item: number) => String(item);
/**
 * Heights go 40, 50, 60 and repeat, 50 on average, so the list can't get by with its guess of one
 * height for all. Being declared outside the tests, the function keeps its identity between
 * renders.
 */
const renderRow = ({ item }: { item: number }) => (
  <View style={{ height: 40 + (item % 3) * 10 }}>
    <Text>{item % 100 === 0 ? `Section ${item}` : `Row ${item}`}</Text>
  </View>
);
/**
 * List hands its testID to the ScrollView, so this is the element that scrolls.
 */
const scrollViewOf = () => page.getByTestId("list").element() as HTMLElement;

test("of ten thousand rows only those near the screen exist, wherever it stands", async () => {
  render(<List testID="list" data={numbers(10_000)} keyExtractor={keyOf} renderItem={renderRow} />);
  await expect.element(page.getByText("Row 5", { exact: true })).toBeVisible();
  // Measured rows move the end, so that it may take a second throw to get there.
  await vi.waitFor(() => {
    scrollViewOf().scrollTop = scrollViewOf().scrollHeight;
    expect(page.getByText("Row 9999", { exact: true }).elements()).toHaveLength(1);
  });
  // Far fewer than ten thousand, with room for rows drawn beyond the visible ones. The pattern
  // leaves out the section headings.
  expect(page.getByText(/^Row/).elements().length).toBeLessThan(100);
  scrollViewOf().scrollTop = 0;
  await expect.element(page.getByText("Row 1", { exact: true })).toBeVisible();
});

test("a section's heading stays at the top while its rows pass, also when it stands far above them", async () => {
  const isSticky = (item: number) => item % 100 === 0;
  render(<List testID="list" data={numbers(1000)} keyExtractor={keyOf} renderItem={renderRow} isSticky={isSticky} />);
  await expect.element(page.getByText("Section 0")).toBeVisible();
  // At 50 pixels a row on average this is about row 80, far from row 0, whose heading is then
  // drawn apart from the rows in sight with a gap between them.
  scrollViewOf().scrollTop = 80 * 50;
  await expect.element(page.getByText("Row 85", { exact: true })).toBeVisible();
  expect(page.getByText("Section 0").element().getBoundingClientRect().top).toBe(0);
});

/**
 * Grows by 30 rows shortly after each call until there are 90. The call at 90 is still counted but
 * adds nothing.
 */
function Paged({ onAsked }: { onAsked(): void }) {
  const [count, setCount] = useState(30);
  const more = () => {
    onAsked();
    if (count < 90) setTimeout(() => setCount(count + 30), 30);
  };
  return <List testID="list" data={numbers(count)} keyExtractor={keyOf} renderItem={renderRow} onEndReached={more} />;
}

test("the next page is asked for once at each end", async () => {
  const asked = vi.fn();
  render(<Paged onAsked={asked} />);
  await expect.element(page.getByText("Row 5", { exact: true })).toBeVisible();
  expect(asked).not.toHaveBeenCalled();
  for (const last of [29, 59, 89]) {
    // Scrolls again on each try, because new and newly measured rows move the end further down.
    await vi.waitFor(() => {
      scrollViewOf().scrollTop = scrollViewOf().scrollHeight;
      expect(page.getByText(`Row ${last}`, { exact: true }).elements()).toHaveLength(1);
    });
  }
  // One call each at 30, 60 and 90 rows; staying at the last end must not bring a fourth.
  await vi.waitFor(() => expect(asked).toHaveBeenCalledTimes(3));
});

test("a page that failed is asked for again by whoever comes back to the end, and another list for its own", async () => {
  const asked = vi.fn();
  const list = (data: number[]) => (
    <List testID="list" data={data} keyExtractor={keyOf} renderItem={renderRow} onEndReached={asked} />
  );
  const { rerender } = render(list(numbers(60)));
  await expect.element(page.getByText("Row 5", { exact: true })).toBeVisible();
  // The data stays the same 60 rows, as after a failed page, so leaving the end and returning is
  // what brings the second call.
  for (const times of [1, 2]) {
    scrollViewOf().scrollTop = scrollViewOf().scrollHeight;
    await vi.waitFor(() => expect(asked).toHaveBeenCalledTimes(times));
    scrollViewOf().scrollTop = 0;
    await expect.element(page.getByText("Row 5", { exact: true })).toBeVisible();
  }
  // Three rows leave the end near without scrolling. Both short lists are 150 pixels high, so the
  // second call has to come from their different keys and not from a change of height.
  rerender(list([1, 2, 3]));
  await vi.waitFor(() => expect(asked).toHaveBeenCalledTimes(3));
  rerender(list([4, 5, 6]));
  await vi.waitFor(() => expect(asked).toHaveBeenCalledTimes(4));
});
