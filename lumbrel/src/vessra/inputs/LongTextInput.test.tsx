import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { LongTextInput } from "./LongTextInput";

function open(text: string) {
  const saved = vi.fn();
  const closed = vi.fn();
  renderThemed(<LongTextInput text={text} onTextChanged={saved} navigationDismiss={closed} />);
  return { saved, closed };
}

const note = () => page.getByRole("textbox", { name: "Note" });

test.each([
  { text: "Lunch", typed: "Lunch ", saved: undefined },
  { text: "Lunch", typed: " Dinner ", saved: "Dinner" },
  { text: "Lunch", typed: "  ", saved: "" },
  { text: "", typed: "", saved: "" },
])("$text edited to $typed can be saved as $saved", async ({ text, typed, saved }) => {
  const told = open(text);
  await expect.element(note()).toHaveFocus();
  await note().fill(typed);
  const save = page.getByRole("button", { name: "Save" });
  if (saved === undefined) {
    await expect.element(save).toBeDisabled();
  } else {
    await save.click();
    expect(told.saved.mock.calls).toEqual([[saved]]);
    expect(told.closed).toHaveBeenCalledOnce();
  }
});

test("Cancel keeps the old note", async () => {
  const told = open("Lunch");
  await note().fill("Dinner");
  await page.getByRole("button", { name: "Cancel" }).click();
  expect(told.saved).not.toHaveBeenCalled();
  expect(told.closed).toHaveBeenCalledOnce();
});
