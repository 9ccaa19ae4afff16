/*
 * Measures the font size that the hook leaves on an amount, first in a narrow card and then in a
 * wide one.
 */
import { Text, View } from "react-native";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { render } from "~/testing/render";
import { useFittingText } from "./fittingText";

const Amount = ({ text }: { text: string }) => (
  <Text ref={useFittingText(text, 52)} numberOfLines={1} style={{ lineHeight: 56 }}>
    {text}
  </Text>
);

const card = (width: number, text: string) => (
  <View style={{ width }}>
    <Amount text={text} />
  </View>
);

test("a text is only as small as its place needs, also when the phone is turned", async () => {
  const { rerender } = render(card(160, "$48,868.88"));
  await expect.element(page.getByText("$48,868.88")).toBeVisible();
  const amount = () => page.getByText("$48,868.88").element();
  const size = () => Number.parseFloat(getComputedStyle(amount()).fontSize);
  expect(amount().scrollWidth).toBeLessThanOrEqual(amount().clientWidth);
  // `scrollWidth` is never less than `clientWidth`, so it can't reveal a text that became too
  // small; the range measures the text itself.
  const range = document.createRange();
  range.selectNodeContents(amount());
  expect(range.getBoundingClientRect().width).toBeGreaterThan(150); // of 160
  rerender(card(600, "$48,868.88"));
  // Polled, because text and size are unchanged and only the resize observer, which reports after
  // layout, sets the size again.
  await expect.poll(size).toBe(52);
});
