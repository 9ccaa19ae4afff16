/*
 * Runs the budget screen in a browser against a sandbox whose store stands in for the server's
 * data. A test signs in, may rearrange the store, mounts the screen and then acts by what is
 * visible, checking the screen and often the store as well. Several tests let a colleague change
 * the budget through `change` between two steps, to see how the screen copes with data that has
 * become stale.
 */
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { page } from "vitest/browser";
import { setProductAnalytics } from "~/app/configuration/registries";
import { noteForeignChange } from "~/app/core/graphql";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { change } from "~/sandbox/ask";
import { addAllocations } from "~/sandbox/budgets/allocations";
import { membersOf } from "~/sandbox/budgets/members";
import { allocationOf } from "~/sandbox/cards/cards";
import { button, scrollTo, shown } from "~/testing/screen";
import * as routes from "../routes";
import { BudgetManager } from "./BudgetManager";

const track = vi.fn();
// The mock is shared by all tests here, so its calls are cleared before each one; otherwise a
// check of the exact calls would also see earlier ones.
beforeEach(() => {
  track.mockReset();
  setProductAnalytics({ track });
});

/**
 * Builds an id in the form that the screen and the mutations use: `id("Budget", 1)` encodes
 * "Budget:1" and gives "QnVkZ2V0OjE=".
 */
const id = (type: string, number: number) => btoa(`${type}:${number}`);
const studio = id("Budget", 1);

type Phone = Awaited<ReturnType<typeof openSignedInPhone>>;

/**
 * `prepare` runs after signing in and before the screen is mounted. The first queries therefore
 * already meet the changed store, and a broken `fetch` does not disturb the sign-in.
 */
async function openBudget(budgetId = studio, email = "admin@corvena.test", prepare = (_: Phone) => {}) {
  const phone = await openSignedInPhone(email);
  prepare(phone);
  await openCoreApp(<BudgetManager budgetId={budgetId} />, routes);
  return phone;
}

/**
 * Rows of people and of vendor cards carry the same test id, so this finds both.
 */
const people = () => page.getByTestId("person");
const rowOf = (name: string) => people().filter({ hasText: name });
const tab = (name: string) => page.getByRole("tab", { name });

/**
 * Reads the first dollar amount as whole cents, which can be added and compared exactly:
 * "$1,234.50" becomes "1234.50" and then 123450. A text without an amount gives NaN, which spoils
 * any sum and so fails the test.
 */
const centsIn = (text: string | null) =>
  Math.round(100 * Number(/\$([\d,.]+)/.exec(text ?? "")?.[1]?.replaceAll(",", "")));
/** In the chart of the last period that is there. */
const centsBeside = (label: string) =>
  centsIn(page.getByText(label, { exact: true }).last().element().parentElement!.textContent);
/** Adds up the amounts of everybody who is listed. */
const sumOfRows = () =>
  people()
    .elements()
    .reduce((sum, row) => sum + centsIn(row.textContent), 0);

/** A card that is frozen or has expired shows that in place of its amount. */
const freshenCards = ({ sandbox: { store } }: Phone) =>
  store.change(() => {
    // Clears both reasons on every card, so that each row has an amount to add up and a test can
    // set one reason deliberately.
    for (const card of store.all("Card")) Object.assign(card, { frozen: false, fullExpirationDate: null });
  });

test("a budget's amounts make its limit, and those of its people and cards what is assigned", async () => {
  await openBudget(studio, "admin@corvena.test", freshenCards);
  // `nth` counts from zero: this waits for a fifth row before the sum is taken, as `sumOfRows`
  // reads whatever is in the document at that moment.
  await expect.element(people().nth(4)).toBeVisible();
  const ofPeople = sumOfRows();
  await tab("Vendor cards").click();
  // Waits for a sixth row for the same reason, now that the cards are asked for.
  await expect.element(people().nth(5)).toBeVisible();
  await button("Expand").click();
  await expect.element(page.getByText("Monthly limit").last()).toBeVisible();
  const [assigned, spent, left] = ["Assigned", "Spent", "Available to assign"].map(centsBeside);
  expect(sumOfRows()).toBe(assigned);
  expect(sumOfRows()).toBeGreaterThan(ofPeople);
  // What is assigned, spent and left must make up the limit to the cent.
  expect(assigned! + spent! + left!).toBe(centsBeside("Monthly limit"));
});

