/*
 * Types, pastes and clears amounts and percentages in a real browser field, and checks both what
 * the caller is told and what the field shows. Currency goes to the caller in cents, percentages
 * as plain numbers. Most tests end by taking the focus away, since that is when the shown text
 * gets its final form.
 */
import { Pressable, View } from "react-native";
import { expect, onTestFinished, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { ArithmeticOpType } from "../../money/FormattedCurrency";
import { CurrencyTextInput } from "./CurrencyTextInput";
import { PercentageTextInput } from "./PercentageTextInput";

const input = () => page.getByRole("textbox");

// One number for each key: "1" is 100 cents, "12" is 1200, the point changes nothing and "5" makes
// 1250. A subtraction turns the sign of each.
test.each([
  { arithmeticOpType: ArithmeticOpType.NONE, told: [100, 1200, 1200, 1250], shown: "$12.50" },
  { arithmeticOpType: ArithmeticOpType.SUBTRACTION, told: [-100, -1200, -1200, -1250], shown: "-$12.50" },
  { arithmeticOpType: ArithmeticOpType.ADDITION, told: [100, 1200, 1200, 1250], shown: "+$12.50" },
])("an amount typed as $arithmeticOpType arrives as cents", async ({ arithmeticOpType, told, shown }) => {
  const change = vi.fn();
  renderThemed(<CurrencyTextInput arithmeticOpType={arithmeticOpType} onChangeCurrency={change} />);
  await input().click();
  await userEvent.keyboard("12.5");
  expect(change.mock.calls.flat()).toEqual(told);
  (input().element() as HTMLElement).blur();
  await expect.element(input()).toHaveValue(shown);
  // Still four, one for each key: filling up "12.5" to "12.50" on leaving the field is no change
  // to tell.
  expect(change).toHaveBeenCalledTimes(4);
  await input().clear();
  expect(change).toHaveBeenLastCalledWith(0);
  (input().element() as HTMLElement).blur();
  await expect.element(input()).toHaveValue("");
});

// The sums hold for a browser whose own sign for the cents is a point. There "1.234" shows as
// "$1.23", so Backspace and 5 make "$1.25". In the last case the field is left and entered again,
// which settles the comma as the point: the 5 is then a third digit of the cents and is dropped,
// where "12,345" in one go would be thousands.
test.each([
  { typed: "1,234.50", told: 123450, shown: "$1234.50" },
  { typed: "1,234,567", told: 123456700, shown: "$1234567.00" },
  { typed: "12,5", told: 1250, shown: "$12.50" }, // a keypad without a point
  { typed: "1.234,50", told: 123450, shown: "$1234.50" }, // as half the world writes it
  { typed: "1.234{Backspace}5", told: 125, shown: "$1.25" },
  { typed: "١٢٫٥", told: 1250, shown: "$12.50" },
  { typed: "12,34{Tab}{Shift>}{Tab}{/Shift}{End}5", told: 1234, shown: "$12.34" },
])("$typed typed as an amount is $told cents", async ({ typed, told, shown }) => {
  const change = vi.fn();
  renderThemed(
    <>
      <CurrencyTextInput onChangeCurrency={change} />
      <Pressable role="button" />
    </>,
  ); // from the only thing on the page, the Tab key would lead out of it, and back some time later
  await input().click();
  await userEvent.keyboard(typed);
  expect(change).toHaveBeenLastCalledWith(told);
  (input().element() as HTMLElement).blur();
  await expect.element(input()).toHaveValue(shown);
});

// Text that is no amount leaves the field as it was, empty or with its 25823 cents. "$300" has no
// cents behind it because the field isn't left here.
test.each([
  { pasted: "12,50 €", shown: "$12.50" },
  { pasted: "1e5", shown: "" },
  { pasted: "-5", shown: "" },
  { pasted: "-12.50", before: 25_823, shown: "$258.23" },
  { pasted: "1e5", before: 25_823, shown: "$258.23" },
  { pasted: "300", before: 25_823, shown: "$300" },
])("pasted over $before, $pasted is $shown", async ({ pasted, before, shown }) => {
  renderThemed(<CurrencyTextInput value={before} />);
  // Puts in the whole text at once, which is how a paste arrives, unlike the single keys of the
  // tests above.
  await input().fill(pasted);
  await expect.element(input()).toHaveValue(shown);
});

test("an amount shows its caller's new value, but never in the middle of typing unless it is reset", async () => {
  const amount = (value: number, resetValue = false) => <CurrencyTextInput value={value} resetValue={resetValue} />;
  const { rerender } = renderThemed(amount(123456789012)); // longer than anybody may type
  await expect.element(input()).toHaveValue("$1234567890.12");
  await input().click();
  await userEvent.keyboard("{End}{Backspace}");
  // The field has the focus, so the 500 must not show yet: the next key still goes on from
  // "$1234567890.1".
  rerender(amount(500));
  await userEvent.keyboard("5");
  await expect.element(input()).toHaveValue("$1234567890.15");
  // A reset gets through although the focus is still in the field.
  rerender(amount(500, true));
  await expect.element(input()).toHaveValue("$5.00");
  (input().element() as HTMLElement).blur();
  // No reset this time; that the field has been left is enough for the new value to show.
  rerender(amount(700));
  await expect.element(input()).toHaveValue("$7.00");
});

test("typing replaces a selected amount, also on a phone that is too busy to select it at once", async () => {
  // A timer that the field sets on focus now waits until runAllTimers, which plays the busy phone.
  vi.useFakeTimers({ toFake: ["setTimeout", "clearTimeout"] });
  // Registered at once, so the real timers come back even if an expectation below fails.
  onTestFinished(() => void vi.useRealTimers());
  renderThemed(<CurrencyTextInput value={500} selectTextOnFocus />);
  await input().click();
  await userEvent.keyboard("3");
  // Runs what was put off, after the 3 is in. Were the text selected now, the 8 would replace the
  // 3 and leave "$8".
  vi.runAllTimers();
  await userEvent.keyboard("8");
  await expect.element(input()).toHaveValue("$38");
});

test("an amount below zero says so, and is left alone until somebody types", async () => {
  const change = vi.fn();
  renderThemed(<CurrencyTextInput value={-500} onChangeCurrency={change} />);
  await input().click();
  (input().element() as HTMLElement).blur();
  await expect.element(input()).toHaveValue("-$5.00");
  await userEvent.type(input(), "{Backspace}");
  await expect.element(input()).toHaveValue("$5.0");
  // Exactly one call: entering and leaving the field told nothing, and the Backspace that turned
  // "-$5.00" into "$5.0" dropped the minus as well.
  expect(change.mock.calls).toEqual([[500]]);
});

// Rounding goes by the binary number: 12.345 is held a hair above the half and becomes 12.35,
// 5.555 a hair below it and becomes 5.55. Decimals are filled up to two, whole numbers stay bare,
// and a lone point counts as 0 but shows nothing.
test.each([
  { typed: "12.345", told: 12.35, shown: "12.35" },
  { typed: "5.555", told: 5.55, shown: "5.55" },
  { typed: "5,5", told: 5.5, shown: "5.50" },
  { typed: "07", told: 7, shown: "7" },
  { typed: ".", told: 0, shown: "" },
  { typed: "1.2.3%", told: 1.23, shown: "1.23" },
])("$typed percent arrive as $told", async ({ typed, told, shown }) => {
  const change = vi.fn();
  renderThemed(<PercentageTextInput placeholder="0" onChangePercentage={change} />);
  await input().click();
  await userEvent.keyboard(typed);
  expect(change).toHaveBeenLastCalledWith(told);
  (input().element() as HTMLElement).blur();
  await expect.element(input()).toHaveValue(shown);
});

test("a percentage leaves the room to the name beside it", async () => {
  renderThemed(
    <View style={{ width: 390, flexDirection: "row" }}>
      <View style={{ flex: 1 }} testID="name" />
      <PercentageTextInput placeholder="0" value={50} />
    </View>,
  );
  await expect.element(input()).toHaveValue("50");
  // Of 390 in width, the input may thus take less than 90.
  expect(page.getByTestId("name").element().clientWidth).toBeGreaterThan(300);
});
