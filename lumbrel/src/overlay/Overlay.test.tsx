/*
 * Browser tests of how an overlay holds the focus, keeps the back key and reports its closing. A
 * small dialog writes its controls into a record that the test reads, so that it can be opened and
 * closed from outside React. Each test starts by opening one or more dialogs after a click into a
 * field.
 */
import { useEffect } from "react";
import { Pressable, Text, TextInput, View } from "react-native";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { addBackHandler } from "~/platform/backKey";
import { Overlay } from "./Overlay";
import { useOverlay } from "./useOverlay";

type Controls = ReturnType<typeof useOverlay>;

function Dialog({ name, controls }: { name: string; controls: Record<string, Controls> }) {
  const overlay = useOverlay(100);
  // Has no dependency list, so it runs after every render and the record holds the latest
  // controls.
  useEffect(() => {
    controls[name] = overlay;
  });
  return (
    <Overlay phase={overlay.phase} duration={100} accessibilityLabel={name} onCancel={() => void overlay.hide()}>
      <Pressable role="button">
        <Text>{name}'s button</Text>
      </Pressable>
    </Overlay>
  );
}

async function open(...names: string[]) {
  const controls: Record<string, Controls> = {};
  renderThemed(
    <View>
      <TextInput aria-label="Field" />
      {names.map((name) => (
        <Dialog key={name} name={name} controls={controls} />
      ))}
    </View>,
  );
  await page.getByLabelText("Field").click();
  // One dialog has the focus before the next one opens, so the last name is the newest dialog.
  for (const name of names) {
    await controls[name]?.show();
    await expect.element(page.getByRole("dialog", { name })).toHaveFocus();
  }
  return controls;
}

test("the focus stays in the newest dialog, and returns when the last has closed, whatever the order", async () => {
  const controls = await open("First", "Second");
  for (let presses = 0; presses < 4; presses += 1) {
    await userEvent.keyboard("{Tab}");
    // A button is recognised by its text. The field has no text content, so its label is used.
    expect(["First's button", "Field"]).not.toContain(
      document.activeElement?.textContent || document.activeElement?.ariaLabel,
    );
  }
  // The older dialog goes first. The second is still open, so focusing the field by script must
  // fail.
  await controls.First?.hide();
  page.getByLabelText("Field").element().focus();
  await expect.element(page.getByLabelText("Field")).not.toHaveFocus();
  await controls.Second?.hide();
  await userEvent.click(page.getByLabelText("Field"));
  await expect.element(page.getByLabelText("Field")).toHaveFocus();
});

test("the back key reaches nothing behind a dialog", async () => {
  const behind = vi.fn(() => true);
  const remove = addBackHandler(behind);
  const { Only } = await open("Only");
  await userEvent.keyboard("{Escape}{Escape}");
  expect(behind).not.toHaveBeenCalled();
  // Starts no second closing; it waits for one that is still under way.
  await Only?.hide();
  await expect.element(page.getByRole("dialog")).not.toBeInTheDocument();
  await userEvent.keyboard("{Escape}");
  expect(behind).toHaveBeenCalledOnce();
  // The handler was added outside React, so unmounting would not remove it.
  remove();
});

test("a dialog that is closed from two sides tells one of them, and both know when it has gone", async () => {
  const { Only } = await open("Only");
  const reports: string[] = [];
  const gone = () => reports.push(page.getByRole("dialog").query() ? "shown" : "gone");
  // The first call closes, and its report is the first entry. The second finds the closing under
  // way: its own report is dropped, but its promise waits for the same end, and then adds the
  // second entry.
  await Promise.all([Only?.hide(gone), Only?.hide(gone).then(gone)]);
  // Nothing is open any more, so this report isn't called and the count stays at two.
  await Only?.hide(gone);
  expect(reports).toEqual(["gone", "gone"]);
});
