/*
 * Drives the picker in a browser to check where its choices open, what it reports and when it
 * calls a choice missing. A small wrapper plays the form: it holds the selected id, passes it back
 * to the picker and forwards each report to a spy.
 */
import { type ComponentProps, useState } from "react";
import { expect, test, vi } from "vitest";
import { page, userEvent } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { PickerInputField, PickerInputFieldMode } from "./PickerInputField";

const { Modal, Popup, Auto } = PickerInputFieldMode;

/**
 * Ids and labels count from 0, so two choices are "Choice 0" and "Choice 1".
 */
const choices = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ id: `id-${index}`, label: `Choice ${index}` }));

type Props = Partial<ComponentProps<typeof PickerInputField>>;

/**
 * The selectedItem passed in is only the starting value. The wrapper's own state comes after the
 * spread and so wins over it.
 */
function Picker({ onItemSelected, ...props }: Props) {
  const [selected, setSelected] = useState(props.selectedItem);
  return (
    <PickerInputField
      label="Budget"
      {...props}
      selectedItem={selected}
      onItemSelected={(id) => {
        setSelected(id);
        onItemSelected?.(id);
      }}
    />
  );
}

const field = page.getByTestId("picker-input-field");
const menu = page.getByRole("dialog", { name: "Menu" });
/**
 * The sheet takes its name from the picker's label, which is how the tests tell it from the menu.
 */
const sheet = page.getByRole("dialog", { name: "Budget" });
const sections = [{ key: "All", data: choices(2) }];

// Ten and eleven choices lie on either side of the limit. The last row shows that sections go to
// the sheet even when a menu is asked for.
test.each<[string, Props, typeof menu]>([
  ["10 choices", { items: choices(10), mode: Auto }, menu],
  ["11 choices", { items: choices(11) }, sheet],
  ["11 choices for which a menu is asked", { items: choices(11), mode: Popup }, menu],
  ["2 choices for which a sheet is asked", { items: choices(2), mode: Modal }, sheet],
  ["sections", { sections, mode: Popup }, sheet],
])("%s: one press opens, one chooses, and leaving changes nothing", async (_, props, place) => {
  const told = vi.fn();
  renderThemed(<Picker {...props} onItemSelected={told} />);
  await field.click();
  await expect.element(place).toBeVisible();
  await userEvent.keyboard("{Escape}");
  await expect.element(place).not.toBeInTheDocument();
  await expect.element(field).toHaveAttribute("aria-expanded", "false");
  expect(told).not.toHaveBeenCalled();

  await field.click();
  // A double click would report twice if the list still took presses after the first. The exact
  // name matters with eleven choices, where "Choice 1" would otherwise match "Choice 10" too.
  await place.getByRole("radio", { name: "Choice 1", exact: true }).dblClick();
  await expect.element(place).not.toBeInTheDocument();
  await expect.element(page.getByTestId("picker-value")).toHaveTextContent("Choice 1");
  expect(told.mock.calls).toEqual([["id-1"]]);

  // Opening once more proves that the new choice came back to the list as the checked one.
  await field.click();
  await expect.element(place.getByRole("radio", { checked: true })).toHaveTextContent("Choice 1");
});

test("a missing choice is told only where one is required, until it is made", async () => {
  const { rerender } = renderThemed(<Picker items={choices(2)} required={false} forceValidation />);
  await expect.element(page.getByText("Budget (Optional)")).toBeVisible();
  expect(page.getByRole("alert").query()).toBeNull();
  // Leaving out required makes the choice required again, so the same empty picker now shows its
  // error.
  rerender(<Picker items={choices(2)} forceValidation />);
  await expect.element(page.getByRole("alert")).toHaveTextContent("Required field");
  // Presses the trigger inside the box this time, which opens the menu just as the row does.
  await page.getByTestId("selection-menu-trigger").click();
  await menu.getByText("Choice 0").click();
  await expect.element(page.getByRole("alert")).not.toBeInTheDocument();
});
