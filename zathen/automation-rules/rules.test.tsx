/*
 * Runs the rules' screens in a browser against a sandbox backend and checks both what is shown and
 * what its store holds. Most tests open the tabbed screen through openRules, or go on to the
 * stored Huddlepost rule through openHuddlepost. With meet a test steps in at a named operation to
 * delay or rewrite its answer, and has to do so before the app sends it. Others change the store
 * behind the app's back, to play a colleague.
 */
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { openCoreApp } from "~/app/core/testing/openCoreApp";
import { openSignedInPhone } from "~/authentication/testing/openPhone";
import type { Types } from "~/generated/api";
import { change } from "~/sandbox/ask";
import { nodesOf } from "~/sandbox/connection";
import { buy } from "~/sandbox/transactions/buy";
import { button, shown } from "~/testing/screen";
import { AutomationRulesTabView } from "./lists/AutomationRules";
import * as routes from "./routes";

const admin = "admin@corvena.test";

/**
 * Hands the store out next to the phone, so that a test can look past the screen at what was
 * saved.
 */
async function openRules() {
  const phone = await openSignedInPhone(admin);
  await openCoreApp(<AutomationRulesTabView />, routes);
  return { ...phone, store: phone.sandbox.store };
}

/** A promise, and what keeps it. */
function holdBack(): [Promise<void>, () => void] {
  // The promise runs its function at once, so keep is already the real resolve when it is
  // returned.
  let keep = () => {};
  const promise = new Promise<void>((resolve) => {
    keep = resolve;
  });
  return [promise, keep];
}

/**
 * Takes the last match, since a name can be on the page more than once and a click needs a single
 * element.
 */
const row = (name: string | RegExp) => page.getByRole("button", { name }).last();
async function fill(field: RegExp, value: string) {
  await row(field).click();
  await page.getByText(value, { exact: true }).last().click();
}

// Goes from the popup to the editor and on to the budget selector, where pressing Travel is
// enough: no Save is needed for a single budget.
test("a budget gets its one rule, which fills in the next purchase", async () => {
  const { store } = await openRules();
  await button("+ New").click();
  await row(/^Budget rule/).click();
  await row(/^Budget/).click();
  await shown("Already in use");
  await page.getByText("Travel", { exact: true }).click();
  await fill(/^Category/, "Meals");
  await button("Save").click();
  await shown("Budget rule created.");
  await expect.element(row(/^Travel/)).toHaveTextContent("Meals");
  // Buys straight in the store, to show that the rule works on a purchase and isn't merely listed.
  const { tags } = buy(store, store.entity("Card", 23), { merchant: "lunch", amount: 900 });
  expect(tags?.flatMap(({ selectedTagValues }) => nodesOf(selectedTagValues).map(({ value }) => value))).toEqual([
    "Meals",
  ]);
});

test("a merchant has one rule: a name counts as free once the backend has said so", async () => {
  const { meet, store } = await openRules();
  await button("+ New").click();
  await row(/^Merchant rule/).click();
  await row(/^Budget/).click();
  await row(/^Budget/).click();
  await page.getByTestId("all budgets").click();
  await fill(/^Category/, "Meals");
  await button("Done").click();
  await expect.element(row(/^All Budgets/)).toHaveTextContent("Meals");

  // While the answer is held back, useNameCheck reports the name as neither free nor taken, and
  // Save has to stay disabled for that. It is enabled by the answer alone, not by the 300 ms
  // running out.
  const [hold, answerNow] = holdBack();
  meet("GetMerchantRuleByName", (answer) => hold.then(answer));
  const name = page.getByPlaceholder("(Enter merchant name)");
  await name.fill("Copper Gull");
  await expect.element(button("Save")).toBeDisabled();
  answerNow();
  await expect.element(button("Save")).toBeEnabled();
  await name.fill("Joe’s");
  await expect.element(name).toHaveValue("Joe's"); // as shops are called
  // The space in front is trimmed before the lookup, and the lower case still finds Huddlepost.
  await name.fill(" huddlepost");
  await shown("There is already a rule for this merchant name.");
  await expect.element(button("Save")).toBeDisabled();
  await page.getByText("edit the existing rule here.").click();
  await expect.element(button("Delete rule")).toBeVisible();
  // The one rule is the stored one: nothing typed here was saved.
  expect(store.all("MerchantRule")).toHaveLength(1);
});

/**
 * Lets a test alter the stored rule before the merchant tab and the rule itself are opened.
 */
async function openHuddlepost(prepare = (_: Types["MerchantRule"]) => {}) {
  const phone = await openRules();
  prepare(phone.store.entity("MerchantRule", 1));
  await page.getByText("Merchant rules").click();
  await row(/^Huddlepost/).click();
  const rule = phone.store.entity("MerchantRule", 1);
  return { ...phone, rule };
}

