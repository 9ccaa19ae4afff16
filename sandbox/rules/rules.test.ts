/*
 * Checks how automatic rules fill in the fields of new purchases, and who may write such rules.
 * The tests create rules through mutations, then buy something directly in the store and look at
 * the values that were filled in. They cover which rule wins, which names count as the same, what
 * a rule may contain, and what happens when a value is deleted or a rule was changed meanwhile.
 */
import { beforeEach, expect, test } from "vitest";
import { change, read } from "../ask";
import { nodesOf } from "../connection";
import { merchants } from "../merchants/merchants";
import { createSandbox, type Sandbox } from "../sandbox";
import { buy } from "../transactions/buy";

const [admin, bookkeeper, member] = ["admin@corvena.test", "bookkeeper@corvena.test", "member@corvena.test"];
const companyId = btoa("Company:1");
/**
 * The values below belong to these fields: lighthouse and museum to the project, the other three
 * to the category.
 */
const [project, category] = [btoa("TagType:2"), btoa("TagType:3")];
const [lighthouse, museum] = [btoa("TagValue:1"), btoa("TagValue:2")];
const [travel, meals, software] = [btoa("TagValue:5"), btoa("TagValue:6"), btoa("TagValue:7")];

let sandbox: Sandbox;
// Rules stay in the store, so each test needs a sandbox of its own.
beforeEach(() => {
  sandbox = createSandbox();
});

/**
 * Without a budget the selection holds for all of the company's budgets.
 */
const fill = (tagTypeId: string, value: string, budgetId?: string) => ({ budgetId, tagTypeId, tagValueIds: [value] });

const createMerchantRule = (merchantName: string, selections: object[], operation = "CONTAINS", email = admin) =>
  change(
    sandbox,
    email,
    "createMerchantRule",
    { companyId, merchantName, operation, selections },
    "merchantRule { id version }",
  );

/**
 * Returns the values of all fields in one list, which is empty when no rule applied. Only
 * purchases made after a rule show its effect, so each call buys anew.
 */
function filledIn(merchant: "coffee" | "lunch", card = 23) {
  const { tags } = buy(sandbox.store, sandbox.store.entity("Card", card), { merchant, amount: 400 });
  return (tags ?? []).flatMap(({ selectedTagValues }) => nodesOf(selectedTagValues).map(({ value }) => value));
}

test("a merchant's rule fills in the next purchase, a budget's own values first, and then the budget's rule", async () => {
  const [here, elsewhere] = [btoa("Budget:3"), btoa("Budget:1")];
  // The odd capitals show that case doesn't matter. The same field may appear twice here because
  // one selection is for a single budget.
  await createMerchantRule("copper GULL", [fill(category, meals), fill(category, travel, here)]);
  const selections = [
    { tagTypeId: project, tagValueIds: [museum] },
    { tagTypeId: category, tagValueIds: [software] },
  ];
  await change(sandbox, admin, "createBudgetRule", { companyId, budgetId: here, selections }, "budgetRule { id }");
  // The merchant's rule says nothing about the project, so that field falls through to the
  // budget's rule, while Travel beats both Meals and Software.
  expect(filledIn("coffee")).toEqual(["Harbour museum", "Travel"]);
  expect(filledIn("lunch")).toEqual(["Harbour museum", "Software"]);
  // Guards the next expectation: this card's user must spend from another budget.
  expect(sandbox.store.entity("Card", 3).user?.activeUserAllocation?.budget?.id).toBe(elsewhere);
  // Outside that budget, neither its own selection nor its rule applies, and the value for all
  // budgets is used.
  expect(filledIn("coffee", 3)).toEqual(["Meals"]);
});

