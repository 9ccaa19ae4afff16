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

/** A finger that goes down on the list, moves this far and is lifted. */
function pull(distance: number) {
  const target = page.getByTestId("list").element();
  const touch = (clientY: number) => new Touch({ identifier: 1, target, clientX: 100, clientY });
  const send = (type: string, clientY: number) => {
    const touches = [touch(clientY)];
    const all = { touches, changedTouches: touches, bubbles: true, cancelable: true };
    target.dispatchEvent(new TouchEvent(type, all));
  };
  send("touchstart", 100);
  for (let moved = 0; moved <= distance; moved += 20) send("touchmove", 100 + moved);
  send("touchend", 100 + distance);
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

  pull(60);
  expect(refreshed).not.toHaveBeenCalled();
  pull(200);
  expect(refreshed).toHaveBeenCalledOnce();
  await expect.element(page.getByLabelText("Refreshing")).toBeVisible();
  pull(200);
  expect(refreshed).toHaveBeenCalledOnce();
  await expect.element(page.getByLabelText("Refreshing")).not.toBeInTheDocument();

  page.getByTestId("list").element().scrollTop = 500;
  await expect.element(page.getByText("Row 12", { exact: true })).toBeVisible();
  pull(200);
  expect(refreshed).toHaveBeenCalledOnce();
});
