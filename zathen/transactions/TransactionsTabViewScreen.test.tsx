/*
 * Runs the transactions screen in a browser as different signed-in people and checks which lists
 * they find, the order of days, selecting, and reloading. The later tests change purchases
 * directly in the sandbox's store, then visit another app and come back, after which the screen is
 * expected to show the new data. Much is polled, because lists and rows arrive bit by bit.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { formatUsCurrency } from "~/lumbrel/src";
import { visitAnotherApp } from "~/testing/otherApp";
import { button, shown } from "~/testing/screen";
import * as routes from "./routes";
import { TransactionsTabViewScreen } from "./TransactionsTabViewScreen";

type Screen = Parameters<typeof TransactionsTabViewScreen>[0];

async function openAs(email: string, props: Screen = {}) {
  const phone = await openSignedInPhone(email);
  await openCoreApp(<TransactionsTabViewScreen {...props} />, routes);
  // Until it is known which lists there are, there is a search bar already.
  await expect.element(page.getByTestId(/^(your|assistant|all) transactions$/).first()).toBeVisible();
  return phone;
}

/**
 * Gives the text of each tab, with " *" after the selected one, or an empty list where there are
 * no tabs.
 */
const tabs = () =>
  page
    .getByRole("tab")
    .elements()
    .map((tab) => tab.textContent + (tab.getAttribute("aria-selected") === "true" ? " *" : ""));

test("an employee sees their own purchases alone, by day, the newest first", async () => {
  await openAs("member@corvena.test");
  await expect.element(page.getByRole("button", { name: /^Copper Gull Coffee ?Pending/ }).first()).toBeVisible();
  expect(tabs()).toEqual([]);
  // Headings that aren't dates parse to NaN, which the filter on Boolean removes below.
  const days = () =>
    page
      .getByRole("heading")
      .elements()
      .map((day) => Date.parse(day.textContent));
  await expect.poll(() => days().filter(Boolean).length).toBeGreaterThan(3); // the rows are drawn a few at a time
  const dates = days().filter(Boolean);
  expect(dates).toEqual(dates.toSorted((one, other) => other - one));
});

// The second case shows that opening the screen with filters selects "All", where the same person
// otherwise starts at "Mine".
test.each([
  ["admin@corvena.test", {}, ["Mine *", "All"]],
  ["admin@corvena.test", { filters: { isLocked: true } }, ["Mine", "All *"]],
  ["assistant@corvena.test", {}, ["Mine *", "Assistant"]],
])("%s, who opens it with %o, finds the lists %j", async (email, props, found) => {
  await openAs(email, props);
  await expect.poll(tabs).toEqual(found);
});

test("what was selected stays selected through a search, and is counted and added up as a whole", async () => {
  const { sandbox } = await openAs("admin@corvena.test");
  await page.getByRole("tab", { name: "All" }).click();
  await button("more actions").click();
  await button("Select Transactions...").click();
  await shown("0 selected");

  const row = (merchant: string) => page.getByRole("checkbox", { name: merchant }).first();
  // Reads the amount at the end of a row as cents, so "$54.00" gives 5400. It fits amounts below a
  // thousand: a comma would make it NaN.
  const centsOf = (merchant: string) =>
    Number(/\$(.+)$/.exec(row(merchant).element().textContent)![1]!.replace(".", ""));
  await row("Hopalong Cabs").click();
  await shown(`Total ${formatUsCurrency(centsOf("Hopalong Cabs"))}`);
  // Changes every purchase of this merchant, so it doesn't matter which of them the first row was.
  // At 6000 cents, the selected one must then add up to $60.00.
  const rides = sandbox.store.all("Transaction").filter(({ merchantName }) => merchantName?.startsWith("HOPALONG"));
  for (const ride of rides) ride.amount = 6000; // the hold was smaller
  visitAnotherApp();
  await shown("Total $60.00");

  await page.getByRole("searchbox").last().fill("copper");
  // The selected ride is no longer in the list, yet it has to go on counting: the total below is
  // its 6000 cents plus those of the coffee.
  await expect.element(row("Hopalong Cabs")).not.toBeInTheDocument();
  await row("Copper Gull Coffee").click();
  await shown("2 selected");
  await shown(`Total ${formatUsCurrency(6000 + centsOf("Copper Gull Coffee"))}`);

  await button("Cancel").first().click();
  await expect.element(page.getByRole("checkbox").first()).not.toBeInTheDocument();
  await shown("Transactions");
});

test("whoever is far down stays there when the list is loaded anew, and doesn't meet what has left it", async () => {
  const { sandbox } = await openAs("admin@corvena.test", { filters: { isLocked: false } });
  const list = page.getByTestId("all transactions");
  // Returns where the list really is, since a browser stops at the end of the content. Asking for
  // 8000 gives less until enough rows are loaded, so the wait below repeats it until the position
  // is reached.
  const scrollTo = (top: number) => {
    list.element().scrollTop = top;
    return list.element().scrollTop;
  };
  await vi.waitFor(() => expect(scrollTo(8000)).toBe(8000)); // on the third page
  const newest = page.getByTestId(/^all transactions .* 0$/).first();
  // The screen is filtered to purchases that aren't locked, so locking these makes them leave the
  // list, also from pages above the current position.
  for (const purchase of sandbox.store.all("Transaction")) {
    if (purchase.cleanedMerchantName === "Copper Gull Coffee") purchase.isLocked = true;
  }
  visitAnotherApp();
  await expect.element(newest).toBeVisible();
  expect(Math.abs(list.element().scrollTop - 8000)).toBeLessThan(200); // the rows that left moved it a little
  // Back at the top, where these purchases stood before, another merchant's row shows that the
  // list is drawn, so finding none of the locked ones means something.
  scrollTo(0);
  await expect.element(page.getByText("Fold & Quill").first()).toBeVisible();
  await expect.poll(() => page.getByText("Copper Gull Coffee").elements().length).toBe(0);
});
