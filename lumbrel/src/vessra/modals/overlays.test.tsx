/*
 * Drives the sheets, the action list and the dialog in a browser, and checks when they close, what
 * they call and where the focus goes. Callbacks made with `hear` push words into the shared
 * `heard` array, so one comparison proves both the order and the number of calls. Many tests mount
 * their overlay through `open`, which presses the button of `Screen` and hands over a `leave` that
 * unmounts the overlay as a navigator would remove a route. The array and the platform settings
 * outlive a test, so afterEach resets them.
 */
import { type ReactNode, useState } from "react";
import { TextInput, View } from "react-native";
import { afterEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { setPlatformVariant } from "~/platform/device";
import { button, scrollTo } from "~/testing/screen";
import { __resetKeyboardState } from "../../interaction/useKeyboard";
import { Button } from "../buttons/Button";
import { ActionList } from "./ActionList";
import { BottomSheet } from "./BottomSheet";
import { BottomSheetSelectList } from "./BottomSheetSelectList";
import { ButtonBottomSheet } from "./ButtonBottomSheet";
import { InterruptDialog, type InterruptDialogHandle } from "./InterruptDialog";
import type { OverlayHandle } from "./useRouteOverlay";

const heard: string[] = [];
/**
 * Gives back a callback instead of pushing at once, so it fits both a prop and `then`.
 */
const hear = (what: string) => () => void heard.push(what);
/**
 * Measures anew on each call, so polling it follows the sheet while it moves.
 */
const panel = () => page.getByTestId("BottomSheet Container").element().getBoundingClientRect();
const dim = () => page.getByTestId("BottomSheet Overlay");

/** A screen with a route above it, which `leave` removes. */
function Screen({ children }: { children(leave: () => void): ReactNode }) {
  const [isOpen, setOpen] = useState(false);
  const leave = () => {
    // Recorded before the state changes, so "left" comes ahead of whatever the overlay reports
    // after `navigationDismiss`.
    heard.push("left");
    setOpen(false);
  };
  return (
    <View style={{ flex: 1 }}>
      <Button onPress={() => setOpen(true)} accessibilityLabel="Open" style={{ height: 48 }} />
      {isOpen && children(leave)}
    </View>
  );
}

async function open(overlay: (leave: () => void) => ReactNode) {
  const rendered = renderThemed(<Screen>{overlay}</Screen>);
  // This press mounts the overlay. Several tests later expect the focus back on the same button.
  await button("Open").click();
  return rendered;
}

afterEach(() => {
  // Emptied in place, because the callbacks from `hear` hold on to this very array.
  heard.length = 0;
  setPlatformVariant();
  __resetKeyboardState();
  vi.restoreAllMocks();
});

test("a sheet that is closed from several sides at once leaves once, and every promise settles", async () => {
  const sheet: { current: OverlayHandle | null } = { current: null };
  await open((leave) => <BottomSheet ref={sheet} navigationDismiss={leave} onDismiss={hear("dismissed")} doneButton />);
  await expect.element(button("Done")).toBeVisible();
  // Kept apart from the ref, which React sets back to null when the sheet unmounts, while the test
  // calls `dismiss` once more after that.
  const handle = sheet.current!;
  const closings = [handle.dismiss().then(hear("resolved")), handle.dismiss().then(hear("resolved"))];
  await userEvent.keyboard("{Escape}");
  await Promise.all(closings);
  // A call that comes after the sheet has gone must settle too, or the test would hang here.
  await handle.dismiss();
  expect(heard).toEqual(["left", "dismissed", "resolved", "resolved"]);
});

test("a route that has gone during the closing animation isn't left a second time", async () => {
  const sheet: { current: OverlayHandle | null } = { current: null };
  const { rerender } = await open((leave) => (
    <BottomSheet ref={sheet} navigationDismiss={leave} onDismiss={hear("dismissed")} height={200} />
  ));
  await expect.element(dim()).toBeVisible();
  const closing = sheet.current!.dismiss();
  // Unmounts the sheet while it is still closing. `useRouteOverlay` skips `navigationDismiss` once
  // its layer is gone but still calls `onDismiss`, hence no "left" below.
  rerender(null);
  await closing;
  expect(heard).toEqual(["dismissed"]);
});

// The ways of closing are functions, so their locators are used only once the sheet is open.
test.each([
  ["a tap outside", () => dim().click({ position: { x: 20, y: 100 } })],
  ["the back key", () => userEvent.keyboard("{Escape}")],
  ["Done", () => button("Done").click()],
])("%s closes a sheet", async (_, close) => {
  await open((leave) => <BottomSheet navigationDismiss={leave} height={200} doneButton />);
  // Waits until the sheet rests on the lower edge, so that closing starts from a sheet that is
  // fully in.
  await expect.poll(() => panel().bottom).toBe(innerHeight);
  await close();
  await vi.waitFor(() => expect(heard).toEqual(["left"]));
  await expect.element(button("Open")).toHaveFocus();
});

test("a tap outside can be without effect, and reaches nothing behind the sheet either", async () => {
  await open((leave) => (
    <BottomSheet navigationDismiss={leave} onDismiss={hear("dismissed")} height={200} preventDismissingFromTapOutside />
  ));
  await expect.poll(() => panel().bottom).toBe(innerHeight);
  await dim().click({ position: { x: 20, y: 20 }, force: true });
  await userEvent.tab();
  // A role query passes over inert elements, so `includeHidden` is needed to find the button
  // behind the sheet at all.
  await expect.element(page.getByRole("button", { name: "Open", includeHidden: true })).not.toHaveFocus();
  expect(heard).toEqual([]);
});

test("a sheet is as high as its content, up to nearly the whole screen, and then it scrolls", async () => {
  // Builds the whole tree from the height, so that `rerender` keeps the open state of `Screen` and
  // changes just the content.
  const content = (height: number) => (
    <Screen>
      {(leave) => (
        <BottomSheet navigationDismiss={leave}>
          <View style={{ height, justifyContent: "flex-end" }}>
            {height > innerHeight && <Button accessibilityLabel="Last choice" style={{ height: 48 }} />}
          </View>
        </BottomSheet>
      )}
    </Screen>
  );
  const { rerender } = renderThemed(content(0));
  await button("Open").click();
  expect(panel().top).toBeGreaterThanOrEqual(innerHeight); // nothing to see yet
  rerender(content(300));
  // In a window 800 high, 300 points of content put the top edge at 500.
  await expect.poll(() => panel().top).toBe(innerHeight - 300);
  rerender(content(5000));
  // Content of 5000 points hits the limit instead: 760 in a window of 800. The product can be a
  // fraction, so the comparison is not exact.
  await expect.poll(() => panel().height).toBeCloseTo(innerHeight * 0.95);
  // The button lies at the very end of the content, so it can come into view only if the sheet
  // scrolls.
  scrollTo(button("Last choice").element());
  await expect.element(button("Last choice")).toBeInViewport();
});

// The second column is how far the sheet is lifted: in a window 800 high its lower edge ends at
// 500 on ios and stays at 800 on android.
test.each([
  ["ios", 300],
  ["android", 0],
] as const)("on %s the sheet stands %i points above the bottom while the keyboard is up", async (variant, offset) => {
  setPlatformVariant(variant);
  // Plays a keyboard 300 points high: the visual viewport shrinks while `innerHeight` stays as it
  // was. It is set before the sheet opens, so the field's autofocus already meets it.
  vi.spyOn(visualViewport!, "height", "get").mockReturnValue(innerHeight - 300);
  await open((leave) => (
    <BottomSheet navigationDismiss={leave} hideAnimation>
      <TextInput aria-label="Note" autoFocus />
    </BottomSheet>
  ));
  await expect.element(page.getByLabelText("Note")).toHaveFocus();
  await expect.poll(() => panel().bottom).toBe(innerHeight - offset);
});

test("what a sheet's button does begins when the sheet is gone, and happens once", async () => {
  await open((leave) => (
    <ButtonBottomSheet
      navigationDismiss={leave}
      onCancel={hear("cancelled")}
      actions={[{ label: "Pay", onPress: hear("paid") }]}
    />
  ));
  await expect.poll(() => panel().bottom).toBe(innerHeight);
  // The second press falls into the closing of the sheet and must not pay again.
  await button("Pay").dblClick();
  await vi.waitFor(() => expect(heard).toEqual(["left", "paid"]));
});

// The second column is what is heard after "left": the button with the cancel text closes without
// `onCancel`, while Done counts as cancelling.
test.each([
  ["Keep it", []],
  ["Done", ["cancelled"]],
])("a sheet with buttons is cancelled by all but its buttons: %s", async (name, expected) => {
  await open((leave) => (
    <ButtonBottomSheet
      navigationDismiss={leave}
      onCancel={hear("cancelled")}
      actions={[]}
      cancelText="Keep it"
      doneButton
    />
  ));
  await button(name).click();
  // The focus comes back when the sheet has gone, so the list compared next is complete.
  await expect.element(button("Open")).toHaveFocus();
  expect(heard).toEqual(["left", ...expected]);
});

test("more buttons than the screen is high can be reached", async () => {
  const actions = Array.from({ length: 20 }, (_, index) => ({ label: `Account ${index}`, onPress() {} }));
  await open((leave) => <ButtonBottomSheet navigationDismiss={leave} actions={actions} hideAnimation />);
  await userEvent.wheel(button("Account 0"), { delta: { y: 5000 } });
  // The ratio asks for nearly the whole button, so one cut off by the screen's edge fails.
  await expect.element(button("Cancel")).toBeInViewport({ ratio: 0.9 });
});

test("an action waits for what precedes it, and a second press in the meantime is lost", async () => {
  // The promise's own function is brought out here, so the test decides when the wait ends.
  let resolve = () => {};
  const promise = new Promise<void>((settle) => {
    resolve = settle;
  });
  renderThemed(
    <ActionList
      actions={[
        { label: "Delete", onPress: hear("deleted") },
        { label: "Archive", onPress: hear("archived") },
      ]}
      onAnyActionPressed={() => promise}
    />,
  );
  await button("Delete").click();
  await button("Archive").click();
  expect(heard).toEqual([]);
  resolve();
  // Just the first press takes effect: "archived" would show up here if the second had been
  // queued.
  await vi.waitFor(() => expect(heard).toEqual(["deleted"]));
});

test("a choice is told when the sheet is gone, also that of the row chosen before", async () => {
  const rows = [
    { key: "day", label: "Every day" },
    { key: "week", label: "Every week" },
  ];
  // The selected item shares its key with the second row but not its label, so pressing "Every
  // week" picks again what was already chosen.
  const list = (leave: () => void) => (
    <BottomSheetSelectList
      navigationDismiss={leave}
      rows={rows}
      selectedItem={{ key: "week", label: "An older label" }}
      onChange={({ key }) => heard.push(key)}
    />
  );
  await open(list);
  await expect.element(button("Every day")).toHaveAttribute("aria-pressed", "false");
  await button("Every week").click();
  await vi.waitFor(() => expect(heard).toEqual(["left", "week"]));
  await button("Open").click();
  await button("Cancel").click();
  await expect.element(button("Open")).toHaveFocus();
  // Cancelling the second time adds a "left" but no key.
  expect(heard).toEqual(["left", "week", "left"]);
});

test("a dialog can wait to be shown, and be shown again after an answer", async () => {
  const dialog: { current: InterruptDialogHandle | null } = { current: null };
  renderThemed(
    <View style={{ flex: 1 }}>
      <Button accessibilityLabel="Behind" onPress={hear("behind")} style={{ height: 400 }} />
      <InterruptDialog
        ref={dialog}
        preventAutoShow
        navigationDismiss={hear("left")}
        onDismiss={hear("dismissed")}
        title="Promote?"
        actions={<Button accessibilityLabel="Yes" onPress={() => void dialog.current?.dismiss()} />}
      />
    </View>,
  );
  // Shows that the screen can be used while the dialog waits, and gives this button the focus that
  // the dialog has to hand back.
  await button("Behind").click();
  // `navigationDismiss` merely records here, so the dialog stays mounted and the second round
  // shows the same one again.
  for (const _ of ["first", "second"]) {
    dialog.current!.show();
    // Showing it twice must count once: the final list has a single "left" and "dismissed" per
    // round.
    dialog.current!.show();
    await expect.element(page.getByRole("dialog", { name: "Promote?" })).toHaveFocus();
    await expect.element(button("Behind")).toHaveAttribute("inert");
    dialog.current!.dismiss();
    await expect.element(button("Behind")).toHaveFocus();
  }
  expect(heard).toEqual(["behind", "left", "dismissed", "left", "dismissed"]);
});
