/*
 * Runs the text fields in a real browser and checks what a person sees: messages, counts, focus
 * and the text itself. Several tests render through Filled, which keeps the value in state as a
 * form would and prints it, so a test can compare what the field shows with what the form was
 * told. Typing, filling and leaving drive the field, and expect.element retries until the page has
 * caught up.
 */
import { useState } from "react";
import { Text } from "react-native";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { themeLight } from "../../../../theme/theme";
import { InputField } from "../InputField";
import { BaseTextInputField, type TextInputFieldProps, TrailingInputAction } from "./BaseTextInputField";
import { TextInputHelpers } from "./TextInputHelpers";

/**
 * Locators look the element up anew at each use, so these two can be made once, before anything is
 * rendered.
 */
const input = page.getByRole("textbox");
const error = page.getByTestId("text-input-field-error-message");

/**
 * The function rewrite stands for a form that changes a text before it keeps it; by default the
 * text is kept as it came.
 */
type FilledProps = TextInputFieldProps & { initial?: string; rewrite?(text: string): string };

/** Keeps its text as a form does, and says it. */
function Filled({ initial = "", rewrite = (text) => text, ...props }: FilledProps) {
  const [value, setValue] = useState(initial);
  return (
    <>
      <BaseTextInputField {...props} value={value} onChangeText={(text) => setValue(rewrite(text))} />
      <Text>The form has "{value}"</Text>
    </>
  );
}

/**
 * Takes the focus away without touching another element, so that the blur alone makes the field be
 * judged.
 */
const leave = () => (document.activeElement as HTMLElement).blur();

// Follows useFieldError through its states. "12" was never focused and "123" is still being typed,
// so neither is judged. Leaving gives the SSN message, and from then on each change is judged: an
// empty text is required, nine digits clear the error.
test("what is wrong is said when the field is left, and unsaid when it is mended", async () => {
  renderThemed(<Filled textInputHelper={TextInputHelpers.ssn} initial="12" />);
  await expect.element(error).toHaveStyle({ opacity: "0" });
  await input.click();
  await userEvent.keyboard("3");
  await expect.element(error).toHaveTextContent("");
  leave();
  await expect.element(error).toHaveTextContent("SSN must be 9 digits. Check and try again.");
  await expect.element(error).toHaveStyle({ opacity: "1" });
  await input.fill("");
  await expect.element(error).toHaveTextContent("Required field.");
  await input.fill("123456789");
  await expect.element(error).toHaveTextContent("");
  // The error was mended, so judging has stopped again: the eight digits left here are wrong, but
  // nothing is said while the field has the focus.
  await userEvent.keyboard("{Backspace}");
  await expect.element(error).toHaveTextContent("");
});

// An empty field is judged on leaving only if it was edited. Typing "a" and removing it is such an
// edit, a mere visit is not.
test("a required field may be visited without a word, but not emptied", async () => {
  renderThemed(<InputField.Text label="Merchant" />);
  await input.click();
  leave();
  // Waits for the blur to take effect; the empty message below could otherwise pass while the
  // field still had the focus.
  await expect.element(input).not.toHaveFocus();
  await expect.element(error).toHaveTextContent("");
  await input.fill("a");
  await input.fill("");
  leave();
  await expect.element(error).toHaveTextContent("Required field.");
});

// With forceValidation the text is judged without a visit. "4O2" holds the letter O, and its
// helper has no validator, so the character set refuses it. "ABC" fails both checks, and the
// validator's message wins because it runs first. The row with "ok" shows that a custom message
// needs an error to appear.
test.each([
  { props: {}, expected: "Required field." },
  { props: { customErrorMessage: "Say where it was." }, expected: "Say where it was." },
  { props: { value: "ok", customErrorMessage: "Say where it was." }, expected: "" },
  { props: { value: "4O2", textInputHelper: TextInputHelpers.oneTimePassword }, expected: "Invalid value." },
  { props: { value: "ABC", textInputHelper: TextInputHelpers.ein }, expected: "EIN must be 9 digits." },
])("a form that can't be sent has $props say: $expected", async ({ props, expected }) => {
  renderThemed(<BaseTextInputField {...props} forceValidation />);
  await expect.element(error).toHaveTextContent(expected);
});

test("an optional field takes room for a message only when something is wrong", async () => {
  renderThemed(<Filled textInputHelper={TextInputHelpers.emailAddress} required={false} />);
  await expect.element(page.getByText("Email address (optional)")).toBeVisible();
  expect(error.element().clientHeight).toBe(0);
  // The domain is a single label, which emailValidator refuses. The expected text below is only
  // the start of its message.
  await input.fill("ada@example");
  leave();
  await expect.element(error).toHaveTextContent("Invalid entry.");
  await expect
    .element(page.getByTestId("text-input-container"))
    .toHaveStyle({ borderColor: themeLight.colors.strokeDanger });
});

