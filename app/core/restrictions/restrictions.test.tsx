/*
 * Checks the restrictions at two levels. The table feeds people straight to restrictionsOf, and
 * the other tests open a page, change the sandbox's data beneath it and read which banner remains
 * after a visit to another app.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { visitAnotherApp } from "~/testing/otherApp";
import { button, shown } from "~/testing/screen";
import { setFeatureFlagsService } from "../../configuration/registries";
import { MainPageProfileHeader } from "../headers/MainPageProfileHeader";
import { openCoreApp } from "../testing/openCoreApp";
import { restrictionsOf } from "./useRestrictionBannersQuery";

type Person = NonNullable<Parameters<typeof restrictionsOf>[0]>;

/**
 * The name is there to be ignored: the expected title says "physical card", not "Old card".
 */
const physical = { id: "1", name: "Old card", type: "PHYSICAL" };
const travel = { id: "2", name: "Travel", type: "VIRTUAL" };
const overdue = { status: "frozen", frozenReason: "OVERDUE_BALANCE" };

// Only the fields named in the second column are compared. An active company with the reason
// CLOSED still counts as closed, and a card without a name yields no title.
test.each([
  [{ primaryRole: "ADMIN", company: { status: "closed" } }, { closedAccount: true }],
  [{ primaryRole: "MEMBER", company: { status: "closed" } }, { closedAccount: false }],
  [{ primaryRole: "ADMIN", company: { status: "active", frozenReason: "CLOSED" } }, { closedAccount: true }],
  [{ primaryRole: "SUPER_ADMIN", company: overdue }, { companyFrozenOverdue: true }],
  [{ primaryRole: "ADMIN", company: { ...overdue, frozenReason: "FRAUD" } }, { companyFrozenOverdue: false }],
  [
    { cardsFrozenByPolicy: [physical, travel] },
    { frozenCardsTitle: "You have 2 cards frozen. To unfreeze your cards, complete your transactions." },
  ],
  [
    { cardsFrozenByPolicy: [physical] },
    { frozenCardsTitle: "Your physical card is frozen. To unfreeze your card, complete your transactions." },
  ],
  [
    { cardsFrozenByPolicy: [travel] },
    { frozenCardsTitle: "Your Travel card is frozen. To unfreeze your card, complete your transactions." },
  ],
  [{ cardsFrozenByPolicy: [{ ...travel, name: null }] }, { frozenCardsTitle: undefined }],
])("%o: %o", (person, told) => expect(restrictionsOf(person as unknown as Person)).toMatchObject(told));

async function openPageOf(email: string) {
  // Every flag keeps its default, so the banner for frozen cards stays off in these tests.
  setFeatureFlagsService({ fetchFlags: async (defaults) => defaults });
  const { sandbox } = await openSignedInPhone(email);
  await openCoreApp(<MainPageProfileHeader title="Home" />);
  return sandbox.store;
}

test("a frozen person reads what they can still do, and nothing once they are free again", async () => {
  const store = await openPageOf("otis@harbourlane.test");
  await page.getByText("Your permissions are restricted.").click();
  await shown("Complete transactions");
  await shown("Request funds");
  // This entry belongs to budget owners alone, so its absence shows that the member's lists were
  // chosen.
  await expect.element(page.getByText("Edit limits within the budget")).not.toBeInTheDocument();
  // Both fields are cleared because restrictionsOf reads the reason by itself: a policy reason
  // left behind would raise a banner even for somebody no longer frozen.
  Object.assign(store.entity("User", 14), { frozen: false, frozenReason: null });
  await button("Dismiss").click();
  visitAnotherApp();
  await expect.element(page.getByText("Your permissions are restricted.")).not.toBeInTheDocument();
});

test("the gravest restriction is told alone, and one that nobody can act on leads nowhere", async () => {
  const store = await openPageOf("admin@corvena.test");
  // The page must be up before the data change, so that the banner comes from the return to the
  // app and not from the first load.
  await shown("Home");
  // Together with the closed company this makes two banners active at once, of which the closed
  // account ranks first.
  Object.assign(store.entity("User", 1), { frozen: true });
  Object.assign(store.entity("Company", 1), { status: "closed" });
  visitAnotherApp();
  await shown("Your account has been closed.");
  // Checked after the other banner has appeared, when the new data is known to have arrived.
  await expect.element(page.getByText("Your permissions are restricted.")).not.toBeInTheDocument();
  await expect.element(page.getByRole("button", { name: "Your account has been closed." })).not.toBeInTheDocument();
});
