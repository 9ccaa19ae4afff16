/*
 * Checks in a browser that editing in the middle of a masked amount keeps the caret by the edited
 * place.
 */
import { useState } from "react";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { render } from "~/testing/render";
import { TextInputMask } from "./TextInputMask";

/**
 * Feeds each reported text back as the value, as a form would.
 */
function Amount({ start }: { start: string }) {
  const [text, setText] = useState(start);
  return <TextInputMask testID="amount" mask="$[999999999].[00]" value={text} onChangeText={setText} />;
}

const input = () => page.getByTestId("amount").element() as HTMLInputElement;

// A refused "x" moves nothing. A 7 typed before the dollar sign lands behind it, so the caret goes
// to 2.
test.each([
  { keys: "9", at: 2, text: "$1934.50", caret: 3 },
  { keys: "x", at: 2, text: "$134.50", caret: 2 },
  { keys: "{Backspace}", at: 3, text: "$14.50", caret: 2 },
  { keys: "7", at: 0, text: "$7134.50", caret: 2 },
])("$keys typed at $at in the middle of an amount leaves the caret there", async ({ keys, at, text, caret }) => {
  render(<Amount start="$134.50" />);
  await page.getByTestId("amount").click();
  // The caret is set after the click, since gaining focus can move it.
  input().setSelectionRange(at, at);
  await userEvent.keyboard(keys);
  expect(input().value).toBe(text);
  expect(input().selectionStart).toBe(caret);
});