test("a vendor card that has expired, or whose money has, offers none", async () => {
  await openBudget(studio, "manager@corvena.test", (phone) => {
    // Comes first: it removes every expiry date, so that the two cards below differ from the rest
    // just by what is set here.
    freshenCards(phone);
    const { store } = phone.sandbox;
    const [props, chairs] = [24, 32].map((number) => store.entity("Card", number));
    // The two cards expire in different ways, one by its own date and the other through its
    // allocation, while the card itself stays valid. Both must read "Expired".
    store.change(() => {
      props!.fullExpirationDate = "31 01 2024";
      allocationOf(store, chairs!)!.expiresAt = 1_700_000_000;
    });
  });
  await tab("Vendor cards").click();
  await expect.element(rowOf("Prop auction")).toHaveTextContent(/Expired$/);
  await expect.element(rowOf("Office chairs")).toHaveTextContent(/Expired$/);
});

test("on a low phone the open chart can be closed again, and makes room for the members", async () => {
  // Registered before the size changes, so that the next tests get the larger viewport back even
  // if this one fails.
  onTestFinished(() => page.viewport(390, 844));
  await page.viewport(320, 360);
  await openBudget();
  await button("Expand").click();
  // Makes sure that the open chart really is taller than the screen; otherwise the scrolling below
  // would prove nothing.
  await expect.element(button("Collapse")).not.toBeInViewport();
  // Both must come fully into view, which a ratio of 1 demands: the button that closes the chart
  // and a member's row beneath it.
  for (const below of [button("Collapse"), rowOf("Mina Osei")]) {
    scrollTo(below.element());
    await expect.element(below).toBeInViewport({ ratio: 1 });
  }
});

test("a group leads to what lies inside, also under its open chart", async () => {
  await openBudget(id("Budget", 6));
  await button("Expand").click();
  // The pointer stays down for 150 ms, like a finger's tap instead of an instant click.
  await page.getByText("Camera equipment").click({ delay: 150 });
  await expect.element(page.getByRole("heading", { name: "Camera equipment" })).toBeVisible();
});

test("a retired budget says so, also when nothing limited it and everybody shared it", async () => {
  // Budget 10 is changed before it is opened, so the screen meets it retired from the start.
  await openBudget(id("Budget", 10), "admin@corvena.test", ({ sandbox: { store } }) =>
    store.change(() => Object.assign(store.entity("Budget", 10), { limitlessGoal: 0, retired: true })),
  );
  await button("Expand").click();
  await shown("Retired");
});

// Each case gives the menu entry, the button that confirms, the colleague's mutation and its
// variables. In the first a colleague takes somebody out while the budget is being retired; in the
// second they unretire it first.
test.each([
  ["Retire budget", "Retire Budget", "updateBudgetUser", { budgetId: studio, userId: id("User", 6), role: "NONE" }],
  ["Unretire budget", "Unretire Budget", "unretireBudget", { id: studio, restoreFunds: true }],
])(
  "%s: somebody answers by what they see, and a colleague may have been faster",
  async (entry, answer, mutation, theirs) => {
    // Unretiring needs a budget that is retired, and retiring one that is not, so the starting
    // state follows from the mutation.
    const isRetired = mutation === "unretireBudget";
    const { sandbox } = await openBudget(studio, "admin@corvena.test", ({ sandbox: { store } }) =>
      store.change(() => Object.assign(store.entity("Budget", 1), { retired: isRetired })),
    );
    await button("more actions").click();
    await button(entry).click();
    await expect.element(button(answer)).toBeVisible();
    // The order is the point: the question is already on the screen when the colleague's change
    // arrives, so the answer rests on what has since become stale.
    await change(sandbox, "admin@corvena.test", mutation, theirs, "budget { id }");
    await button(answer).click();
    await shown("This budget has changed");
    // Holds for both cases: the retirement was refused, or the colleague had already brought the
    // budget back.
    expect(sandbox.store.entity("Budget", 1).retired).toBeFalsy();
  },
);

