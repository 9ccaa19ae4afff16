/*
 * Sends made-up touches to a real list in the browser and checks which of them start a refresh.
 * The order of the pulls matters: first two that must do nothing, then one that refreshes, one
 * while that refresh still runs, and one after the list was scrolled down.
 */
import { useState } from "react";
import { Text, View } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "~/testing/render";
import { List } from "./List";

const rows = Array.from({ length: 100 }, (_, index) => `Row ${index}`);
const keyOf = (row: string) => row;
const renderRow = ({ item }: { item: string }) => (
  <View style={{ height: 50 }}>
    <Text>{item}</Text>
  </View>
);

/** A finger that goes down on the list, moves this far and is lifted. Returns whether the browser may scroll by it. */
function pull(distance: number, sideways = 0) {
  const target = page.getByTestId("list").element();
  const send = (type: string, part: number) => {
    const touches = [
      new Touch({ identifier: 1, target, clientX: 100 + part * sideways, clientY: 100 + part * distance }),
    ];
    const all = { touches, changedTouches: touches, bubbles: true, cancelable: true };
    return target.dispatchEvent(new TouchEvent(type, all));
  };
  send("touchstart", 0);
  const scrolls = [0.1, 0.2, 0.4, 0.6, 0.8, 1].map((part) => send("touchmove", part));
  send("touchend", 1);
  // dispatchEvent gives false once a listener has called preventDefault, so a single prevented
  // move is enough for false.
  return scrolls.every(Boolean);
}

function Refreshable({ onRefresh }: { onRefresh(): void }) {
  const [refreshing, setRefreshing] = useState(false);
  const refresh = () => {
    onRefresh();
    setRefreshing(true);
    setTimeout(() => setRefreshing(false), 100);
  };
  return (
    <List
      testID="list"
      data={rows}
      keyExtractor={keyOf}
      renderItem={renderRow}
      onRefresh={refresh}
      refreshing={refreshing}
    />
  );
}

test("a long pull at the top refreshes once; a short one, or one further down, doesn't", async () => {
  const refreshed = vi.fn();
  render(<Refreshable onRefresh={refreshed} />);
  await expect.element(page.getByText("Row 1", { exact: true })).toBeVisible();

  // The content follows at half the distance: 60 gives 30, short of the 64 needed.
  pull(60);
  // The first move goes 20 down and 25 across, so the touch is given up before any move is
  // prevented.
  expect(pull(200, 250)).toBe(true); // the page beside the list comes
  expect(refreshed).not.toHaveBeenCalled();
  expect(pull(200)).toBe(false);
  expect(refreshed).toHaveBeenCalledOnce();
  await expect.element(page.getByLabelText("Refreshing")).toBeVisible();
  // Still within the 100 ms of refreshing, when touchstart sets no starting point.
  pull(200);
  expect(refreshed).toHaveBeenCalledOnce();
  await expect.element(page.getByLabelText("Refreshing")).not.toBeInTheDocument();

  page.getByTestId("list").element().scrollTop = 500;
  await expect.element(page.getByText("Row 12", { exact: true })).toBeVisible();
  pull(200);
  expect(refreshed).toHaveBeenCalledOnce();
});
