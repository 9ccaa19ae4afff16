/*
 * Drives the code input with real keys, clicks and pasted text, and checks which texts it reports
 * and where the focus goes. A small parent feeds each reported text back as chars, as a form
 * would, so the tests cover the whole round trip.
 */
import { useState } from "react";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { CharInput } from "./CharInput";

const box = (index: number) => page.getByTestId(`CharInput-${index}`);

function Code({ start, reported }: { start: string; reported(chars: string): void }) {
  const [chars, setChars] = useState(start);
  const change = (next: string) => {
    reported(next);
    setChars(next);
  };
  return <CharInput chars={chars} onChangedChars={change} />;
}

/** Returns what tells which texts were reported since the last question. */
async function enter(start = "") {
  const reported = vi.fn();
  renderThemed(<Code start={start} reported={reported} />);
  await expect.element(box(0)).toBeVisible();
  // Emptying the list of calls makes each question start afresh, and flat turns [["1"], ["12"]]
  // into ["1", "12"].
  return () => reported.mock.calls.splice(0).flat();
}

test("typing walks through the boxes and ends with the last one", async () => {
  const reported = await enter();
  await expect.element(box(0)).toHaveFocus();
  // With no text yet, boxes 0 and 1 are editable and box 2 is the first that isn't.
  await expect.element(box(2)).toHaveAttribute("readonly");
  // The x is dropped without a report, so three digits are in and box 3 is next.
  await userEvent.keyboard("12x3");
  await expect.element(box(3)).toHaveFocus();
  // The 4 completes the code, and the 5 finds no room and isn't reported.
  await userEvent.keyboard("45");
  expect(reported()).toEqual(["1", "12", "123", "1234"]);
  await expect.element(box(3)).not.toHaveFocus();
});

test("Backspace takes back the last character, a tap on a box that one and all behind it", async () => {
  const reported = await enter("123");
  await expect.element(box(3)).toHaveFocus();
  await userEvent.keyboard("{Backspace}");
  expect(reported()).toEqual(["12"]);
  await expect.element(box(2)).toHaveFocus();
  // The text is "12" now, and a tap on box 0 cuts it back to nothing.
  await box(0).click();
  expect(reported()).toEqual([""]);
  // In the first box with nothing held there is nothing to erase, so no empty text is reported a
  // second time.
  await userEvent.keyboard("{Backspace}");
  expect(reported()).toEqual([]);
  await userEvent.keyboard("7");
  expect(reported()).toEqual(["7"]);
});

test("a pasted code fills the boxes", async () => {
  const reported = await enter();
  // The dots and the space go, and of the five digits left the first four fit.
  await box(0).fill("•••• 12345");
  expect(reported()).toEqual(["1234"]);
});

test("whoever taps a box whose turn hasn't come types into the one whose turn it is", async () => {
  const reported = await enter("1");
  await box(3).click();
  await expect.element(box(1)).toHaveFocus();
  await userEvent.keyboard("2");
  expect(reported()).toEqual(["12"]);
});
