/*
 * Checks when the search bar is active and when it rests, with pointer, keyboard and back key. The
 * wrapper holds the text as a screen would and repeats it in a line of text, so the tests can read
 * what the bar reported. A visible Cancel button is the sign of an active bar, a visible "Filter"
 * that of a resting one.
 */
import { useState } from "react";
import { Text } from "react-native";
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { addBackHandler } from "~/platform/backKey";
import { SearchBar } from "./SearchBar";

function Search({ initial = "" }) {
  const [text, setText] = useState(initial);
  return (
    <>
      <SearchBar
        searchText={text}
        onChangeSearchText={setText}
        RightComponentSearchBar={<Text>Filter</Text>}
        testID="list"
      />
      <Text>Rows for "{text}"</Text>
    </>
  );
}

/**
 * Locators look up their element anew at each use, so all the tests can share these.
 */
const input = page.getByRole("searchbox");
const cancel = page.getByRole("button", { name: "Cancel" });
const clear = page.getByRole("button", { name: "Clear search" });
const filter = page.getByText("Filter");

test("an empty bar is active while it has the focus, one with text until it is cancelled", async () => {
  renderThemed(<Search />);
  await input.click();
  await expect.element(cancel).toBeVisible();
  await expect.element(filter).not.toBeInTheDocument();
  await userEvent.keyboard("{Enter}"); // puts the keyboard away
  await expect.element(filter).toBeVisible();

  await input.fill("taxi");
  await userEvent.keyboard("{Enter}");
  // With the focus gone, only the text can be keeping the Cancel button there for the next step.
  await expect.element(input).not.toHaveFocus();
  await cancel.click();
  await expect.element(filter).toBeVisible();
  // Cancelling must also empty the text, or the bar would stay active.
  await expect.element(page.getByText('Rows for ""')).toBeVisible();
});

test("clearing leaves the search active, with the focus where it is", async () => {
  renderThemed(<Search initial="taxi" />);
  // Nothing has been focused yet: the initial text alone makes the bar active.
  await expect.element(cancel).toBeVisible();
  await input.click();
  await clear.click();
  await expect.element(page.getByText('Rows for ""')).toBeVisible();
  await expect.element(clear).not.toBeInTheDocument();
  // Pressing the clear button must not take the focus from the input. The typing below relies on
  // it, as it goes to whatever has the focus.
  await expect.element(input).toHaveFocus();
  await userEvent.keyboard("bus");
  await expect.element(page.getByText('Rows for "bus"')).toBeVisible();
});

test("the back key ends the search first, and leaves the screen after that", async () => {
  let left = 0;
  // Stands for the screen under the bar and is added before the bar is rendered. It counts its
  // calls and returns true each time, since the count is already raised when it is compared.
  const remove = addBackHandler(() => ++left > 0);
  renderThemed(<Search />);
  await input.fill("taxi");
  await userEvent.keyboard("{Escape}");
  await expect.element(filter).toBeVisible();
  await expect.element(input).not.toHaveFocus();
  // The first press was used up by the search and did not reach the screen's handler.
  expect(left).toBe(0);
  await userEvent.keyboard("{Escape}");
  expect(left).toBe(1);
  // Takes the handler away, so that it does not stay behind for later tests.
  remove();
});

test("keys reach what ends the search, and the bar rests once they have left it", async () => {
  // The link gives the Tab key somewhere to go after the bar.
  renderThemed(
    <>
      <Search />
      <Text accessibilityRole="link" onPress={() => {}}>
        Next
      </Text>
    </>,
  );
  await input.click();
  // Moving from the input to Cancel has to keep the empty bar active, or the button would vanish
  // before a key could press it.
  await userEvent.tab();
  await expect.element(cancel).toHaveFocus();
  await userEvent.tab();
  await expect.element(page.getByText("Next")).toHaveFocus();
  await expect.element(filter).toBeVisible();
});
