/*
 * Tests the tabbed pages in a real browser, where layout, scrolling and timing count. Pages are
 * told apart by their texts, and a page counts as shown when its left edge lies at that of the
 * window. Swipes are imitated by a touch event and a smooth scroll. Further tests cover an owner
 * who refuses a turn, a hidden container, a thread kept busy and a single page.
 */
import { type ComponentProps, useEffect, useState } from "react";
import { Text, TextInput } from "react-native";
import { expect, onTestFinished, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { CorvenaTab, CorvenaTabView } from "./CorvenaTabView";

/**
 * The page's text is longer than its tab's label, so that looking for "Open page" doesn't find the
 * tab "Open".
 */
const pages = (names: string[]) =>
  names.map((name) => (
    <CorvenaTab key={name} tabLabel={name}>
      <Text>{`${name} page`}</Text>
    </CorvenaTab>
  ));

const tab = (name: string) => page.getByRole("tab", { name });
const left = (name: string) => page.getByText(`${name} page`).element().getBoundingClientRect().left;
/**
 * Less than one pixel off still counts, which allows for rounding. The poll goes on while a page
 * is missing or still moving.
 */
const expectShown = (name: string) => expect.poll(() => Math.abs(left(name))).toBeLessThan(1);

const frame = () => new Promise(requestAnimationFrame);

/** As a finger does it, which is fast enough to reach the next page. */
async function swipeFrom(name: string) {
  // The first layout puts the pages in place once more, which would end a movement that no finger holds.
  await frame();
  await frame();
  // Lets tasks that were waiting behind the frame run before the next frame.
  await new Promise((resolve) => setTimeout(resolve));
  await frame();
  let pager = page.getByText(`${name} page`).element();
  // Climbs from the text to the first ancestor whose content is wider than itself, which is the
  // element that scrolls.
  while (pager.scrollWidth === pager.clientWidth) pager = pager.parentElement!;
  pager.dispatchEvent(new Event("touchstart"));
  // Covers 0.8 of the window's width, such as 320 of 400 pixels, and so ends nearer to the next
  // page than to the old one.
  pager.scrollBy({ left: innerWidth * 0.8, behavior: "smooth" });
}

test("tabs and swipes turn the pages, of which none is drawn before it is shown", async () => {
  renderThemed(
    <CorvenaTabView>
      {false}
      {pages(["Open", "Denied", "Paid"])}
    </CorvenaTabView>,
  );
  await expectShown("Open");
  await tab("Paid").click();
  await expectShown("Paid");
  // The jump from the first page to the third must not draw the one between them.
  expect(page.getByText("Denied page").query()).toBeNull();
  await tab("Open").click();
  await expectShown("Open");
  await swipeFrom("Open");
  await expectShown("Denied");
  await expect.element(tab("Denied")).toHaveAttribute("aria-selected", "true");
});

/**
 * Holds the index as a controlling caller does, and moves it when `allows` agrees. A refusal
 * leaves the index unchanged, so the view has to bring the page back by itself.
 */
function Owner({ allows, ...props }: ComponentProps<typeof CorvenaTabView> & { allows(index: number): boolean }) {
  const [index, setIndex] = useState(0);
  const onIndexChange = (next: number) => allows(next) && setIndex(next);
  return (
    <CorvenaTabView {...props} selectedIndex={index} onIndexChange={onIndexChange}>
      {pages(["Open", "Denied"])}
    </CorvenaTabView>
  );
}

test("an owner decides whether a swipe counts", async () => {
  const allows = vi.fn(() => false);
  renderThemed(<Owner allows={allows} />);
  await expectShown("Open");
  await swipeFrom("Open");
  // One call with index 1: the swipe asks once, for the second page.
  await expect.poll(() => allows.mock.calls).toEqual([[1]]);
  await expectShown("Open");
  allows.mockReturnValue(true);
  await tab("Denied").click();
  await expectShown("Denied");
});

test("a page keeps its place when its field takes the focus, and while another screen covers it", async () => {
  const { container } = renderThemed(
    <CorvenaTabView>
      {pages(["Open"])}
      <CorvenaTab tabLabel="Search">
        <TextInput autoFocus />
        <Text>Search page</Text>
      </CorvenaTab>
    </CorvenaTabView>,
  );
  await tab("Search").click();
  await expectShown("Search");
  // Takes the pager out of the layout, as a covering screen may do, which must not count as a turn
  // to another page.
  container.style.display = "none";
  await new Promise((resolve) => setTimeout(resolve, 200)); // longer than a movement rests before it counts
  container.style.display = "flex";
  await expectShown("Search");
  await expect.element(tab("Search")).toHaveAttribute("aria-selected", "true");
});

/** Keeps the phone busy while its page comes into sight, as a long list does. */
function LongList() {
  // Blocks the thread for 85 ms at about 10, 100 and 200 ms after mounting. Little time is left
  // between the first two blocks, from about 95 to 100 ms, so the scrolling page reports late.
  useEffect(() => {
    const timers = [10, 100, 200].map((start) =>
      setTimeout(() => {
        const end = performance.now() + 85;
        while (performance.now() < end);
      }, start),
    );
    return () => timers.forEach(clearTimeout);
  }, []);
  return <Text>Long page</Text>;
}

test("pages that turn late on a busy phone aren't put in place halfway, from where they would go too far", async () => {
  // The browser's own accessors, kept so that the spy can measure a jump and still carry it out.
  const { get, set } = Object.getOwnPropertyDescriptor(Element.prototype, "scrollLeft")!;
  const jumps: number[] = [];
  // Registered before the spy is set, so that the prototype is restored even when the test fails.
  onTestFinished(() => void vi.restoreAllMocks());
  vi.spyOn(Element.prototype, "scrollLeft", "set").mockImplementation(function (this: Element, to) {
    // The distance between where the element stands and where it is told to be: 400 when sent from
    // 0 to 400, and 0 when it is there already.
    jumps.push(Math.abs(to - get!.call(this)));
    set!.call(this, to);
  });
  renderThemed(
    <CorvenaTabView>
      {pages(["Open"])}
      <CorvenaTab tabLabel="Long">
        <LongList />
      </CorvenaTab>
      {pages(["Paid"])}
    </CorvenaTabView>,
  );
  await expectShown("Open");
  await tab("Long").click();
  await expectShown("Long");
  await expect.element(tab("Long")).toHaveAttribute("aria-selected", "true");
  // Putting a page where it already stands is allowed, give or take a pixel; a longer jump would
  // mean that the movement was cut short.
  expect(jumps.filter((distance) => distance > 1)).toEqual([]);
});

test("a single page has no tabs", async () => {
  renderThemed(<CorvenaTabView>{pages(["Open"])}</CorvenaTabView>);
  await expectShown("Open");
  expect(page.getByRole("tab").query()).toBeNull();
});
