/*
 * Drives the selector screens in a real browser against a sandbox backend, as somebody with the
 * app would. Each test opens a screen with mock setters or empty ones, searches and presses rows,
 * and then checks what was handed over or shown. The setup signs in and opens the app first, as
 * openScreen needs an app to open in. Some tests change the sandbox's store before they open a
 * screen, so that the query finds the changed data.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { button, shown } from "~/testing/screen";
import { BudgetFilterSelectorType } from "../appEnums";
import { openScreen } from "../navigation/openScreen";
import { currentRoute, openCoreApp } from "../testing/openCoreApp";

/**
 * Assigned anew before each test, so tests have to read it when they run and not while the file
 * loads.
 */
let sandbox: Awaited<ReturnType<typeof openSignedInPhone>>["sandbox"];
beforeEach(async () => {
  // The parentheses are needed: a statement that begins with a brace would be read as a block.
  ({ sandbox } = await openSignedInPhone("admin@corvena.test"));
  await openCoreApp();
});

const search = (text: string) => page.getByRole("searchbox").fill(text);
/**
 * Rows are checkboxes where several can be chosen. The category screen has radio buttons instead,
 * and its test looks for those.
 */
const row = (name: string) => page.getByRole("checkbox", { name });
/** The search has a button of that name too. */
const cancel = () => button("Cancel").first().click();
/**
 * Closing takes a moment, so this asks again until the route beneath the selector is the current
 * one.
 */
const left = () => vi.waitFor(() => expect(currentRoute()).toBe("screen"));

// The same choice is made three times and ended in a different way each time: by Cancel, by Done,
// and by Clear followed by Done.
test("people are found, chosen and handed over by Done alone", async () => {
  const setCurrentUsers = vi.fn();
  const currentUsers = [{ id: btoa("User:2"), displayName: "Mina Osei" }];
  const chooseNoah = async () => {
    openScreen("InsightsUsersSelector", { currentUsers, setCurrentUsers });
    // Done is disabled as long as the selection is the one the screen was opened with.
    await expect.element(button("Done")).toBeDisabled();
    await search("castellan");
    await row("Noah Castellan").click();
    await expect.element(page.getByTestId("user selected")).toHaveTextContent("Noah Castellan");
  };
  await chooseNoah();
  await cancel();
  await left();
  expect(setCurrentUsers).not.toHaveBeenCalled();

  // The mock setter stores nothing, so the screen opens with Mina alone again.
  await chooseNoah();
  await button("Done").click();
  await left();
  const noah = { id: expect.any(String), displayName: "Noah Castellan" };
  // Those chosen before come first and the new one after them. The count of one also shows that
  // the cancelled round added no call.
  expect(setCurrentUsers).toHaveBeenCalledExactlyOnceWith([...currentUsers, noah]);

  await chooseNoah();
  await button("Clear").click();
  // Nothing is left to clear, yet the caller hears of it only through Done.
  await expect.element(button("Clear")).toBeDisabled();
  await button("Done").click();
  await left();
  expect(setCurrentUsers).toHaveBeenLastCalledWith([]);
});

test("budgets stand below the names of their groups, and groups alone are offered as groups", async () => {
  const setCurrentBudgets = vi.fn();
  const open = (budgetFilterSelectorType: BudgetFilterSelectorType) =>
    openScreen("BudgetFilterSelector", { currentBudgets: [], setCurrentBudgets, budgetFilterSelectorType });
  open(BudgetFilterSelectorType.BUDGET);
  await search("lighthouse");
  // The search matches the budget's name, and the name of its group still stands above it.
  await expect.element(page.getByRole("heading", { name: "Productions" })).toBeVisible();
  await row("Lighthouse film").click();
  await button("Done").click();
  await left();
  // lastCall is the list of arguments, so the outer array is the call and the inner one the
  // budgets.
  expect(setCurrentBudgets.mock.lastCall).toMatchObject([[{ name: "Lighthouse film" }]]);

  open(BudgetFilterSelectorType.GROUP);
  await expect.element(row("Productions")).toBeVisible();
  // elements() doesn't wait, so the visible row has to be awaited first. A count of one shows that
  // no budget is offered beside the group.
  expect(page.getByRole("checkbox").elements()).toHaveLength(1);
});

test("cards are found by their digits, also deleted ones, and merchants by their beginning", async () => {
  const card = sandbox.store.all("Card").find(({ user }) => user?.displayName === "Mina Osei")!;
  // Set before the screen opens, so that the card is already deleted when the list is loaded.
  card.deleted = true;
  openScreen("InsightsCardsSelector", { currentCards: [], setCurrentCards() {} });
  await search(card.lastFour!);
  await shown(`${card.lastFour} – ${card.name}`);
  await cancel();
  await left();

  openScreen("InsightsMerchantsSelector", { currentMerchants: [], setCurrentMerchants() {} });
  await search("cop");
  await shown("Copper Gull Coffee");
  // The same merchant isn't found by a word from the middle of its name.
  await search("coffee");
  await shown("No merchants found.");
  // From here on every request fails. The next search uses a new text, so that its answer can't be
  // one that was loaded before.
  vi.mocked(fetch).mockRejectedValue(new TypeError("Failed to fetch"));
  await search("salt");
  await shown("We can't reach our servers");
});

test("a category is chosen by a press, and any of its values are found, also those of later pages", async () => {
  const project = sandbox.store.all("TagType").find(({ name }) => name === "Project")!;
  // Sixty values are more than two pages of 25, so a search among the loaded rows alone could miss
  // the one looked for.
  for (let number = 1; number <= 60; number += 1) {
    sandbox.store.add("TagValue", { tagType: project, value: `Reel ${number}`, deleted: false });
  }
  const setCurrentCustomCategory = vi.fn();
  const setCurrentCustomCategoryItems = vi.fn();
  // No current category is passed, which the screen takes as none chosen.
  openScreen("InsightsCustomCategorySelector", { setCurrentCustomCategory, setCurrentCustomCategoryItems });
  await page.getByRole("radio", { name: "Project" }).click();
  await left();
  const [currentCustomCategory] = setCurrentCustomCategory.mock.lastCall!;
  expect(currentCustomCategory).toMatchObject({ id: project.id, name: "Project" });

  // Studio is chosen from the start, so that pressing its row takes it away.
  const studio = sandbox.store.all("TagValue").find(({ value }) => value === "Studio")!;
  openScreen("InsightsCustomCategoryItemsSelector", {
    currentCustomCategory,
    currentCustomCategoryItems: [{ id: studio.id, value: "Studio" }],
    setCurrentCustomCategoryItems,
  });
  await search("reel 59");
  await row("Reel 59").click();
  await search("studio");
  await row("Studio").click();
  await button("Done").click(); // as many as before, but another one
  await left();
  // One added and one removed leave a single item. Done has to compare the items themselves to be
  // enabled here, as the count is still one.
  expect(setCurrentCustomCategoryItems).toHaveBeenLastCalledWith([{ id: expect.any(String), value: "Reel 59" }]);

  openScreen("InsightsCustomCategorySelector", {
    currentCustomCategory,
    setCurrentCustomCategory,
    setCurrentCustomCategoryItems,
  });
  // Clear hands over at once on this screen, with no Done to follow, and empties the items along
  // with the category.
  await button("Clear").click();
  expect(setCurrentCustomCategory).toHaveBeenLastCalledWith(null);
  expect(setCurrentCustomCategoryItems).toHaveBeenLastCalledWith([]);
});
