/*
 * Drives the sheet in a real browser by drags, presses, keys and its own handle, then checks where
 * the top edge of the panel stands and which callbacks were called. `openScreenWith` mounts a
 * sheet over a screen with one row, and returns the sheet's handle and a spy for presses on that
 * row. The sheet takes time to slide, so positions are polled, not read once.
 */
import { createRef } from "react";
import { Pressable, Text, TextInput, View } from "react-native";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { closeOverlays } from "~/lumbrel/src/overlay/closeOverlays";
import { drag } from "~/testing/drag";
import { button } from "~/testing/screen";
import { openScreen } from "../../navigation/openScreen";
import { openCoreApp } from "../../testing/openCoreApp";
import { BottomSlideSheet, type BottomSlideSheetHandle, type BottomSlideSheetProps } from "./BottomSlideSheet";

const panel = page.getByTestId("bottom-slide-sheet");
const handle = page.getByTestId("bottom-slide-sheet-handle");
/**
 * Measured anew at each call, which lets `expect.poll(top)` follow a sheet that is still sliding.
 */
const top = () => panel.element().getBoundingClientRect().top;

const Button = ({ name, onPress }: { name: string; onPress?(): void }) => (
  <Pressable role="button" onPress={onPress} style={{ height: 60 }}>
    <Text>{name}</Text>
  </Pressable>
);

async function openScreenWith(props: BottomSlideSheetProps<unknown>) {
  const sheet = createRef<BottomSlideSheetHandle>();
  const pressed = vi.fn();
  await openCoreApp(
    <View style={{ flex: 1 }}>
      <Button name="Row of the list" onPress={pressed} />
      <BottomSlideSheet ref={sheet} {...props}>
        <Button name="Approve" />
        <TextInput aria-label="Comment" />
      </BottomSlideSheet>
    </View>,
  );
  // The ref is null until the sheet has mounted, so it may be read only after `openCoreApp` has
  // been awaited.
  return { sheet: sheet.current!, pressed };
}

test("however a sheet is left, its screen hears of it once, when it has gone", async () => {
  const told: string[] = [];
  const { sheet } = await openScreenWith({
    adjustToContentHeight: true,
    // Notes whether the panel is still in the document at the moment of the call, so a call that
    // comes too early shows up as "shown".
    onClose: () => void told.push(panel.query() ? "shown" : "gone"),
  });
  // Several ways ask twice (two Escapes, a double click, two calls of `close`) to prove that
  // `onClose` still comes once. The drags end at 61 and 80, past the default threshold of 60.
  // `drag` resolves to a function that lets go, hence the extra call.
  const ways: { [name: string]: () => unknown } = {
    "its handle": async () => (await drag(handle.element(), 30, 61))(),
    "a drag over its button": async () => (await drag(button("Approve").element(), 10, 50, 80))(),
    "the back key": () => userEvent.keyboard("{Escape}{Escape}"),
    "a press beside it": () => page.getByRole("button", { name: "Close sheet" }).dblClick({ position: { x: 9, y: 9 } }),
    "its screen": () => Promise.all([sheet.close(), sheet.close()]),
    "a lock": closeOverlays,
    "another screen": () => openScreen("AddressRequestConfirmationSheet", { timeout: 5000 }),
  };
  for (const leave of Object.values(ways)) {
    sheet.open();
    await expect.element(panel).toBeVisible();
    await leave();
    await expect.element(panel).not.toBeInTheDocument();
  }
  // One "gone" for each way: a second call for any of them would make the list longer and fail
  // here.
  expect(told).toEqual(Object.keys(ways).map(() => "gone"));
});

test("a sheet that is opened again while it goes stays, and its screen doesn't hear that it has gone", async () => {
  const onClose = vi.fn();
  const { sheet } = await openScreenWith({ adjustToContentHeight: true, onClose });
  sheet.open();
  await expect.element(panel).toBeVisible();
  // Not awaited, so that `open` comes while the sheet is on its way out. The closing then finds
  // the sheet open again and skips `onClose`, yet its promise still resolves.
  const leaving = sheet.close();
  sheet.open();
  await leaving;
  await expect.element(panel).toBeVisible();
  expect(onClose).not.toHaveBeenCalled();
  await sheet.close();
  expect(onClose).toHaveBeenCalledOnce();
});

test("a short drag leaves the sheet where it is, and its fields can be typed in", async () => {
  const { sheet } = await openScreenWith({ adjustToContentHeight: true });
  sheet.open();
  await expect.element(panel).toBeVisible();
  // A top read during the slide would be too low, so this waits until no animation runs before it
  // takes the place to compare with.
  const before = await vi.waitFor(() => {
    expect(panel.element().getAnimations()).toEqual([]);
    return top();
  });
  // The distance must be more than the threshold, so exactly 60 closes nothing: the panel follows
  // the finger down by 60 and returns after the release.
  const release = await drag(handle.element(), 30, 60);
  await expect.poll(top).toBe(before + 60);
  release();
  await expect.poll(top).toBe(before);
  await page.getByLabelText("Comment").click();
  await userEvent.keyboard("Thanks");
  await expect.element(page.getByLabelText("Comment")).toHaveValue("Thanks");
});

test("without an overlay the list behind can be used while the sheet is open", async () => {
  const setLayoutHeight = vi.fn();
  const { sheet, pressed } = await openScreenWith({
    adjustToContentHeight: true,
    withOverlay: false,
    setLayoutHeight,
  });
  sheet.open();
  await expect.element(panel).toBeVisible();
  await button("Row of the list").click();
  expect(pressed).toHaveBeenCalledOnce();
  // `lastCall` is the list of arguments, hence the array around the height. The sliding transform
  // changes neither this height nor `offsetHeight`.
  await expect.poll(() => setLayoutHeight.mock.lastCall).toEqual([(panel.element() as HTMLElement).offsetHeight]);
});

test("a sheet that is always open moves between two heights, and lies below other screens", async () => {
  const onPositionChange = vi.fn();
  const { sheet } = await openScreenWith({ alwaysOpen: 100, modalHeight: 400, onPositionChange });
  // With 100 left standing the top is at 744, so the window ends at 844. Raised to its height of
  // 400, the sheet has its top at 844 - 400 = 444.
  await expect.poll(top).toBe(744);
  // The sheet is already down, so this drag past the threshold changes nothing and adds no entry
  // to `onPositionChange`.
  await (await drag(handle.element(), 30, 90))();
  await expect.poll(top).toBe(744);
  (await drag(handle.element(), -30, -61))();
  await expect.poll(top).toBe(444);
  await userEvent.keyboard("{Escape}");
  await expect.poll(top).toBe(744);
  sheet.open("top");
  await expect.poll(top).toBe(444);
  void sheet.close("alwaysOpen");
  await expect.poll(top).toBe(744);
  // Two rises and two descents, by drag, Escape and handle. Only real changes are told.
  expect(onPositionChange.mock.calls).toEqual([["top"], ["initial"], ["top"], ["initial"]]);

  // A sheet that is always open doesn't close when its screen is left. Being down, it also leaves
  // the Escape to the screen above.
  openScreen("AddressRequestConfirmationSheet", { timeout: 5000 });
  await expect.element(page.getByText("Address saved")).toBeVisible();
  await userEvent.keyboard("{Escape}");
  await expect.poll(top).toBe(744);
  // Without a destination even a sheet that is always open goes altogether.
  await sheet.close();
  await expect.element(panel).not.toBeInTheDocument();
});
