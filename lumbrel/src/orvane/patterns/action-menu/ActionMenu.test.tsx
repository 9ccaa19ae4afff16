/*
 * Tests the action menu in a real browser: how it closes and when an action runs, that it fits a
 * low screen, where its card lies, and which dividers part its rows. Each test renders an
 * ActionMenu, opens it through its trigger and looks at the card by its test identifier.
 */
import { delay, range } from "es-toolkit";
import { Text, View } from "react-native";
import { afterEach, expect, onTestFinished, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { type PlatformVariant, setPlatformVariant } from "~/platform/device";
import { OrvaneIcons } from "../../foundation/icon";
import { ActionMenu } from "./ActionMenu";
import { MenuTriggerButton } from "./MenuTriggerButton";
import { foldingTime } from "./PopupMenu";

// Tests below set the platform for the whole module; without this, it would carry over to the next
// test.
afterEach(() => setPlatformVariant());

/**
 * A locator looks the card up anew at each use, so it can be shared before any card exists.
 */
const card = page.getByTestId("action-menu-renderer");

test("a row does what it is for when the menu has gone; all other ways out do nothing", async () => {
  const heard: string[] = [];
  const actionItems = ["Edit", "Delete"].map((text) => ({
    text,
    Icon: OrvaneIcons.Edit,
    // Notes whether the card is still there at the moment the action runs.
    onPress: () => void heard.push(`${text}, ${card.query() ? "shown" : "gone"}`),
  }));
  renderThemed(<ActionMenu itemGroups={[{ actionItems }]} menuTrigger={<Text>Actions</Text>} />);
  // Escape, a press on the backdrop away from the card, and a double click on a row, whose second
  // click must not run the action again.
  const waysOut = [
    () => userEvent.keyboard("{Escape}"),
    () => userEvent.click(page.getByRole("button", { name: "Close menu" }), { position: { x: 380, y: 800 } }),
    () => page.getByText("Delete").dblClick(),
  ];
  // The same menu is used throughout, so each way out must also leave it fit to open again.
  for (const leave of waysOut) {
    await page.getByRole("button", { name: "Actions" }).click();
    await expect.element(card).toBeVisible();
    await leave();
    await expect.element(card).not.toBeInTheDocument();
  }
  // A single entry shows that the first two ways ran nothing and the double click ran once.
  expect(heard).toEqual(["Delete, gone"]);
});

test("the last of many actions can be reached on a low screen", async () => {
  // Registered before the change, so that the viewport is restored even if the test fails.
  onTestFinished(() => page.viewport(390, 844));
  await page.viewport(844, 390);
  const chosen = vi.fn();
  // Numbers 0 to 13. At 48 points a row, they need more than the 390 that the screen has.
  const actionItems = range(14).map((number) => ({
    text: `Action ${number}`,
    Icon: OrvaneIcons.Edit,
    onPress: () => chosen(number),
  }));
  renderThemed(<ActionMenu itemGroups={[{ actionItems }]} menuTrigger={<Text>Actions</Text>} />);
  await page.getByText("Actions").click();
  await page.getByText("Action 13").click();
  await expect.poll(() => chosen.mock.calls).toEqual([[13]]);
});

test("an action doesn't run when the screen with its menu has gone meanwhile", async () => {
  const onPress = vi.fn();
  const { rerender } = renderThemed(
    <ActionMenu
      itemGroups={[{ actionItems: [{ text: "Delete", Icon: OrvaneIcons.Delete, onPress }] }]}
      menuTrigger={<Text>Actions</Text>}
    />,
  );
  await page.getByText("Actions").click();
  await page.getByText("Delete").click();
  // Removes the menu while it is still closing, before its action is due.
  rerender(<Text>Another screen</Text>);
  await expect.element(page.getByText("Another screen")).toBeVisible();
  // 450 ms, longer than the 300 that ActionMenu gives its overlay, so a late action would have
  // shown up by now.
  await delay(3 * foldingTime);
  expect(onPress).not.toHaveBeenCalled();
});

test("the card lies on the screen, with its right edge at a button near the screen's", async () => {
  setPlatformVariant("android");
  const actionItems = [{ text: "Edit", Icon: OrvaneIcons.Edit, onPress: () => {} }];
  renderThemed(
    <View style={{ alignItems: "flex-end", margin: 10 }}>
      <ActionMenu itemGroups={[{ actionItems }]} menuTrigger={MenuTriggerButton} />
    </View>,
  );
  await page.getByRole("button", { name: "menu action icon" }).click();
  // The screen is 390 wide and the margin 10, so the button ends at 380 and so must the card. Its
  // height is one row of 48 and a padding of 8 above and below.
  await expect
    .poll(() => card.query()?.getBoundingClientRect())
    .toMatchObject({ y: 58, right: 380, width: 231, height: 64 });
});

// Rows within a group are parted on iOS only. Groups are parted on both, but only before the
// second and before the last, so four groups have two separators.
test.each<[PlatformVariant, number[], string[]]>([
  ["ios", [2], ["Divider"]],
  ["android", [2], []],
  ["ios", [1, 1], ["ios-divider"]],
  ["android", [1, 1, 1], ["android-divider", "android-divider"]],
  ["android", [1, 1, 1, 1], ["android-divider", "android-divider"]],
])("on %s, groups of %j rows are kept apart by %j", async (variant, sizes, expected) => {
  setPlatformVariant(variant);
  const itemGroups = sizes.map((size, group) => ({
    actionItems: Array.from({ length: size }, (_, row) => ({
      text: `Row ${group}-${row}`,
      Icon: OrvaneIcons.Edit,
      onPress: () => {},
    })),
  }));
  renderThemed(<ActionMenu itemGroups={itemGroups} menuTrigger={<Text>Actions</Text>} />);
  await page.getByText("Actions").click();
  await expect.element(page.getByText("Row 0-0")).toBeVisible();
  // Matching "ivider" finds "Divider" and "ios-divider" alike, whatever the case of the D.
  const dividers = card.element().querySelectorAll("[data-testid$=ivider]");
  expect([...dividers].map((divider) => divider.getAttribute("data-testid"))).toEqual(expected);
});