test("the rule that names a merchant most exactly wins, whichever came first", async () => {
  const { name } = merchants.coffee;
  // A single letter that the name contains. The later rule for "copper" is longer and takes over
  // from it.
  await createMerchantRule("u", [fill(category, travel)]);
  const filled = [filledIn("coffee")];
  await createMerchantRule("copper", [fill(category, software)]);
  filled.push(filledIn("coffee"));
  await createMerchantRule(name, [fill(category, meals)], "EQUALS");
  // Made last and nearly as long as the name, but it only names a part, so the exact rule still
  // wins.
  await createMerchantRule(name.slice(1), [fill(category, travel)]);
  expect([...filled, filledIn("coffee")]).toEqual([["Travel"], ["Software"], ["Meals"]]);
});

test("a name has one rule, whatever its capitals and blanks, until that is deleted", async () => {
  const check = async (name: string) => {
    const query = `{ node(id: "${companyId}") { ... on Company { automatedRules {
      merchantRuleByName(merchantName: "${name}") { valid merchantRule { id } }
    } } } }`;
    return (await read(sandbox, bookkeeper, query)).node.automatedRules.merchantRuleByName;
  };
  const { merchantRule } = await createMerchantRule("Copper Gull", [fill(category, meals)], "EQUALS");
  expect(await check(" copper gull")).toEqual({ valid: false, merchantRule: { id: merchantRule.id } });
  await expect(createMerchantRule("COPPER GULL ", [fill(category, meals)])).rejects.toThrow("has a rule");
  // The rule wants the whole name to be equal, and the merchant's name has more to it than these
  // words.
  expect(filledIn("coffee")).toEqual([]);
  const rule = { companyId, merchantRuleId: merchantRule.id };
  await change(sandbox, admin, "deleteMerchantRule", rule, "merchantRule { id }");
  // Deleting the rule frees the name.
  expect(await check("Copper Gull")).toEqual({ valid: true, merchantRule: null });
});

// The last column is a part of the expected message, so that a row can't pass by being refused for
// another reason.
test.each<[string, object[], string]>([
  ["nothing", [], "fills in nothing"],
  ["a field with nothing", [{ tagTypeId: category, tagValueIds: [] }], "can't empty"],
  ["a field with another one's value", [fill(category, lighthouse)], "isn't one of the field's"],
  ["a field twice", [fill(category, meals), fill(category, travel)], "twice"],
])("no rule fills in %s", async (_, selections, reason) => {
  await expect(createMerchantRule("Saltbox", selections)).rejects.toThrow(reason);
});

test("a deleted value fills in nothing any more", async () => {
  await createMerchantRule("Copper Gull", [fill(category, meals)]);
  // Deleted after the rule was made, so the rule itself still refers to the value.
  sandbox.store.find("TagValue", meals).deleted = true;
  expect(filledIn("coffee")).toEqual([]);
  await expect(createMerchantRule("Saltbox", [fill(category, meals)])).rejects.toThrow("isn't one of the field's");
});

test("nobody overwrites a change that they haven't seen", async () => {
  const { merchantRule } = await createMerchantRule("Saltbox", [fill(category, meals)]);
  const update = (version: number) => {
    const selections = [fill(category, travel)];
    const input = { companyId, merchantRuleId: merchantRule.id, operation: "EQUALS", selections, version };
    return change(sandbox, admin, "updateMerchantRule", input, "merchantRule { version }");
  };
  expect(await update(1)).toEqual({ merchantRule: { version: 2 } });
  // The first update raised the version to 2, so a second one that still names 1 is out of date.
  await expect(update(1)).rejects.toThrow("The rule was changed meanwhile");
});

test("bookkeepers read and write rules, as administrators do, and others do neither", async () => {
  const query = `{ node(id: "${companyId}") { ... on Company { automatedRules { merchantRuleCount } } } }`;
  // The one rule is the one that the demo company starts with.
  expect((await read(sandbox, bookkeeper, query)).node.automatedRules).toEqual({ merchantRuleCount: 1 });
  expect((await read(sandbox, member, query)).node.automatedRules).toBeNull();
  const create = (email: string) => createMerchantRule("Saltbox", [fill(category, meals)], "EQUALS", email);
  await expect(create(member)).rejects.toThrow("not_authorized");
  expect((await create(bookkeeper)).merchantRule.version).toBe(1);
});