// The limit of 10 leaves room for the "a" to reach the form: after nine digits, a limit of 9 would
// cut it off before rewrite could strip it. The form keeps 123456789, hence 9/10 and no message.
test("what the form refuses is neither judged nor counted", async () => {
  renderThemed(
    <Filled
      initial="12"
      rewrite={(text) => text.replace(/\D/g, "")}
      textInputHelper={TextInputHelpers.ssn}
      maxLength={10}
      showCharacterCount
    />,
  );
  await input.click();
  await userEvent.keyboard("3456789a");
  leave();
  await expect.element(page.getByText("9/10")).toBeVisible();
  await expect.element(error).toHaveTextContent("");
});

// Separators go before the limit is applied: "10001-1234" becomes 100011234 and is then cut to
// 10001.
test.each([
  { helper: TextInputHelpers.addressPostalCode("CAN"), typed: "K1A 0B1", expected: "K1A0B1" },
  { helper: TextInputHelpers.addressPostalCode(), typed: "10001-1234", expected: "10001" },
  { helper: TextInputHelpers.ssn, typed: "123-45-6789", expected: "123456789" },
  { helper: TextInputHelpers.phoneNumber(), typed: "(415) 555-0132", expected: "4155550132" },
])("$helper.label: $typed is taken as $expected, typed or pasted", async ({ helper, typed, expected }) => {
  renderThemed(<Filled textInputHelper={helper} />);
  await input.click();
  await userEvent.keyboard(typed);
  await expect.element(input).toHaveValue(expected);
  await input.fill(typed);
  await expect.element(input).toHaveValue(expected);
  // The caret stands behind the first character of a full field. The rest of the text has first
  // claim on the room, so each typed 0 is dropped.
  await userEvent.keyboard("{Home}{ArrowRight}0-0");
  await expect.element(input, { message: "a full field takes nothing more" }).toHaveValue(expected);
  // Delete removes the second character, which leaves room for exactly one 0 in its place.
  await userEvent.keyboard("{Delete}0");
  await expect.element(input).toHaveValue(`${expected[0]}0${expected.slice(2)}`);
  leave();
  await expect.element(error).toHaveTextContent("");
});

// The spaces are part of the value and stay on show, while errorIn judges a copy without them, so
// eleven digits reach abnValidator.
test("a number that was stored in groups is shown so, and is right", async () => {
  renderThemed(<BaseTextInputField textInputHelper={TextInputHelpers.auABN} value="51 824 753 556" forceValidation />);
  await expect.element(input).toHaveValue("51 824 753 556");
  await expect.element(error).toHaveTextContent("");
});

test("clearing a field empties it for the form as well, and leaves the focus in it", async () => {
  renderThemed(<Filled initial="Taxi" label="Note" trailingInputAction={TrailingInputAction.CLEAR} />);
  await page.getByRole("button", { name: "Clear Note text input field" }).click();
  await expect.element(page.getByText('The form has ""')).toBeVisible();
  await expect.element(input).toHaveFocus();
  await expect.element(input).toHaveValue("");
});

test("the count follows the text, typed or loaded, and the area has no limit of its own", async () => {
  const area = (value?: string) => (
    <InputField.TextArea label="Description" maxLength={255} showCharacterCount value={value} />
  );
  const { rerender } = renderThemed(area());
  await expect.element(page.getByText("0/255")).toBeVisible();
  await input.fill("Taxi");
  await expect.element(page.getByText("4/255")).toBeVisible();
  rerender(area("Taxi home"));
  await expect.element(page.getByText("9/255")).toBeVisible();
  // Here maxLength is left out, and 300 characters are more than the generic helper's 256, so
  // falling back to that limit would show. Without a limit there is no count either, though it is
  // asked for.
  rerender(<InputField.TextArea label="Description" value={"a".repeat(300)} showCharacterCount />);
  await expect.element(input).not.toHaveAttribute("maxlength");
  expect(page.getByTestId("test-input-field-character-count").query()).toBeNull();
});

test("a password is hidden until it is revealed, which doesn't interrupt the typing", async () => {
  renderThemed(<InputField.Password label="Password" />);
  // A password input has no textbox role, so the shared locator can't find it and the label is
  // used.
  const password = page.getByLabelText("Password text input field");
  await expect.element(password).toHaveAttribute("type", "password");
  await password.click();
  await userEvent.keyboard("sec");
  await page.getByRole("button", { name: "Show text" }).click();
  await expect.element(password).not.toHaveAttribute("type", "password");
  // Lands behind "sec" only if the button left both focus and caret in the field.
  await userEvent.keyboard("ret");
  await expect.element(password).toHaveValue("secret");
  await expect.element(page.getByRole("button", { name: "Hide text" })).toBeVisible();
});
