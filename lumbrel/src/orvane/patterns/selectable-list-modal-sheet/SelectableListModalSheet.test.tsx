/*
 * Tests the choice sheets in a real browser: what they report, in which order and whether the
 * sheet is still shown then. `open` renders a sheet, shows it through its `ref` and returns the
 * log of its callbacks, which the tests compare as a whole, so a surplus call fails too. Tests
 * that depend on a platform set its variant first, because the sheet picks its look while
 * rendering.
 */
import { range } from "es-toolkit";
import { createRef } from "react";
import { afterEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { drag } from "~/testing/drag";
import { SelectableListModalSheet } from "./SelectableListModalSheet";
import type { SelectableListModalSheetHandle, SelectableListModalSheetProps } from "./SelectableListModalSheetBase";

// The variant outlives a test, so it is reset for the next one.
afterEach(() => setPlatformVariant());

const data = ["Monday", "Tuesday", "Friday"].map((label) => ({ id: label.toLowerCase(), label }));
/**
 * The ids are the numbers as strings: `numbered(100)` runs from "100" to "199".
 */
const numbered = (from: number, count = 100) =>
  range(from, from + count).map((number) => ({ id: String(number), label: `Choice ${number}` }));
const dialog = page.getByRole("dialog", { name: "Days" });

async function open(kind: "SingleSelect" | "MultiSelect", props: Partial<SelectableListModalSheetProps> = {}) {
  const told: unknown[] = [];
  // Each entry holds the callback's name, its argument and whether the dialog was still there at
  // the call.
  const tell = (name: string) => (value?: unknown) => told.push([name, value, dialog.query() ? "shown" : "gone"]);
  const sheet = createRef<SelectableListModalSheetHandle>();
  // Both kinds are handled under the multi-select type, which has no `onItemSelected`. Below, that
  // prop is passed by a spread, which the type checker doesn't refuse as unknown.
  const Sheet: typeof SelectableListModalSheet.MultiSelect = SelectableListModalSheet[kind];
  renderThemed(
    <Sheet
      ref={sheet}
      title="Days"
      data={data}
      {...{ onItemSelected: tell("chosen") }}
      onItemsSelected={tell("confirmed")}
      onCancel={tell("cancelled")}
      {...props}
    />,
  );
  const show = async () => {
    // The `ref` may still be empty right after rendering; the call then throws and `waitFor` tries
    // again.
    await vi.waitFor(() => sheet.current!.show());
    await expect.element(dialog).toBeVisible();
  };
  await show();
  return { told, show, sheet };
}

/**
 * The labels come in the order of the list, not in that of the presses.
 */
const chosen = () =>
  page
    .getByRole("checkbox", { checked: true })
    .elements()
    .map((element) => element.textContent);

test.each<PlatformVariant>(["ios", "android"])("on %s, one press chooses once and closes", async (variant) => {
  setPlatformVariant(variant);
  const { told } = await open("SingleSelect", { selectedValue: "friday", selectedValues: ["monday"] });
  // `selectedValue` wins when `selectedValues` is given as well.
  await expect.element(page.getByRole("radio", { checked: true })).toHaveTextContent("Friday");
  expect(page.getByText("Done").query()).toBeNull();
  // The second press of the double click falls on a sheet that is already closing and must report
  // nothing.
  await page.getByText("Tuesday").dblClick();
  await expect.element(dialog).not.toBeInTheDocument();
  // A single choice is told at once, while the sheet is still visible.
  expect(told).toEqual([["chosen", "tuesday", "shown"]]);
});

test.each([
  { list: "a list", sections: undefined },
  { list: "sections", sections: [100, 200].map((from) => ({ key: `From ${from}`, data: numbered(from) })) },
])("$list of many choices opens at the chosen one", async ({ sections }) => {
  // `data` is passed in both cases, and in the second `sections` takes its place. Choice 250 is
  // row 250 of the plain list but row 152 of the sectioned one, where the headings count.
  await open("SingleSelect", { data: numbered(0, 300), sections, selectedValue: "250" });
  await expect.element(page.getByText("Choice 250")).toBeInViewport();
  await expect.element(page.getByRole("radio", { checked: true })).toHaveTextContent("Choice 250");
});

test("several choices count when they are confirmed, and are forgotten when they aren't", async () => {
  setPlatformVariant("ios");
  const { told, show, sheet } = await open("MultiSelect", { selectedValues: ["tuesday", "friday"] });
  await page.getByText("Monday").click();
  await page.getByText("Tuesday").click();
  expect(chosen()).toEqual(["Monday", "Friday"]);
  await page.getByRole("button", { name: "Cancel" }).click();
  await expect.element(dialog).not.toBeInTheDocument();

  await show();
  // Showing the sheet again starts from the props, so the cancelled presses have left no trace.
  expect(chosen()).toEqual(["Tuesday", "Friday"]);
  await page.getByText("Tuesday").click();
  // Removing Tuesday leaves Friday, and Monday is added at the end. Hence the confirmed order is
  // "friday", "monday" and not that of the list.
  await page.getByText("Monday").click();
  await page.getByRole("button", { name: "Done" }).click();
  await expect.element(dialog).not.toBeInTheDocument();

  await show();
  // Hiding through the `ref` confirms, here with the untouched initial choice.
  sheet.current?.hide();
  await expect.element(dialog).not.toBeInTheDocument();
  expect(told).toEqual([
    ["cancelled", undefined, "gone"],
    ["confirmed", ["friday", "monday"], "gone"],
    ["confirmed", ["tuesday", "friday"], "gone"],
  ]);
});

test("a sheet is dragged away by a long way down alone, or left by the back key", async () => {
  setPlatformVariant("android");
  const { told, show } = await open("SingleSelect");
  const panel = page.getByTestId("modal-animated-view");
  const top = () => panel.element().getBoundingClientRect().top;
  // The sheet rests 16 pixels below the top of the window, and it must have slid there before its
  // position is compared.
  await expect.poll(top).toBe(16);
  const handle = page.getByTestId("modal-drag-handle").element();
  // Checks the position while the finger is still down, and only then lets go.
  const dragTo = async (distance: number, expected: number) => {
    const release = await drag(handle, distance / 2, distance);
    await expect.poll(top).toBe(expected);
    release();
  };
  // An upward drag doesn't move the sheet. At 99 it follows to 16 + 99 = 115 but returns on
  // release, being one short of the limit.
  for (const [distance, expected] of [
    [-50, 16],
    [99, 115],
  ] as const) {
    await dragTo(distance, expected);
    await expect.poll(top).toBe(16);
  }
  // Exactly 100 is enough to leave.
  await dragTo(100, 116);
  await expect.element(dialog).not.toBeInTheDocument();
  await show();
  await userEvent.keyboard("{Escape}");
  await expect.element(dialog).not.toBeInTheDocument();
  // Dragging away and the back key both cancel, once each and after the sheet has gone.
  expect(told).toEqual([
    ["cancelled", undefined, "gone"],
    ["cancelled", undefined, "gone"],
  ]);
});