// The first Equals is sent and held. Contains then waits, and the second Equals takes its place in
// waiting. Once the answer comes, that newest state is sent, so two requests go out and CONTAINS
// is in neither.
test("quick changes of a stored rule reach the backend in their order, the newest last", async () => {
  const { meet, rule } = await openHuddlepost();
  const [hold, answerNow] = holdBack();
  const sent: string[] = [];
  meet("UpdateMerchantRule", (answer, { input }) => {
    sent.push(input.operation);
    return hold.then(answer);
  });
  for (const operation of ["Equals", "Contains", "Equals"]) await page.getByRole("tab", { name: operation }).click();
  answerNow();
  await shown("Changes have been saved.");
  expect(sent).toEqual(["EQUALS", "EQUALS"]);
  expect(rule.operation).toBe("EQUALS");
});

// The colleague's change goes to the sandbox directly, after the editor has loaded the rule. The
// app therefore saves from an older state and is refused, upon which it reloads.
test("whoever meets a colleague's change hears of it, and overwrites nothing", async () => {
  const { sandbox, rule } = await openHuddlepost();
  // Waits for the editor to have the rule; a change made earlier would simply be loaded, and there
  // would be no conflict.
  await expect.element(button("Delete rule")).toBeVisible();
  const selections = [{ tagTypeId: btoa("TagType:3"), tagValueIds: [btoa("TagValue:5")] }];
  const theirs = { companyId: btoa("Company:1"), merchantRuleId: rule.id, operation: "CONTAINS", selections };
  await change(sandbox, admin, "updateMerchantRule", theirs, "merchantRule { id }");
  await row(/^All Budgets/).click();
  await fill(/^Category/, "Meals");
  await shown("Somebody else has changed this rule");
  await button("Ok").click();
  await expect.element(row(/^All Budgets/)).toHaveTextContent("Travel"); // not the fields as they were
  // The store has kept Travel, so Meals was turned down and not merely hidden.
  expect(rule.selections).toMatchObject([{ tags: [{ tagValues: [{ value: "Travel" }] }] }]);
});

// Equals is picked while there is no value, and Meals comes later. Both have to be in the stored
// rule at the end, so the operation must not get lost in between.
test("a rule without any value left takes its next one together with another operation", async () => {
  const { rule } = await openHuddlepost(({ selections }) => {
    selections![0]!.tags![0]!.tagValues![0]!.deleted = true;
  });
  await page.getByRole("tab", { name: "Equals" }).click();
  await row(/^Budget/).click();
  await row(/^Budget/).click();
  await page.getByTestId("all budgets").click();
  await fill(/^Category/, "Meals");
  await button("Done").click();
  await shown("Changes have been saved.");
  expect(rule).toMatchObject({ operation: "EQUALS", selections: [{ tags: [{ tagValues: [{ value: "Meals" }] }] }] });
});

// The failed update has another reason than changedMeanwhile, so the general alert comes up. After
// it the editor no longer shows the rule.
test("nobody goes on with a rule that a colleague has deleted", async () => {
  const { store, rule } = await openHuddlepost();
  await expect.element(button("Delete rule")).toBeVisible();
  store.remove("MerchantRule", rule.id);
  await page.getByRole("tab", { name: "Equals" }).click();
  await shown("Error updating merchant rule");
  await button("Ok").click();
  await shown("We can't show you this");
});

// Picking Software again would clear the rule's last value. onSelect refuses with false, and
// RuleFields then gives the field a new key, so it starts over with Software.
test("a stored rule keeps its last value, and goes as a whole", async () => {
  const { store } = await openHuddlepost();
  await row(/^All Budgets/).click();
  await expect.element(row(/^Category/)).toHaveTextContent("Software");
  await fill(/^Category/, "Software"); // which takes the choice back
  await expect.element(row(/^Category/)).toHaveTextContent("Software");
  await page.getByTestId("back arrow button").last().click();
  await button("Delete rule").click();
  await button("Yes").click();
  await shown("Huddlepost rule has been deleted.");
  await vi.waitFor(() => expect(store.all("MerchantRule")).toHaveLength(0));
});

// Doesn't use openRules, because the rewritten answer has to be in place before the app is opened.
test("who may only read rules is offered no change", async () => {
  const { meet } = await openSignedInPhone(admin);
  // Turns the first permission ending in Create from true to false in the answer's text, and
  // leaves the rest as it came.
  meet("AutomationRulesQuery", async (answer) =>
    Response.json(JSON.parse((await (await answer()).text()).replace('Create":true', 'Create":false'))),
  );
  await openCoreApp(<AutomationRulesTabView />, routes);
  await row(/^Emergencies/).click();
  await expect.element(page.getByText("Studio", { exact: true }).last()).toBeVisible();
  // Checked after Studio is visible, since a button is also absent while the rule is still
  // loading.
  await expect.element(button("Delete rule")).not.toBeInTheDocument();
  await expect.element(button("+ New")).not.toBeInTheDocument();
});
