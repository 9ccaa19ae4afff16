/*
 * Reorders a small list by dragging and by keyboard, then reads the order back from the handles in
 * the document. `People` holds the names in its state, so a move shows only once `onReorder` has
 * handed back the new order.
 */
import { useState } from "react";
import { Text, View } from "react-native";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "~/testing/render";
import { DragHandle, DragList } from "./DragList";

/**
 * Unequal heights, so that rows can't be placed by counting with one fixed height.
 */
const heights = { Ada: 40, Grace: 80, Hedy: 40, Joan: 60 };
type Name = keyof typeof heights;

function People() {
  const [names, setNames] = useState(Object.keys(heights) as Name[]);
  return (
    <DragList
      data={names}
      keyExtractor={(name) => name}
      onReorder={setNames}
      renderItem={({ item }) => (
        <View style={{ height: heights[item], flexDirection: "row" }}>
          <DragHandle accessibilityLabel={item}>
            <Text>{item}</Text>
          </DragHandle>
        </View>
      )}
    />
  );
}

const handle = (name: string) => page.getByRole("slider", { name });
const order = () =>
  page
    .getByRole("slider")
    .elements()
    .map((element) => element.textContent);

test.each([
  { carried: "Ada", to: "Hedy", expected: ["Grace", "Hedy", "Ada", "Joan"] },
  { carried: "Joan", to: "Ada", expected: ["Joan", "Ada", "Grace", "Hedy"] },
  { carried: "Grace", to: "Grace", expected: ["Ada", "Grace", "Hedy", "Joan"] },
])("$carried carried to $to's place stays there", async ({ carried, to, expected }) => {
  render(<People />);
  await userEvent.dragAndDrop(handle(carried), handle(to));
  await expect.poll(order).toEqual(expected);
  // The order in the document says nothing about offsets left over from the drag; positions that
  // rise in the same order do.
  const tops = expected.map((name) => handle(name).element().getBoundingClientRect().top);
  expect(tops, "no row is left where it made room").toEqual(tops.toSorted((a, b) => a - b));
});

test("the arrow keys move a row, up to the ends of the list, and stay with it", async () => {
  render(<People />);
  // The click gives the handle the focus, which the keys go to.
  await handle("Grace").click();
  // Grace goes from second place to first, stays there on the second press, then moves down to
  // second and third.
  await userEvent.keyboard("{ArrowUp}{ArrowUp}{ArrowDown}{ArrowDown}");
  expect(order()).toEqual(["Ada", "Hedy", "Grace", "Joan"]);
  await expect.element(handle("Grace")).toHaveFocus();
  await expect.element(handle("Grace")).toHaveAttribute("aria-valuetext", "3 of 4");
});
