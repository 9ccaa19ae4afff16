/*
 * Checks the buttons in a real browser: presses, label colours, keyboard focus, accessible names
 * and measured sizes. Each test renders its own tree through renderThemed, which can be given a
 * theme or insets. Elements are mostly found by role and exact name, so the queries also check
 * what assistive technology is told.
 */
import { TextInput, View } from "react-native";
import { afterEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { __resetKeyboardState } from "../../interaction/useKeyboard";
import { themeDark, themeLight } from "../../theme/theme";
import { ButtonType, FooterButton } from "./FooterButton";
import { FooterButtonPair } from "./FooterButtonPair";
import { NavigationButton } from "./NavigationButton";
import { SentenceButton } from "./SentenceButton";
import { TextButton } from "./TextButton";

/**
 * Exact matching keeps a name from also finding buttons whose longer name contains it.
 */
const named = (name: string) => page.getByRole("button", { name, exact: true });

/** Finger or mouse down, and not up again. */
const hold = (name: string) =>
  named(name)
    .element()
    .dispatchEvent(new MouseEvent("mousedown", { bubbles: true, cancelable: true }));

// One test fakes the height of the viewport. Resetting the keyboard state and restoring the spies
// keeps that from leaking into the next test.
afterEach(() => {
  __resetKeyboardState();
  vi.restoreAllMocks();
});

test("a button is pressed by finger and by key, and not at all while it is disabled", async () => {
  const onPress = vi.fn();
  const { rerender } = renderThemed(<SentenceButton.Action onPress={onPress}>Retry</SentenceButton.Action>);
  await named("Retry").click();
  // The click has left the focus on the button, so Enter reaches it and makes the second call.
  await userEvent.keyboard("{Enter}");
  expect(onPress).toHaveBeenCalledTimes(2);
  rerender(
    <SentenceButton.Action onPress={onPress} disabled>
      Retry
    </SentenceButton.Action>,
  );
  await expect.element(named("Retry")).toBeDisabled();
  // Without force the click would wait for the button to become enabled. The count has to stay at
  // 2.
  await named("Retry").click({ force: true });
  expect(onPress).toHaveBeenCalledTimes(2);
});

test.each([
  [themeLight, "actionSoft"],
  [themeDark, "invertedActionSelected"],
] as const)("the label shows whether the button is held or disabled ($0.name)", async (theme, disabledColor) => {
  renderThemed(
    <>
      <SentenceButton.Action>Free</SentenceButton.Action>
      <SentenceButton.Action disabled>Disabled</SentenceButton.Action>
    </>,
    { theme },
  );
  // The computed key picks the disabled colour that belongs to the theme of this run.
  const { action, actionStrong, [disabledColor]: soft } = theme.colors;
  await expect.element(page.getByText("Free")).toHaveStyle({ color: action });
  await expect.element(page.getByText("Disabled")).toHaveStyle({ color: soft });
  // Comes after the check of the resting colour, because the button is never released.
  hold("Free");
  await expect.element(page.getByText("Free")).toHaveStyle({ color: actionStrong });
});

test("only the buttons that say so put the keyboard away", async () => {
  renderThemed(
    <>
      <TextInput aria-label="Amount" />
      <TextButton.Filled>Add</TextButton.Filled>
      <NavigationButton.Cancel />
    </>,
  );
  const field = page.getByLabelText("Amount");
  await field.click();
  // Add must come before Cancel: it has to leave the focus in the field, and only then can Cancel
  // be seen to take it away.
  await named("Add").click();
  await expect.element(field).toHaveFocus();
  await named("Cancel").click();
  await expect.element(field).not.toHaveFocus();
});

test("a header's icon can be called by another name", async () => {
  renderThemed(<NavigationButton.More accessibilityLabel="user settings" />);
  await expect.element(named("user settings")).toHaveAttribute("data-testid", "more actions");
});

test("a footer button reaches down over the home bar, but not while the keyboard covers that", async () => {
  const insets = { bottom: 34 };
  renderThemed(
    <>
      <FooterButton label="Next" />
      <FooterButton label="Inside" ignoreSafeArea />
    </>,
    { insets },
  );
  const heightOf = (name: string) => named(name).element().getBoundingClientRect().height;
  // The heights are read directly, without retries, so the button has to be on the screen first.
  await expect.element(named("Next")).toBeVisible();
  // 48 for the label plus the inset of 34 makes 82; the button that ignores the inset stays at 48.
  expect([heightOf("Next"), heightOf("Inside")]).toEqual([82, 48]);
  // A visual viewport 300 shorter than the window stands for an open keyboard. The resize event
  // makes the change known, and the height is polled because the new render comes later.
  vi.spyOn(visualViewport!, "height", "get").mockReturnValue(window.innerHeight - 300);
  visualViewport!.dispatchEvent(new Event("resize"));
  await expect.poll(() => heightOf("Next")).toBe(48);
});

test("an amount follows a text, also when it is nothing, and never an element", async () => {
  renderThemed(
    <>
      <FooterButton label="Pay" amount={0} />
      <FooterButton label={<View testID="busy" />} amount={500} />
    </>,
  );
  // The amount belongs to the accessible name but not to the action name, which stays "Pay"
  // whatever the sum is.
  await expect.element(named("Pay $0.00")).toHaveAttribute("data-dd-action-name", "Pay");
  // Empty text shows that the amount of 500 was left out beside the element.
  expect(page.getByTestId("busy").element().closest("button")!.textContent).toBe("");
});

test("paired buttons share the width below the content that they answer", async () => {
  const onPress = vi.fn();
  renderThemed(
    <FooterButtonPair
      buttons={[
        { label: "No", type: ButtonType.DANGER_LITE },
        { label: "Yes, it's me", onPress },
      ]}
    >
      <View style={{ height: 2000 }} testID="content" />
    </FooterButtonPair>,
  );
  // The content is 2000 high, so this press only works if the card scrolls inside and leaves the
  // buttons in view.
  await named("Yes, it's me").click();
  expect(onPress).toHaveBeenCalledOnce();
  const [no, yes] = [named("No"), named("Yes, it's me")].map((button) => button.element().getBoundingClientRect());
  // Equal widths of 195 add up to a page 390 wide, and the lower edge meets the bottom of the
  // window.
  expect([no!.width, yes!.width, yes!.bottom]).toEqual([195, 195, innerHeight]);
});
