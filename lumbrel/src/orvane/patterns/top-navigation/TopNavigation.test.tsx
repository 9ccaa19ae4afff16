/*
 * Checks the navigation bar in a browser: that the keyboard is put away before a press handler
 * runs, where long labels are cut, which buttons each variant shows and that the title keeps clear
 * of the top inset.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { renderThemed } from "~/lumbrel/testing/renderThemed";
import { OrvaneIcons } from "../../foundation/icon";
import { NavBarActionType } from "./NavBarActionItem";
import { NavBarVariant, TopNavigation } from "./TopNavigation";
import { TopNavigationNavIcon } from "./TopNavigationNavIcon";

/**
 * The label goes before the text, so an icon button is listed by its label and a text button by
 * what it shows, in the order of the page.
 */
const names = () =>
  page
    .getByRole("button")
    .elements()
    .map((button) => button.getAttribute("aria-label") ?? button.textContent);

test("whatever is pressed in the bar, the keyboard goes first", async () => {
  const events: string[] = [];
  // Notes at the moment of the press whether an input still has the focus, which is how the
  // browser shows that the keyboard is still wanted.
  const press = (name: string) => () =>
    void events.push(`${name}, ${document.activeElement?.matches("input") ? "typing" : "not typing"}`);
  const { Previous } = TopNavigationNavIcon;
  renderThemed(
    <>
      <TopNavigation
        navIconClicked={press("back")}
        actions={[
          { type: NavBarActionType.IconAction, icon: OrvaneIcons.Add, onPress: press("icon") },
          { type: NavBarActionType.TextAction, label: "Exactly fifteen", onPress: press("text") },
        ]}
      />
      <TopNavigation
        navBarVariant={NavBarVariant.Large}
        hideSearchBar
        actions={[
          { type: NavBarActionType.TextAction, label: "Sixteen or more.", onPress: press("disabled"), disabled: true },
        ]}
      />
      <Previous previousLabel="All the budgets of the company" onPress={press("previous")} />
    </>,
  );
  // A label of 15 characters stays whole, as "Exactly fifteen" does. "Sixteen or more." has 16, so
  // its first 15 are kept and three dots follow; "All the budgets of the company" is cut in the
  // same way.
  const labels = ["back arrow", "action icon", "Exactly fifteen", "Sixteen or more...", "All the budgets..."];
  await expect.poll(names).toEqual(labels);
  for (const name of labels) {
    // Puts the focus back into the search field before each press. The second bar hides its own
    // field, so there is only one to find.
    await page.getByRole("searchbox").click();
    // Without force the click would wait for the disabled button to become enabled.
    await page.getByRole("button", { name, exact: true }).click({ force: true });
  }
  // The disabled button was clicked as well, but its handler must not have run, so it is missing
  // here.
  expect(events).toEqual(["back", "icon", "text", "previous"].map((name) => `${name}, not typing`));
});

// The first bar is Inline by default and keeps its icon even when told not to show it; a Large bar
// has one only on request.
test.each([
  [{ showNavBarIcon: false }, ["back arrow"]],
  [{ navBarVariant: NavBarVariant.Large }, []],
  [{ navBarVariant: NavBarVariant.Large, showNavBarIcon: true }, ["back arrow"]],
])("a bar with %o has the buttons %o", async (props, expected) => {
  renderThemed(<TopNavigation title="Budgets" {...props} />, { insets: { top: 50 } });
  await expect.element(page.getByRole("heading", { name: "Budgets" })).toBeVisible();
  expect(names()).toEqual(expected);
  expect(page.getByText("Budgets").element().getBoundingClientRect().top).toBeGreaterThanOrEqual(50);
});
