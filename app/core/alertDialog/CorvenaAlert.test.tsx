/*
 * Drives the alert dialog in a real browser, from the call that opens it to the route that is left
 * afterwards. Each test starts from a freshly opened app, and most look at moments when a dialog
 * is closing while something else happens. The noted presses carry the current route, which shows
 * whether a callback ran before or after the dialog had gone.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { button } from "~/testing/screen";
import { FilePicker } from "../filePicker/FilePicker";
import { currentRoute, openCoreApp } from "../testing/openCoreApp";
import { CorvenaAlert } from "./CorvenaAlert";

beforeEach(() => openCoreApp());

/** Notes each press, and the screen that somebody is then on. */
function buttonsThatNote() {
  const heard: string[] = [];
  const onPress = (text: string) => () => heard.push(`${text} on ${currentRoute()}`);
  return { heard, choices: ["Freeze", "Keep"].map((text) => ({ text, onPress: onPress(text) })) };
}

test("an impatient press answers once, when the dialog is gone", async () => {
  const { heard, choices } = buttonsThatNote();
  expect(CorvenaAlert("Freeze it?", () => "Nobody can pay with it.", choices)).toBe(true);
  await expect.element(page.getByText("Nobody can pay with it.")).toBeVisible();
  // The second click lands while the dialog is closing; without the guard in the dialog, the list
  // would hold two entries.
  await button("Freeze").dblClick();
  await vi.waitFor(() => expect(heard).toEqual(["Freeze on screen"]));
  await expect.element(page.getByText("Freeze it?")).not.toBeInTheDocument();
});

test("an alert that comes while another one closes is shown as well", async () => {
  const { heard, choices } = buttonsThatNote();
  CorvenaAlert("Freeze it?", undefined, choices);
  await button("Freeze").click();
  // This reuses the route of the dialog that is still closing, which must then show itself again
  // instead of going back.
  CorvenaAlert("The upload failed");
  await vi.waitFor(() => expect(heard).toHaveLength(1));
  await expect.element(page.getByText("The upload failed")).toBeVisible();
  await button("Ok").click();
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
});

test("a sheet that opens while a dialog closes stays open", async () => {
  CorvenaAlert("The upload failed");
  await button("Ok").click();
  // The sheet opens above the leaving dialog, whose own way back must not take the sheet with it.
  // Cancel can be pressed below only if the sheet survived.
  void FilePicker.getFile();
  await expect.element(page.getByText("The upload failed")).not.toBeInTheDocument();
  await button("Cancel").click();
  await vi.waitFor(() => expect(currentRoute()).toBe("screen"));
});

test("the back key takes the way out, but not one that can't be undone", async () => {
  const { heard, choices } = buttonsThatNote();
  // A lone button keeps its destructive style, so Escape finds nothing that it may answer.
  CorvenaAlert("Delete it?", undefined, [{ ...choices[0]!, style: "destructive" }]);
  await expect.element(button("Freeze")).toBeVisible();
  await userEvent.keyboard("{Escape}");
  CorvenaAlert("Freeze it?", undefined, choices); // the open dialog asks this now
  await expect.element(button("Keep")).toBeVisible();
  expect(page.getByText("Delete it?").query()).toBeNull();
  expect(heard).toEqual([]);
  await userEvent.keyboard("{Escape}");
  // Keep was given no style, but as the last of two buttons it counts as cancel, and so Escape
  // presses it.
  await vi.waitFor(() => expect(heard).toEqual(["Keep on screen"]));
});

test("an alert without buttons can be closed", async () => {
  CorvenaAlert("Oh no", "Looks like we had some trouble uploading your file.");
  await button("Ok").click();
  await expect.element(page.getByText("Oh no")).not.toBeInTheDocument();
});
