/*
 * Tests the home screen as a whole, in a browser and against a sandbox that stands in for the
 * server. Each test signs somebody in, opens the screen and then changes the sandbox's store or
 * the answer to a query. What the page shows afterwards is the measure, and for a card also its
 * state in the store. The texts of the greeting are tested apart, without a page.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { buy } from "~/sandbox/transactions/buy";
import { drag } from "~/testing/drag";
import { visitAnotherApp } from "~/testing/otherApp";
import { button, shown } from "~/testing/screen";
import { setCustomerSupport, setFeatureFlagsService } from "../configuration/registries";
import { openCoreApp } from "../core/testing/openCoreApp";
import { greeting } from "./GreetingBanner";
import { HomeScreen } from "./HomeScreen";

type Phone = Awaited<ReturnType<typeof openSignedInPhone>>;

async function openHomeOf(email: string, prepare?: (phone: Phone) => void) {
  setCustomerSupport({ updateUser: async () => {} });
  setFeatureFlagsService({ fetchFlags: async (defaults) => defaults });
  const phone = await openSignedInPhone(email);
  const { sandbox } = phone;
  // Runs after the sign-in but before the screen opens, so that altered answers are in place for
  // its first queries.
  prepare?.(phone);
  await openCoreApp(<HomeScreen />);
  return sandbox.store;
}

const card = page.getByTestId("physical-card");
const cardTells = (text: string) => expect.element(card.getByText(text)).toBeVisible();

test("somebody who comes back to the page sees what has changed meanwhile", async () => {
  const store = await openHomeOf("member@corvena.test");
  await shown("Budgets assigned (4)");
  await cardTells("$322.01");
  // The amount is in cents: 322.01 less 12.01 leaves the 310.00 expected below.
  buy(store, store.entity("Card", 3), { amount: 1_201 });
  // Nothing tells the page of the purchase. Leaving the app and coming back is what makes it load
  // again.
  visitAnotherApp();
  await cardTells("$310.00");
});

test("what was spent is unknown, and not nothing, where it has failed", async () => {
  await openHomeOf("member@corvena.test", ({ meet }) => {
    meet("CardWidgetQuery", async (answer) => {
      const { data } = await (await answer()).json();
      // The true answer is changed in one field, and the error's path names that field. This is
      // how GraphQL tells a value that failed from one that is simply null.
      data.currentUser.activeUserAllocation.totalSpendForPeriod = null;
      const path = ["currentUser", "activeUserAllocation", "totalSpendForPeriod"];
      return Response.json({ data, errors: [{ message: "lost", path }] });
    });
  });
  // One lost field mustn't take the rest of the card with it.
  await cardTells("$322.01");
  await expect.element(card.getByText("–", { exact: true })).toBeVisible();
});

test.each(["count", "type"])("nobody seems to have done all where the %s of what waits has failed", async (field) => {
  await openHomeOf("member@corvena.test", ({ meet }) => {
    meet("ToDoWidgetQuery", async (answer) => {
      const { data } = await (await answer()).json();
      const toDo = data.currentUser.toDo.map((waits: object) => ({ ...waits, [field]: null }));
      const errors = toDo.map((_: unknown, row: number) => ({
        message: "lost",
        path: ["currentUser", "toDo", row, field],
      }));
      return Response.json({ data: { currentUser: { ...data.currentUser, toDo } }, errors });
    });
  });
  await shown("Your to-do list could not be loaded.");
});

test("whoever pulls the page down sees whether they are still restricted", async () => {
  const store = await openHomeOf("otis@harbourlane.test");
  const banner = page.getByText("Your permissions are restricted.");
  await expect.element(banner).toBeVisible();
  // Changed behind the page's back once the banner is visible, so it can't vanish before the pull
  // has loaded the restrictions again.
  Object.assign(store.entity("User", 14), { frozen: false, frozenReason: null });
  const letGo = await drag(page.getByText("Budgets assigned").element(), 40, 200);
  letGo();
  await expect.element(banner).not.toBeInTheDocument();
});

test("the administrator of a frozen company isn't told that an administrator froze their card", async () => {
  await openHomeOf("overdue@corvena.test");
  await cardTells("Your card is frozen because your company's account is frozen.");
});

test("a card that its owner froze can pay again", async () => {
  const store = await openHomeOf("member@corvena.test");
  await cardTells("$322.01");
  // With the order canceled no new card is on its way, so one press is enough and no question
  // comes up. The next test leaves the order as it is.
  store.entity("CardOrder", 2).status = "CANCELED"; // nothing takes its place
  Object.assign(store.entity("Card", 3), { frozen: true, frozenReason: "FROZEN_BY_OWNER" });
  visitAnotherApp();
  await cardTells("Frozen");
  await button("Unfreeze card").click();
  await shown("Card unfrozen. You can spend with it!");
  await expect.element(card.getByText("Frozen")).not.toBeInTheDocument();
  expect(store.entity("Card", 3).frozen).toBe(false);
});

test("a card that is being replaced may be lost, and pays again only after a question", async () => {
  const store = await openHomeOf("member@corvena.test");
  // `Object.assign` returns the store's own card, so the checks below see its current state. The
  // name hides the locator `card` from above within this test.
  const card = Object.assign(store.entity("Card", 3), { frozen: true, frozenReason: "FROZEN_BY_OWNER" });
  visitAnotherApp();
  await button("Unfreeze card").click();
  await shown("A new card replaces this one. Unfreeze it only if it isn't lost or stolen.");
  // The first press has only raised the question; the card must still be frozen.
  expect(card.frozen).toBe(true);
  // The button that confirms has the same label as the one on the card, and comes after it on the
  // page.
  await button("Unfreeze card").last().click();
  await shown("Card unfrozen. You can spend with it!");
  expect(card.frozen).toBe(false);
});

// The hours lie on the limits between the parts of the day. An empty name and a missing one both
// leave out the comma and the second line.
test.each([
  [0, "Ada", "Good morning,\nAda"],
  [11, "", "Good morning"],
  [12, "Ada", "Good afternoon,\nAda"],
  [18, null, "Good evening"],
])("at %i o'clock", (hour, name, expected) => expect(greeting(hour, name)).toBe(expected));
