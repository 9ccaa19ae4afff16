/*
 * Drives the people picker against the sandbox and reads the resulting roles from its store. The
 * tests cover choosing across several searches, the rule that a budget keeps an owner, and a role
 * that a colleague changes while the picker is open. All of them start from the same budget,
 * opened either for owners or for members.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import { change } from "~/sandbox/ask";
import { membersOf } from "~/sandbox/budgets/members";
import { button, shown } from "~/testing/screen";
import * as routes from "../routes";
import { BudgetAddPeople } from "./BudgetAddPeople";

/** Of the clients' entertainment, which Marcus owns, and in which Noah is. */
async function openPicker(asOwners: boolean) {
  const { sandbox } = await openSignedInPhone("admin@corvena.test");
  const { store } = sandbox;
  const budget = store.entity("Budget", 4);
  await openCoreApp(
    <BudgetAddPeople budgetId={budget.id} initializeAsOwners={asOwners} roleTypes={[asOwners ? "MANAGER" : "NONE"]} />,
    routes,
  );
  // Noah is listed in both modes, so his row shows that the people have loaded.
  await expect.element(person("Noah Castellan")).toBeInTheDocument();
  // Keyed by first name, to keep the expected values short.
  const roles = () =>
    Object.fromEntries(membersOf(store, budget).map(({ user, role }) => [user.displayName!.split(" ")[0], role]));
  return { sandbox, budget, roles };
}

const person = (name: string) => page.getByRole("checkbox", { name });
const search = (text: string) => page.getByRole("searchbox").fill(text);

test("whoever was found by different searches is added, and who owns the budget isn't offered as a member", async () => {
  const { roles } = await openPicker(false);
  await expect.element(button("Save")).toBeDisabled();
  await search("Mina");
  await person("Mina Osei").click();
  await search("Tomas");
  await person("Tomas Reyk").click();
  await search("Marcus");
  // Waits for the former result to go. Without this the next check could pass merely because the
  // new search hadn't answered yet.
  await expect.element(person("Tomas Reyk")).not.toBeInTheDocument();
  expect(person("Marcus Feld").query()).toBeNull();
  await button("Save").click();
  await shown("2 people added to budget.");
  expect(roles()).toEqual({ Marcus: "MANAGER", Noah: "NONE", Mina: "NONE", Tomas: "NONE" });
});

test("a budget keeps an owner, and who was one can stay a member", async () => {
  const { roles } = await openPicker(true);
  // Unticks the only owner: 1 owner, none added, 1 removed leaves 0, and the save is refused.
  await person("Marcus Feld").click();
  await button("Save").click();
  await shown("Budgets require at least one owner");
  await button("Ok").click();
  // Now 1 + 1 - 1 leaves one owner, so the question about Marcus comes up instead of the refusal.
  await person("Noah Castellan").click();
  await button("Save").click();
  await button("Demote to member").click();
  await shown("1 person removed and 1 person added to budget.");
  expect(roles()).toEqual({ Marcus: "NONE", Noah: "MANAGER" });
});

test("who has just become an owner stays one when a colleague adds them as a member", async () => {
  const { sandbox, budget, roles } = await openPicker(false);
  await person("Mina Osei").click();
  // The picker listed Mina without a role, which no longer holds once this has gone through.
  const theirs = { id: budget.id, users: [{ userId: btoa("User:3"), role: "MANAGER" }] };
  await change(sandbox, "admin@corvena.test", "detailedUpdateUsers", theirs, "budget { id }");
  await button("Save").click();
  await shown("Their role has changed");
  expect(roles()).toMatchObject({ Mina: "MANAGER" });
  await button("Ok").click();
  await expect.element(person("Mina Osei")).not.toBeInTheDocument();
});
