/*
 * Browser tests for the infinite lists: headings and empty view, the loading indicator, closing
 * the keyboard on scroll, and choosing rows. Each test renders real components through
 * renderThemed and looks at the page, first waiting for something visible and then reading the
 * rest at once. Members supplies the state that the selector test needs, since the selection is
 * controlled from outside.
 */
import { useState } from "react";
import { Text, TextInput } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { InfiniteFlatList } from "./InfiniteFlatList";
import { InfiniteSectionList } from "./InfiniteSectionList";
import { InfiniteSectionListSelector } from "./InfiniteSectionListSelector";
import type { SelectorItem } from "./SelectorRow";

const renderName = ({ item }: { item: string }) => <Text>{item}</Text>;

test("only sections with a name and rows have a heading, and a list without rows shows its empty view", async () => {
  // One builder serves both renders, so that rerender changes the sections and nothing else.
  const list = (...sections: { key?: string; data: string[] }[]) => (
    <InfiniteSectionList sections={sections} renderItem={renderName} ListEmptyComponent={<Text>Nothing here</Text>} />
  );
  const { rerender } = renderThemed(
    list({ key: "Recent", data: ["Ada"] }, { key: "Nobody", data: [] }, { key: "", data: ["Grace", "Hedy"] }),
  );
  // Waiting for the last row first matters, because elements() below reads the page once and
  // doesn't retry.
  await expect.element(page.getByText("Hedy")).toBeVisible();
  expect(
    page
      .getByRole("heading")
      .elements()
      .map((heading) => heading.textContent),
  ).toEqual(["Recent"]);
  expect(page.getByTestId("Divider").elements(), "lines stand between the rows of a section alone").toHaveLength(2);
  rerender(list({ key: "Recent", data: [] }));
  await expect.element(page.getByText("Nothing here")).toBeVisible();
});

test("the indicator of the next page stands in place of the footer", async () => {
  const list = (fetchingNextPage: boolean) => (
    <InfiniteFlatList
      data={["Ada"]}
      renderItem={renderName}
      fetchingNextPage={fetchingNextPage}
      ListFooterComponent={<Text>The end</Text>}
    />
  );
  const { rerender } = renderThemed(list(true));
  await expect.element(page.getByRole("progressbar")).toBeVisible();
  // This absence means something only after the wait above, as an empty page would pass it too.
  expect(page.getByText("The end").elements()).toEqual([]);
  rerender(list(false));
  await expect.element(page.getByText("The end")).toBeVisible();
});

test("scrolling by finger closes the keyboard, scrolling by itself doesn't", async () => {
  const names = Array.from({ length: 100 }, (_, index) => `Person ${index}`);
  renderThemed(<InfiniteFlatList data={names} renderItem={renderName} ListHeaderComponent={<TextInput />} />);
  const input = page.getByRole("textbox");
  const list = page.getByTestId("list");
  await input.click();
  // The listener is attached before scrollTop is set, so the event can't be missed. Setting the
  // position that the list already has fires no scroll event and would leave the promise pending,
  // so every call needs a new offset, here 40 and then 80.
  const scrollTo = async (top: number) => {
    const scrolled = new Promise((resolve) => list.element().addEventListener("scroll", resolve, { once: true }));
    list.element().scrollTop = top;
    await scrolled;
  };
  // Without a touch before it, this scroll stands for one made by the program and must leave the
  // focus alone.
  await scrollTo(40);
  await expect.element(input).toHaveFocus();
  // The touchstart is what sets the second scroll apart from the first. It bubbles so that
  // handlers above the list element hear it too.
  const touch = new Touch({ identifier: 1, target: list.element() });
  list.element().dispatchEvent(new TouchEvent("touchstart", { bubbles: true, touches: [touch] }));
  await scrollTo(80);
  await expect.element(input).not.toHaveFocus();
});

const people: SelectorItem[] = [
  { key: "a", text: "Ada" },
  { key: "b", text: "Grace" },
  { key: "c", text: "Hedy", isSharingFunds: true },
];

function Members({ told }: { told(keys: unknown[]): void }) {
  const [chosen, setChosen] = useState<SelectorItem[]>([]);
  // Reports just the keys, which keeps the expected calls short, and then stores the new
  // selection.
  const change = (next: SelectorItem[]) => {
    told(next.map(({ key }) => key));
    // The copies are no longer the objects in `people`, so the second press on Ada can take her
    // out only if the selector matches by something other than identity, such as the key.
    setChosen(next.map((item) => ({ ...item }))); // the same people, read anew
  };
  const sections = [{ key: "People", data: people }];
  return (
    <InfiniteSectionListSelector
      isMultiSelect
      sections={sections}
      selectedItems={chosen}
      onSelectedItemsChange={change}
    />
  );
}

test("people are chosen in the order of the presses, but not those who share the funds already", async () => {
  const told = vi.fn();
  renderThemed(<Members told={told} />);
  // `force` skips the checks on whether an element can take a click, so the press on Hedy is sent
  // whatever state her row is in.
  for (const name of ["Ada", "Grace", "Hedy", "Ada"]) await page.getByText(name).click({ force: true });
  // Four presses give three calls: Ada is added, Grace is added after her, Hedy brings no call,
  // and the second press on Ada leaves Grace.
  expect(told.mock.calls).toEqual([[["a"]], [["a", "b"]], [["b"]]]);
});
