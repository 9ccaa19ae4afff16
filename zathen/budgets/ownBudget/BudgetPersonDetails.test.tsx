/*
 * Runs the person's budget screen in a browser against a sandbox backend and compares what it
 * shows with what the sandbox's store holds. Most of it is about returning funds: pressing twice,
 * amounts that change while the question is open, and an answer that is lost on the way. The
 * others cover what different readers of a vendor card find, an owner stepping down, and the chart
 * on a low phone. Each test signs in first and then opens the screen, as the screen needs a
 * session.
 */
import { Text } from "react-native";
import { expect, onTestFinished, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { activeAllocation } from "~/sandbox/budgets/allocations";
import { amountsOf, balanceOf } from "~/sandbox/budgets/amounts";
import { setFunds } from "~/sandbox/budgets/money";
import { addMember } from "~/sandbox/budgets/roles";
import { buy } from "~/sandbox/transactions/buy";
import { button, shown } from "~/testing/screen";
import { setBudgetsBoundary } from "../boundary";
import * as routes from "../routes";
import { BudgetPersonDetails } from "./BudgetPersonDetails";

/** What somebody has of the studio's budget, before themselves: Mina, if nobody else is named. */
async function openOwnFunds(email = "member@corvena.test", userNumber = 3) {
  // The address signs somebody in while the number finds their allocation in the store. A caller
  // who names another person has to change both together.
  const { sandbox } = await openSignedInPhone(email);
  const { store } = sandbox;
  const budget = store.entity("Budget", 1);
  const allocation = activeAllocation(store, budget, store.entity("User", userNumber))!;
  await openCoreApp(<BudgetPersonDetails budgetId={budget.id} />, routes);
  // A function, so that each call reads the store anew and can be compared with an earlier
  // reading.
  const amounts = () => ({
    own: balanceOf(store, allocation),
    budget: amountsOf(store, budget.activeBudgetPeriod).availableLimitAmount,
  });
  return { sandbox, amounts, allocation };
}

/**
 * The callback runs after the confirmation is on screen and before it is accepted, which is where
 * a change can slip in unseen. The last press is a double click, so every test that returns funds
 * also tries to do it twice.
 */
async function returnFunds(meanwhile = () => {}) {
  await button("member settings").click();
  await button("Return funds").click();
  await shown("will be set to $0");
  meanwhile();
  await button("Return Funds").dblClick();
}

test("funds are returned once, however often and fast it is pressed", async () => {
  const { amounts } = await openOwnFunds();
  await expect.element(page.getByText("Budget owners")).toBeInTheDocument();
  const before = amounts();
  await returnFunds();
  await shown("Funds successfully returned.");
  // Both sides are checked: what the person had must turn up in the budget exactly once.
  expect(amounts()).toEqual({ own: 0, budget: before.budget + before.own });
});

// With 20,000 at first, the funds are set to 25,000 while the question is open and 6,000 is paid,
// leaving 19,000. The return is refused and the 19,000 stays. On the second try only a payment
// comes between, which brings it to 13,000, and the return goes through and leaves 0.
test("what somebody is given meanwhile isn't returned unseen, and what they pay stops nothing", async () => {
  const { sandbox, amounts, allocation } = await openOwnFunds();
  const pay = () => buy(sandbox.store, sandbox.store.entity("Card", 3), { amount: 6_000 });
  await expect.element(page.getByText("Budget owners")).toBeInTheDocument();
  const before = amounts().own;
  await returnFunds(() => {
    setFunds(sandbox.store, allocation, { amount: before + 5_000 });
    pay();
  });
  await shown("Your funds have changed");
  // 5,000 more and 6,000 spent make 1,000 less than before, so nothing was returned.
  expect(amounts().own).toBe(before - 1_000);
  await button("Ok").click();
  await returnFunds(pay);
  await shown("Funds successfully returned.");
  expect(amounts().own).toBe(0);
});

// The return takes effect in the sandbox, but the screen gets a network error and can't know that.
test("when the answer gets lost, nobody is told that nothing was returned", async () => {
  const { sandbox, amounts } = await openOwnFunds();
  await expect.element(page.getByText("Budget owners")).toBeInTheDocument();
  vi.mocked(fetch).mockImplementation(async (input, init) => {
    const request = new Request(input, init);
    // Read from a clone, because a request's body can be read just once and the sandbox still
    // needs it.
    const isReturn = (await request.clone().text()).includes("ZeroOutUserAllocation");
    const response = await sandbox.fetch(request);
    // Thrown after the sandbox has done its work. Thrown any earlier, it would test a request that
    // never arrived.
    if (isReturn) throw new TypeError("Failed to fetch");
    return response;
  });
  await returnFunds();
  await shown("Did that work?");
  // Checked once the other message is there, so its absence isn't merely a matter of being too
  // early.
  expect(page.getByText("Returning funds failed. Please try again.").query()).toBeNull();
  expect(amounts().own).toBe(0);
  await button("Ok").click();
  await button("member settings").click();
  // Nothing is left to return, and the menu has learned of it despite the lost answer.
  await expect.element(button("Return funds")).toBeDisabled();
});

// This reader can read the card, so the reimbursements tab isn't made and no tab is to be found.
test("whoever only looks at the books can't return the funds of somebody's vendor card", async () => {
  const { sandbox } = await openSignedInPhone("bookkeeper@corvena.test");
  const card = sandbox.store.all("UserAllocation").find(({ isVendorCard, retired }) => isVendorCard && !retired)!;
  await openCoreApp(<BudgetPersonDetails allocationId={card.id} cardId={card.card!.id} />, routes);
  await shown(`Owner: ${card.user!.displayName}`);
  expect(page.getByRole("tab").query()).toBeNull();
  await button("member settings").click();
  // Waits for the open menu. Without it, the next check would also pass before the menu had
  // appeared.
  await expect.element(button("View budget history")).toBeVisible();
  expect(button("Return funds").query()).toBeNull();
});

/**
 * Stands in for the real list and prints the id it was given, so that the test can tell whose it
 * is.
 */
const AskedBack = ({ allocationId }: { allocationId: string }) => <Text>Asked from {allocationId}</Text>;

// The boundary is set before the screen opens, and the reader joins the budget as an observer
// before that too.
test("whoever can't read a vendor card finds what its holder asks back", async () => {
  setBudgetsBoundary({ ReimbursementsSelectedUserList: AskedBack });
  const { sandbox } = await openSignedInPhone("new@corvena.test");
  const { store } = sandbox;
  const part = store.all("UserAllocation").find(({ isVendorCard, retired }) => isVendorCard && !retired)!;
  const reader = store.all("User").find(({ email }) => email === "new@corvena.test")!;
  addMember(store, store.find("Budget", part.budget!.id), reader, "OBSERVER");
  await openCoreApp(<BudgetPersonDetails allocationId={part.id} cardId={part.card!.id} />, routes);
  await page.getByRole("tab", { name: "Reimbursements" }).click();
  await shown(`Asked from ${part.id}`);
});

// Checks the allocation in the store as well as the message.
test("an owner can step down while another one stays", async () => {
  const { allocation } = await openOwnFunds("manager@corvena.test", 2);
  await button("user settings").click();
  await button("Demote to member").click();
  await button("Demote").click();
  await shown("Marcus Feld is now a budget member.");
  expect(allocation).toMatchObject({ isOwner: false, budgetRole: "NONE" });
});

// A height of 568 is below the 640 that the chart needs to stay in place, so it scrolls with the
// rest. Restoring the viewport is arranged before it is changed, so it happens even if the test
// fails.
test("on a low phone the chart makes room for what somebody scrolls to", async () => {
  onTestFinished(() => page.viewport(390, 844));
  await page.viewport(320, 568);
  await openOwnFunds();
  const chart = page.getByRole("button", { name: "Expand" });
  await expect.element(chart).toBeInViewport();
  page.getByText("Budget owners").element().scrollIntoView();
  await expect.element(chart).not.toBeInViewport();
});
