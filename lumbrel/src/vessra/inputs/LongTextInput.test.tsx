/*
 * Checks the editor for a long note: when its text can be saved, that cancelling reports nothing,
 * and where the note ends while the keyboard is up. The helper renders it with two spies, one for
 * the saved text and one for closing.
 */
import { View } from "react-native";
import { afterEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { setPlatformVariant } from "~/platform/device";
import { __resetKeyboardState } from "../../interaction/useKeyboard";
import { LongTextInput } from "./LongTextInput";

function open(text: string) {
  const saved = vi.fn();
  const closed = vi.fn();
  renderThemed(<LongTextInput text={text} onTextChanged={saved} navigationDismiss={closed} />);
  return { saved, closed };
}

// The platform, the keyboard state and the spies outlast a test, so each one puts them back for
// the next.
afterEach(() => {
  setPlatformVariant();
  __resetKeyboardState();
  vi.restoreAllMocks();
});

const note = () => page.getByRole("textbox", { name: "Note" });

// Spaces at the ends don't count, so "Lunch " equals the old note and can't be saved, while two
// spaces save an empty note. An empty note left empty can be saved all the same.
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
  // An undefined result stands for a Save button that can't be pressed.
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

test.each([
  ["ios", 300],
  ["android", 0], // where the app itself gets smaller
] as const)("on %s the note ends %i points above the bottom while the keyboard is up", async (variant, room) => {
  setPlatformVariant(variant);
  // Makes the visible part 300 lower than the window, as a keyboard over the page does. The
  // platform under test decides whether the note has to make room for it.
  vi.spyOn(visualViewport!, "height", "get").mockReturnValue(innerHeight - 300);
  renderThemed(
    <View style={{ height: innerHeight }}>
      <LongTextInput onTextChanged={() => {}} navigationDismiss={() => {}} />
    </View>,
  );
  // Asked repeatedly, because the layout may settle after the first drawing. On iOS the bottom
  // must reach the window's height less 300, on Android the full height.
  await expect.poll(() => note().element().getBoundingClientRect().bottom).toBe(innerHeight - room);
});