test("a second budget is told from the company's first one by its name", async () => {
  // Makes budget 12 the company's default, so that budget 13, which is opened, is not the default
  // and its header shows a name.
  await openBudget(id("Budget", 13), "overdue@corvena.test", ({ sandbox: { store } }) =>
    store.change(() => Object.assign(store.entity("Company", 3), { defaultBudget: store.entity("Budget", 12) })),
  );
  await shown("Saltmarsh Prints");
});

test("several people are selected by a long press; in a period that is over there is only to look", async () => {
  await openBudget(id("Budget", 13), "overdue@corvena.test");
  // Holding for 700 ms counts as a long press, which starts the selection.
  await rowOf("Rosalind Tern").click({ delay: 700 });
  await shown("1 Selected");
  // Exactly one event is expected: the one for starting to select.
  expect(track.mock.calls).toEqual([["budget_admin_more_action", { timestamp: expect.any(Number) }]]);
  await button("Cancel").click();
  await shown("Current period");
  // Scrolls the strip of periods back to its beginning, where the past period is.
  page.getByTestId("periods").element().scrollLeft = 0;
  await shown("Last period");
  // The same long press now selects nothing. The row has no long-press handler in a past period,
  // so letting go opens the member's details.
  await rowOf("Rosalind Tern").click({ delay: 700 });
  await shown("Recent Transactions");
  expect(button("Save").query()).toBeNull();
});

test("a selected member becomes an owner, but nobody whom a colleague has just taken out", async () => {
  const { sandbox } = await openBudget();
  const { store } = sandbox;
  // Reads the roles of users 3 and 14 from the store, in that order. `undefined` means that the
  // user is no longer a member, unlike "NONE", which is a plain member.
  const roles = () =>
    [3, 14].map(
      (user) => membersOf(store, store.entity("Budget", 1)).find((one) => one.user.id === id("User", user))?.role,
    );
  // Stops at the question without confirming, which leaves room for a colleague's change before
  // the answer.
  async function promote(name: string) {
    await rowOf(name).click({ delay: 700 });
    await button("More options...").click();
    await button("Promote to owner").click();
  }
  await promote("Mina Osei");
  await button("Promote").click();
  await shown("Selected members are now budget owners.");
  expect(roles()).toEqual(["MANAGER", "NONE"]);

  await promote("Otis Brandt");
  const theirs = { id: studio, users: [{ userId: id("User", 14), role: "DELETE" }] };
  await change(sandbox, "manager@corvena.test", "detailedUpdateUsers", theirs, "budget { id }");
  await button("Promote").click();
  await shown("Their role has changed");
  // Otis stays out: confirming must not bring back somebody who was removed in the meantime. Mina
  // keeps the role from the first round.
  expect(roles()).toEqual(["MANAGER", undefined]);
});

test("whoever was selected before the list knew of their new role can be taken out at once", async () => {
  const { sandbox, meet } = await openBudget();
  // The list has to be there before its query is intercepted below; otherwise the first answer
  // would be held back too.
  await expect.element(rowOf("Mina Osei")).toBeVisible();
  let answerNow = () => {};
  const selected = new Promise<void>((resolve) => {
    answerNow = resolve;
  });
  // Holds back the next answers of the list until `answerNow` is called, so that the row keeps
  // showing the old role for as long as the test needs.
  meet("BudgetSpendLimitsListQuery", async (answer) => {
    await selected;
    return answer();
  });
  const theirs = { id: studio, users: [{ userId: id("User", 3), role: "MANAGER" }] };
  await change(sandbox, "admin@corvena.test", "detailedUpdateUsers", theirs, "budget { id }");
  // Announces the change, so that the list is asked for again; that answer is the one being held.
  noteForeignChange();
  await rowOf("Mina Osei").click({ delay: 700 });
  await button("More options...").click();
  // The selection still has Mina as a plain member, so promoting her is on offer.
  await expect.element(button("Promote to owner")).toBeEnabled();
  answerNow();
  // Once the answer is in, the selection takes over the new role without being made again, and an
  // owner can't be promoted.
  await expect.element(button("Promote to owner")).toBeDisabled();
  await button("Remove from budget").click();
  await button("Remove").click();
  await shown("Selected members have been removed from the budget.");
});

