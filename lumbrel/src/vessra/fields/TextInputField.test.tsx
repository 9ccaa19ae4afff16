/*
 * Checks the text field in a real browser: its character count, messages, inline layout, locking,
 * styling, password input, end of editing and ref. The tests render it through a small wrapper
 * that holds the typed text, since the field is controlled and wouldn't keep it by itself. Layout
 * and focus are read from the page's elements, so the order of clicks and keys in each test
 * matters.
 */
import { type ComponentProps, useRef, useState } from "react";
import { Pressable, StyleSheet, Text, type TextInput } from "react-native";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { TextInputField } from "./TextInputField";

function Field({ value = "", ...props }: ComponentProps<typeof TextInputField.Standard>) {
  // `value` is only the starting text. The state is passed after the spread, so typing goes to it.
  const [text, setText] = useState(value);
  return <TextInputField.Standard label="Note" {...props} value={text} onChangeText={setText} />;
}

/**
 * Finds the input by its accessible name, which the field takes from its label.
 */
const input = () => page.getByRole("textbox", { name: "Note" });

// A limit of 20 counts from the first character; one of 100 starts at 98, because 97 is not above
// 100 - 3. Past the limit the count also shows without focus, and a limit of 0 means none.
test.each([
  { charLimit: 20, length: 0, focused: "0/20 characters", resting: undefined },
  { charLimit: 100, length: 97, focused: undefined, resting: undefined },
  { charLimit: 100, length: 98, focused: "98/100 characters", resting: undefined },
  { charLimit: 100, length: 101, focused: "101/100 characters", resting: "101/100 characters" },
  { charLimit: 0, length: 30, focused: undefined, resting: undefined },
])("$length characters of $charLimit are counted when that helps", async ({ charLimit, length, focused, resting }) => {
  renderThemed(<Field charLimit={charLimit} value={"x".repeat(length)} />);
  const counted = () => page.getByText(/characters$/).elements()[0]?.textContent;
  await expect.element(input()).toBeVisible();
  expect(counted()).toBe(resting);
  await page.getByText("Note").click(); // the label too brings the caret
  await expect.element(input()).toHaveFocus();
  // Polled because the count appears only after the focus has led to another render.
  await expect.poll(counted).toBe(focused);
});

/**
 * Sets its message on blur, with a low button right under the field, so that a message appearing
 * at once would move the button during the press.
 */
function FieldAboveHelp({ onHelp }: { onHelp(): void }) {
  const [message, setMessage] = useState<string>();
  return (
    <>
      <Field validationMessage={message} onBlur={() => setMessage("Not a number")} />
      <Pressable onPress={onHelp} style={{ height: 12 }}>
        <Text>Help</Text>
      </Pressable>
    </>
  );
}

test("a message that shows when the field is left doesn't push away what was pressed", async () => {
  const help = vi.fn();
  renderThemed(<FieldAboveHelp onHelp={help} />);
  await input().click();
  // This one click both takes the focus from the input and presses the button; the handler must
  // still run although the message comes up.
  await page.getByText("Help").click();
  await expect.element(page.getByText("Not a number")).toBeVisible();
  expect(help).toHaveBeenCalledOnce();
});

test("a text moves under its label when it wraps, and back beside it when it is shorter again", async () => {
  const changed = vi.fn();
  renderThemed(<Field inlineFlex onInlineFlexChange={changed} />);
  await input().click();
  const top = () => input().element().getBoundingClientRect().top;
  // Measured before typing, as the position that the input has to return to.
  const inlineTop = top();
  const words = "Dinner with everybody from the planning team";
  await userEvent.keyboard(words);
  // One call for 44 typed characters: the change is reported, not each key.
  expect(changed.mock.calls).toEqual([[false]]);
  expect(top()).toBeGreaterThan(inlineTop);
  // Deletes 39 of the 44 characters and leaves "Dinne", which fits beside the label again.
  await userEvent.keyboard("{Backspace}".repeat(words.length - 5));
  expect(changed.mock.calls).toEqual([[false], [true]]);
  expect(top()).toBe(inlineTop);
});

test("a locked field takes no touches and no typing", async () => {
  renderThemed(<Field locked value="Fixed" />);
  await expect.element(input()).toHaveAttribute("readonly");
  // Forced, because the row ignores pointer events and an ordinary click would wait for it to take
  // them.
  await page.getByText("Note").click({ force: true });
  await expect.element(input()).not.toHaveFocus();
});

test("a field can leave room for a button at its end", async () => {
  // Made with `StyleSheet.create` on purpose: such an entry has to win over the plain `padding: 0`
  // that the field sets before it.
  const { besideButton } = StyleSheet.create({ besideButton: { paddingRight: 44 } });
  renderThemed(<Field valueStyleOverride={besideButton} />);
  await expect.element(input()).toHaveStyle({ paddingRight: "44px" });
});

test("what is typed as a password can't be read", async () => {
  renderThemed(<Field secureTextEntry value="secret" />);
  // Looked up by label, since a password input doesn't have the role of a textbox.
  await expect.element(page.getByLabelText("Note")).toHaveAttribute("type", "password");
});

test("the end of typing is told with the text", async () => {
  const told: string[] = [];
  renderThemed(<Field onEndEditing={({ nativeEvent }) => told.push(nativeEvent.text)} />);
  await input().click();
  // Tab leaves the field, which ends the editing; the text is then told once and as a whole.
  await userEvent.keyboard("Lunch{Tab}");
  expect(told).toEqual(["Lunch"]);
});

function TwoFields() {
  const next = useRef<TextInput>(null);
  // Pressing "Next" focuses the input through the ref, so the typing that follows proves that the
  // ref reaches the real element.
  return (
    <>
      <Text onPress={() => next.current?.focus()}>Next</Text>
      <Field ref={next} mask="$[999999999].[00]" />
    </>
  );
}

test("its handle is the input's, masked or not", async () => {
  renderThemed(<TwoFields />);
  await page.getByText("Next").click();
  // The mask adds the dollar sign and has room for two decimals, so the 5 is dropped.
  await userEvent.keyboard("12.345");
  await expect.element(input()).toHaveValue("$12.34");
});
