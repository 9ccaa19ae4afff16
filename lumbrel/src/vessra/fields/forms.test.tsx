/*
 * Checks in a real browser how the form fields treat focus, presses and keys. Fields are found by
 * role and accessible name, so the tests also fail when a label no longer names its control. Mocks
 * take the place of the callers' handlers and mostly don't feed changes back, so a field keeps the
 * value it was given.
 */
import { useState } from "react";
import { Text } from "react-native";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { NoteField } from "./NoteField";
import { SelectionField } from "./SelectionField";
import { TextInputField } from "./TextInputField";
import { ToggleAmountField } from "./ToggleAmountField";
import { ToggleInputField } from "./ToggleInputField";

test("a selection closes the keyboard before it opens, and a locked one does neither", async () => {
  // Returns the tag of whatever has focus at the moment of the call. "BODY" means that the note
  // had already lost it, which a check after the press couldn't tell apart from losing it later.
  const open = vi.fn(() => document.activeElement?.tagName);
  const form = (locked: boolean) => (
    <>
      <NoteField />
      <SelectionField label="Owner" locked={locked} onPress={open} />
    </>
  );
  const { rerender } = renderThemed(form(false));
  const note = page.getByRole("textbox", { name: "Note" });
  await note.click();
  await page.getByText("(Make a selection)").click();
  expect(open).toHaveReturnedWith("BODY");

  rerender(form(true));
  await note.click();
  // A locked selection without a value shows this word in place of the invitation to select.
  await page.getByText("None").click();
  // Still the one call from the first half, so the locked press added none.
  expect(open).toHaveBeenCalledOnce();
});

/**
 * Holds the switch's state, which ToggleAmountField leaves to its caller, and starts off.
 */
function Warning({ navToAmount }: { navToAmount(): void }) {
  const [isOn, setOn] = useState(false);
  return (
    <ToggleAmountField
      label="Warn me"
      enabled={isOn}
      onToggle={setOn}
      amountTitle="Below"
      amountValue={5000}
      navToAmount={navToAmount}
    />
  );
}

test("an amount shows while its switch is on", async () => {
  const open = vi.fn();
  renderThemed(<Warning navToAmount={open} />);
  const warning = page.getByRole("switch", { name: "Warn me" });
  await expect.element(warning).toBeVisible();
  // Reads the page at once without retrying, so the wait for the switch has to come first;
  // otherwise an empty page would pass too.
  expect(page.getByText("$50.00").elements()).toEqual([]);
  await warning.click();
  await page.getByText("$50.00").click();
  expect(open).toHaveBeenCalledOnce();
  await warning.click();
  await expect.element(page.getByText("$50.00")).not.toBeInTheDocument();
});

test("a note is typed in its place, and only read when it is locked", async () => {
  const change = vi.fn();
  const { rerender } = renderThemed(<NoteField note="Lunch" onNoteChanged={change} />);
  await page.getByRole("textbox", { name: "Note" }).click();
  // A click puts the caret where it lands, so End is needed to get "Lunch!" and not a mark inside
  // the word.
  await userEvent.keyboard("{End}!");
  expect(change.mock.calls).toEqual([["Lunch!"]]);
  rerender(<NoteField note="Lunch" locked />);
  await expect.element(page.getByRole("textbox")).not.toBeInTheDocument();
  await expect.element(page.getByText("Lunch")).toBeVisible();
});

test("a switch in a row that opens something keeps its presses to itself, and is called by the words of its label", async () => {
  const open = vi.fn();
  const toggle = vi.fn();
  const label = <Text>Update current address</Text>;
  renderThemed(<ToggleInputField label={label} onPress={open} onToggle={toggle} />);
  await page.getByRole("switch", { name: "Update current address" }).click();
  // The value defaults to false, so the first press reports true.
  expect(toggle.mock.calls).toEqual([[true]]);
  expect(open).not.toHaveBeenCalled();
  await page.getByText("Update current address").click();
  // The one call comes from the label; the press on the switch before it left the count at zero.
  expect(open).toHaveBeenCalledOnce();
});

test("the return key ends a name, and begins a new line in a note", async () => {
  const submit = vi.fn();
  const change = vi.fn();
  renderThemed(
    <>
      <TextInputField.Standard label={<Text>First name</Text>} value="Ada" onSubmitEditing={submit} />
      <NoteField note="Lunch" onNoteChanged={change} />
    </>,
  );
  const name = page.getByRole("textbox", { name: "First name" });
  await name.click();
  await userEvent.keyboard("{Enter}");
  expect(submit).toHaveBeenCalledOnce();
  await expect.element(name).not.toHaveFocus();
  // The return key must not have left a line break in the name.
  await expect.element(name).toHaveValue("Ada");
  await page.getByRole("textbox", { name: "Note" }).click();
  await userEvent.keyboard("{End}{Enter}");
  expect(change.mock.calls).toEqual([["Lunch\n"]]);
});