test("a budget with 500 people shows them as they are scrolled to, and finds the last of them", async () => {
  await openBudget(studio, "admin@corvena.test", ({ sandbox: { store } }) => {
    const budget = store.entity("Budget", 1);
    store.change(() => {
      // The names run from "Person 1001" to "Person 1500". With four digits each, sorting by name
      // keeps them in the order of their numbers.
      for (let number = 1; number <= 500; number += 1) {
        const user = store.add("User", { displayName: `Person ${1000 + number}`, company: budget.company });
        addAllocations(store, budget, { user, limit: 100 });
      }
    });
  });
  await expect.element(rowOf("Person 1001")).toBeInTheDocument();
  const list = page.getByTestId("budget members list").element();
  // Scrolls in steps and waits for a frame after each, so that further pages can be fetched and
  // drawn. It ends once the hundredth added person is in the document.
  while (!rowOf("Person 1100").query()) {
    list.scrollTop += 600;
    await new Promise(requestAnimationFrame);
  }
  // Over a hundred rows have been passed, but fewer than 60 are mounted: the list drops those far
  // from view.
  expect(people().elements().length).toBeLessThan(60);
  // Person 1500 has not been scrolled to, so the search has to reach beyond the rows fetched so
  // far.
  await page.getByRole("searchbox").first().fill("1500");
  await expect.element(rowOf("Person 1500")).toBeVisible();
  expect(people().elements()).toHaveLength(1);
});

test("a lost connection offers another try, and only a budget that is gone is called so", async () => {
  const lost = new TypeError("Failed to fetch");
  // Each request fails from here on, as a lost connection would make it, until the sandbox answers
  // again below.
  const { sandbox } = await openBudget(studio, "admin@corvena.test", () => vi.mocked(fetch).mockRejectedValue(lost));
  await shown("We can't reach our servers");
  // A failed request says nothing about whether the budget exists, so it must not be reported as
  // gone.
  expect(page.getByText("This budget is no longer available.").query()).toBeNull();
  vi.mocked(fetch).mockImplementation(sandbox.fetch);
  await page.getByText("Try again").click();
  await shown("Studio operations");
});

test("several people are taken out at once, but never all owners", async () => {
  const { store } = (await openBudget()).sandbox;
  const names = () => membersOf(store, store.entity("Budget", 1)).map(({ user }) => user.displayName);
  expect(names()).toHaveLength(5);
  // A long press starts the selection; after that, simple taps add or remove people.
  await rowOf("Ada Quillen").click({ delay: 700 });
  await rowOf("Marcus Feld").click();
  await button("More options...").click();
  // Ada and Marcus together are all the owners, so they can be neither removed nor demoted at
  // once.
  await expect.element(button("Remove from budget")).toBeDisabled();
  await expect.element(button("Demote to member")).toBeDisabled();
  // The last of several "Cancel" buttons closes the sheet alone. The selection survives, which is
  // why the next tap takes Marcus out of it.
  await button("Cancel").last().click();
  await rowOf("Marcus Feld").click();
  await rowOf("Tomas Reyk").click();
  await button("More options...").click();
  await button("Remove from budget").click();
  await button("Remove").click();
  await shown("Selected members have been removed from the budget.");
  // Ada could go this time, because Marcus stays as an owner.
  expect(names()).toEqual(["Marcus Feld", "Mina Osei", "Otis Brandt"]);
});

test("a budget that is gone is told once", async () => {
  await openBudget(id("Budget", 99));
  await shown("This budget is no longer available.");
});
