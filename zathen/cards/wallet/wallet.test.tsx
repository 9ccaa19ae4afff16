/*
 * Drives the wallet in a browser against a sandboxed demo company, whose store the tests change
 * directly. The helper signs in, lets the test prepare the data and then opens the app on the
 * wallet, so the first queries already see the changes. The numbers given to store.entity name
 * demo records: Card 22, for one, is the card labelled "Stock footage".
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openScreen } from "~/app/core/navigation";
import { currentRoute, openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { drag } from "~/testing/drag";
import { button, shown } from "~/testing/screen";
import * as routes from "../routes";

/** Opens Mina's wallet once her demo company is as the test wants it. */
async function openWallet(prepare: (phone: Awaited<ReturnType<typeof openSignedInPhone>>) => void = () => {}) {
  const phone = await openSignedInPhone();
  prepare(phone);
  await openCoreApp(null, routes);
  openScreen("walletScreen");
  return phone;
}

const card = (name: string | RegExp) => page.getByRole("button", { name });

test("a tapped card opens, whatever the wallet leaves out before it", async () => {
  const { sandbox } = await openWallet(({ sandbox: { store } }) => {
    const budget = store.entity("Budget", 2);
    const user = store.entity("User", 3);
    const hidden = store.add("Card", {
      user,
      budget,
      company: user.company,
      name: "A",
      materialType: "VIRTUAL",
      fundType: "BUDGET",
    });
    store.add("UserAllocation", {
      budget,
      user,
      card: hidden,
      isSingleCardBudget: true,
      budgetPeriod: budget.activeBudgetPeriod,
    });
  });
  await card("Stock footage").click();
  await expect.element(page.getByTestId("card number")).toHaveTextContent(sandbox.store.entity("Card", 22).lastFour!);
  expect(card("Untitled Card").elements()).toEqual([]);
});

test("cards that are scrolled away gather at both ends, and the next ones are loaded", async () => {
  await openWallet(({ sandbox: { store } }) => {
    const user = store.entity("User", 3);
    // Adds sixty cards, 10 to 69, whose names sort alike as text and as numbers. They exceed the
    // page size of 30, so the later ones have to be fetched.
    for (let number = 10; number < 70; number += 1) {
      store.add("Card", { user, company: user.company, name: `Merchant ${number}`, materialType: "VIRTUAL" });
    }
  });
  await shown("Merchant 12");
  const list = page.getByTestId("list").element();
  const edgesOf = (name: string) => card(name).element().getBoundingClientRect().top - list.getBoundingClientRect().top;
  // Measured up from the list's lower edge: the tops of these two cards lie 30 and 22 pixels above
  // it, 8 apart.
  expect(["Merchant 37", "Merchant 38"].map((name) => list.clientHeight - edgesOf(name))).toEqual([30, 22]);
  // Loading a page makes the list longer, so each attempt scrolls to the end as it is by then,
  // until the awaited card is rendered.
  await vi.waitFor(() => {
    list.scrollTop = list.scrollHeight;
    expect(card("Type library").elements()).toHaveLength(1);
  });
  // At the upper end the cards lie 8 pixels apart as well, the first of these 10 below the list's
  // edge.
  expect(["Location scouting", "Merchant 10", "Merchant 11"].map(edgesOf)).toEqual([10, 18, 26]);
  // Of the sixty added cards fewer than 25 may be in the document, so the stack mustn't keep them
  // all rendered.
  expect(card(/^Merchant/).elements().length).toBeLessThan(25);
});

test("who isn't frozen any more finds their cards again by a pull", async () => {
  const { sandbox } = await openWallet(({ sandbox: { store } }) => {
    store.entity("User", 3).frozen = true;
  });
  const heading = page.getByRole("heading", { name: "Your permissions are restricted" });
  await expect.element(heading).toBeVisible();
  // Changed in the store alone: the open app goes on showing the restricted state until the pull
  // asks again.
  sandbox.store.entity("User", 3).frozen = false;
  const letGo = await drag(heading.element(), 50, 100, 200);
  letGo();
  await shown("Stock footage");
});

test("a long press on a card freezes it in the wallet", async () => {
  await openWallet();
  // The delay holds the press for 700 milliseconds, which has to be long enough to count as a long
  // press.
  await card("Stock footage").click({ delay: 700 });
  await button("Freeze Card").click();
  await expect.element(card("Stock footage")).toHaveTextContent("Frozen");
  expect(currentRoute()).toBe("walletScreen");
});

test("nobody is sent to spend with an expired card that they unfreeze", async () => {
  await openWallet(({ sandbox: { store } }) => {
    Object.assign(store.entity("Card", 24), { frozen: true, frozenReason: "FROZEN_BY_OWNER" });
  });
  await card("Prop auction").click({ delay: 700 });
  await button("Unfreeze Card").click();
  // The anchors rule out further text after the sentence, which a plain string would let through.
  await expect.element(page.getByRole("alert")).toHaveTextContent(/^Card unfrozen\.$/);
});
