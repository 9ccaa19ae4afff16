/*
 * Runs the dialog in a browser as either platform and checks which callbacks are told, when, and
 * which buttons there are. `ask` sets the variant, renders, waits for the handle and shows the
 * sheet, so a test starts with the sheet in its place. From there the tests press, hide or close,
 * and compare what was noted.
 */
import { createRef } from "react";
import { afterEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { closeOverlays } from "../../../overlay/closeOverlays";
import { themeLight } from "../../../theme/theme";
import { OrvaneIcons } from "../../foundation/icon";
import { ConfirmationDialog, type ConfirmationDialogHandle, type ConfirmationDialogProps } from "./ConfirmationDialog";

// The variant is kept outside React, so unmounting a dialog would not undo it.
afterEach(() => setPlatformVariant());

async function ask(variant: PlatformVariant, props: Partial<ConfirmationDialogProps>) {
  // Goes before the render, because ConfirmationDialog picks its body while it renders.
  setPlatformVariant(variant);
  const dialog = createRef<ConfirmationDialogHandle>();
  renderThemed(
    <ConfirmationDialog
      ref={dialog}
      confirmButtonLabel="Delete"
      confirmIcon={OrvaneIcons.Delete}
      onConfirm={() => {}}
      {...props}
    />,
  );
  await expect.poll(() => dialog.current).toBeTruthy();
  await dialog.current?.show();
  return dialog.current!;
}

const isShown = () => page.getByTestId("cd-container").query() !== null;

test.each([
  { variant: "ios", press: "Delete" },
  { variant: "ios", press: "Archive" },
  { variant: "android", press: "Delete" },
  { variant: "android", press: "Cancel" },
] as const)("on $variant, $press is told once, when the sheet has gone", async ({ variant, press }) => {
  const heard: [answer: string, isShown: boolean][] = [];
  const note = (answer: string) => () => void heard.push([answer, isShown()]);
  // No additionalIcon is given, so Android has no Archive row; the table presses Archive on ios
  // alone.
  const dialog = await ask(variant, {
    onConfirm: note("Delete"),
    additionalButtonLabel: "Archive",
    onAdditionalButtonPress: note("Archive"),
    onCancel: note("Cancel"),
  });
  await page.getByRole("button", { name: press }).dblClick();
  await dialog.hide();
  expect(heard).toEqual([[press, false]]);
});

test("the back key cancels, and a lock takes the question away unanswered", async () => {
  const onCancel = vi.fn();
  const dialog = await ask("android", { onCancel });
  // Escape arrives as onBack, which hides with onCancel as its report. The closing further down
  // hides without a report, so the count stays at one.
  await userEvent.keyboard("{Escape}");
  await expect.poll(isShown).toBe(false);
  expect(onCancel).toHaveBeenCalledOnce();
  await dialog.show();
  closeOverlays();
  await expect.poll(isShown).toBe(false);
  expect(onCancel).toHaveBeenCalledOnce();
});

test("the sheet can be taken away and asked for again", async () => {
  const onCancel = vi.fn();
  const dialog = await ask("android", { onCancel });
  // The handle's `hide` passes no report on, so taking the sheet away does not count as a cancel.
  await dialog.hide();
  expect(isShown()).toBe(false);
  await dialog.show();
  await expect.element(page.getByText("Delete")).toHaveStyle({
    color: themeLight.colors.interactiveForegroundDangerNormal,
  });
  expect(onCancel).not.toHaveBeenCalled();
});

// The iOS body looks at the label alone, the Android body at label and icon: "Archive" without an
// icon makes three buttons there and two here.
test.each([
  ["ios", undefined, ["Delete", "Archive", "Cancel"]],
  ["android", undefined, ["Delete", "Cancel"]],
  ["android", OrvaneIcons.Archive, ["Delete", "Archive", "Cancel"]],
] as const)(
  "on %s, an additional button with the icon %o makes the buttons %o",
  async (variant, additionalIcon, expected) => {
    await ask(variant, { additionalButtonLabel: "Archive", additionalIcon });
    const buttons = page.getByRole("button").elements();
    expect(buttons.map((button) => button.textContent)).toEqual(expected);
  },
);
