/*
 * Checks how the footer bar divides its width among its buttons and how further actions are
 * reached. The first test measures a lone button and then renders the same bar again with a second
 * one. The other opens the menu and picks an action from it.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { OrvaneIcons } from "../../foundation/icon";
import { FooterActionBar, SecondaryActionButtonVariant } from "./FooterActionBar";

const nothing = () => {};
const widthOf = (testID: string) => page.getByTestId(testID).element().getBoundingClientRect().width;

test("a lone button has the width of the bar, two share it", async () => {
  const save = { title: "Save", onPress: nothing };
  // An empty list of actions must not bring up a more button, hence the single button expected
  // below.
  const { rerender } = renderThemed(
    <FooterActionBar primaryActionButton={save} moreActionButton={{ moreActions: [] }} />,
  );
  await expect.element(page.getByRole("button", { name: "Save" })).toBeVisible();
  expect(page.getByRole("button").elements()).toHaveLength(1);
  // 390 - 32 - 48 = 310.
  expect(widthOf("primaryActionButtonTestID")).toBe(390 - 2 * 16 - 2 * 24);
  const remove = { title: "Delete", variant: SecondaryActionButtonVariant.Danger, onPress: nothing };
  rerender(<FooterActionBar primaryActionButton={save} secondaryActionButton={remove} />);
  await expect.element(page.getByRole("button", { name: "Delete" })).toBeVisible();
  // Half of 390 - 32 is 179 for the secondary button; the primary one measures 48 less, 131.
  expect(widthOf("secondaryActionButtonTestID")).toBe((390 - 2 * 16) / 2);
  expect(widthOf("primaryActionButtonTestID")).toBe((390 - 2 * 16) / 2 - 2 * 24);
});

test("further actions are behind the more button", async () => {
  const archive = vi.fn();
  renderThemed(
    <FooterActionBar
      primaryActionButton={{ title: "Save", onPress: nothing }}
      moreActionButton={{ moreActions: [{ text: "Archive", Icon: OrvaneIcons.Archive, onPress: archive }] }}
    />,
  );
  await page.getByRole("button", { name: "More actions" }).click();
  await page.getByRole("button", { name: "Archive" }).click();
  // Waits, as the action need not have run by the time the click returns.
  await vi.waitFor(() => expect(archive).toHaveBeenCalledOnce());
});
