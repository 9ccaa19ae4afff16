/*
 * Checks the rules behind the card form without a screen: who pays for a card, how much it can
 * get, when it can be saved and which amounts are sent. The tests build a draft, pass it with a
 * budget to `cardTerms`, and hand both to `canSave`, `fundsOf` or `withLimit`. Amounts are in
 * cents. The shared budget has 3,000 to give now, and the shared card has 3,000 of its 10,000
 * left.
 */
import { expect, test } from "vitest";
import { withTags } from "~/app/core/tags/assignments";
import { type CardDraft, copyOf, draftOf, inBudget, movedTo, newDraft } from "./cardDraft";
import type { CardFormBudget, CardFormViewer, OriginalCard } from "./cardFormQueries";
import { canSave, cardTerms, changedFunds, fundsOf, limitProblems, withLimit } from "./cardTerms";

const mayAll = { createCards: true, updateAllocations: true, useSharedFunds: true, viewAllocations: true };
const viewer = { permittedActions: { cardCreate: true, createVendorCard: true } } as CardFormViewer;

/**
 * The spread is shallow: a nested object passed in replaces the whole default, so
 * `permittedActions: {}` takes every permission away.
 */
const budgetWith = (changed: object = {}) =>
  ({
    id: "software",
    type: "RECURRING",
    periodInterval: "MONTHLY",
    activeBudgetPeriod: { availableLimitAmount: 3_000 },
    minimumFutureUnassigned: 55_000,
    bufferForNextBudgetPeriod: 5_000,
    permittedActions: mayAll,
    ...changed,
  }) as unknown as CardFormBudget;

/** $100 a month, of which $70 are spent. */
const card = {
  id: "card",
  name: "Hosting",
  fundType: "BUDGET",
  budget: { id: "software", periodInterval: "MONTHLY" },
  user: { id: "mina", displayName: "Mina" },
  userAllocation: { id: "1", availableFunds: 3_000, recurringAmount: 10_000, shareBudgetFunds: false },
  tags: [
    { tagType: { id: "category", kind: "CUSTOM_SELECTOR" }, selectedTagValues: { edges: [{ node: { id: "web" } }] } },
    { tagType: { id: "reviewer", kind: "USER_SELECTOR" }, selectedUsers: { edges: [{ node: { id: "otis" } }] } },
    { tagType: { id: "note", kind: "NOTE" }, note: "Servers" },
  ],
} as unknown as OriginalCard;

const saved = draftOf(card);
/**
 * `edit` changes the shared card, while `make` starts with no card at all; a test that copies one
 * adds `original` to it.
 */
const edit = { viewer, original: card, isEdited: true };
const make = { viewer, isEdited: false };

/**
 * The terms are worked out from the changed draft, and `saved` goes along so that just the
 * differences count.
 */
const canSaveEdited = (changed: Partial<CardDraft>) => {
  const draft = { ...saved, ...changed };
  return canSave(draft, cardTerms(budgetWith(), draft, edit), saved);
};

// The budget has no active period and so nothing to give, yet a new name is fine because no amount
// is sent. A changed limit is sent alone, whereas a move to another budget sends all the amounts.
test.each([3_000, 0, -500])("a card with %d cents left can get a new name, and keeps what it has", (availableFunds) => {
  const spent = { ...card, userAllocation: { ...card.userAllocation!, availableFunds } };
  const before = draftOf(spent);
  const renamed = { ...before, name: "Web hosting" };
  const terms = cardTerms(budgetWith({ activeBudgetPeriod: null }), renamed, { ...edit, original: spent });
  expect(canSave(renamed, terms, before)).toBe(true);
  expect(changedFunds(renamed, terms, before)).toEqual({});
  expect(changedFunds({ ...renamed, limit: 4_000 }, terms, before)).toEqual({ amount: 4_000 });
  expect(changedFunds({ ...renamed, budgetId: "travel" }, terms, before)).toHaveProperty("recurringAmount", 10_000);
});

// A vendor card first gives back what it has, so the most it can get is 3,000 from the budget and
// its own 3,000: 6,000 passes and 6,001 doesn't. Choosing the same value again leaves the draft
// equal to the saved one, so there is nothing to save.
test.each<[string, Partial<CardDraft>, boolean]>([
  ["nothing has changed", {}, false],
  [
    "one of the values for its purchases",
    { tags: withTags(saved.tags, [{ tagTypeId: "reviewer", selectedUserIds: [] }]) },
    true,
  ],
  [
    "a value chosen once more",
    { tags: withTags(saved.tags, [{ tagTypeId: "category", tagValueIds: ["web"] }]) },
    false,
  ],
  ["all that the budget has, and the card's own", { limit: 6_000 }, true],
  ["more than that", { limit: 6_001 }, false],
  ["no money", { limit: 0 }, false],
  ["a repeated limit of nothing", { repeatedLimit: 0 }, false],
  ["no name", { name: " " }, false],
])("an edited card is saved or not: %s", (_, changed, isSaved) => {
  expect(canSaveEdited(changed)).toBe(isSaved);
});

// Without `createCards` the budget adds nothing, so the old card's 3,000 is the ceiling, even
// though the budget is limitless. Zero passes here, unlike for other new cards, as money may come
// in a later period.
test.each([
  ["all that the old one had", 3_000, true],
  ["nothing until its next period", 0, true],
  ["more", 3_001, false],
])("who makes no vendor cards gets another one for their own, with %s: %s", (_, limit, isSaved) => {
  const draft = { ...copyOf(card), limit };
  const budget = budgetWith({ permittedActions: {}, limitless: true });
  expect(canSave(draft, cardTerms(budget, draft, { ...make, original: card }))).toBe(isSaved);
});

const own = (availableFunds: number) => ({ myUserAllocations: { edges: [{ node: { id: "own", availableFunds } }] } });

// An undefined type means that the form has to ask. That takes permission to make both kinds,
// sight of the allocations, and money on both sides; the other cases each take one of these away.
test.each<[string, object, "BUDGET" | "MEMBER" | undefined]>([
  ["whoever has both kinds of money is asked", own(500), undefined],
  ["who has none of their own takes the budget's", {}, "BUDGET"],
  ["who can't give the budget's away takes their own", { ...own(500), permittedActions: {} }, "MEMBER"],
  ["where the budget has none left, one's own is there", { ...own(500), activeBudgetPeriod: null }, "MEMBER"],
])("%s", (_, budget, fundType) => {
  expect(cardTerms(budgetWith(budget), newDraft("software"), make).fundType).toBe(fundType);
});

test("a member's card needs a part of the budget to spend from", () => {
  const draft = { ...newDraft("software"), name: "Hosting" };
  const canMake = (budget: object) =>
    canSave(draft, cardTerms(budgetWith({ permittedActions: {}, ...budget }), draft, make), undefined);
  // An allocation with nothing in it is enough: a member's card needs its id, not its funds, and
  // no owner either.
  expect([canMake({}), canMake(own(0))]).toEqual([false, true]);
});

test("a limit holds for later periods until those get another one, and never beyond what they have", () => {
  const terms = cardTerms(budgetWith(), newDraft("software"), make);
  const first = withLimit(newDraft("software"), 2_000, terms);
  expect(first.repeatedLimit).toBe(2_000);
  // The later limit still equals the current one and would follow, but 60,000 is more than later
  // periods have, so 2,000 stays. In the next case 500 differs from 2,000, so it counts as chosen
  // separately and is kept.
  expect(withLimit(first, 60_000, terms).repeatedLimit).toBe(2_000);
  expect(withLimit({ ...first, repeatedLimit: 500 }, 3_000, terms).repeatedLimit).toBe(500);
});

test("the later money of a weekly budget goes by its own name", () => {
  const weekly = budgetWith({
    type: "ONE_TIME",
    periodInterval: "WEEKLY",
    minimumFutureUnassigned: 10_000,
    bufferForNextBudgetPeriod: 0,
  });
  const draft = { ...newDraft("software"), limit: 4_000, repeatedLimit: 4_000 };
  const terms = cardTerms(weekly, draft, make);
  // For a budget funded this often, the later amount travels as `funderAmount` and
  // `recurringAmount` is 0. A card without a limit sends 0 for the amounts and shares the budget's
  // funds instead.
  expect(terms.mostLater).toBe(10_000);
  expect(fundsOf(draft, terms)).toMatchObject({ funderAmount: 4_000, recurringAmount: 0 });
  expect(fundsOf({ ...draft, isLimited: false }, terms)).toMatchObject({
    amount: 0,
    funderAmount: 0,
    shareBudgetFunds: true,
  });
});

// Leaving drops the limits and values, which belong to the old budget, but not the new name.
// Coming back restores them from `saved`, the third argument, and the name typed meanwhile still
// stays.
test("a card that comes back to its budget has its money and values again", () => {
  const elsewhere = movedTo("travel", { ...saved, name: "Web" }, saved);
  expect(elsewhere).toMatchObject({ name: "Web", limit: undefined, tags: [] });
  expect(movedTo("software", elsewhere, saved)).toEqual({ ...saved, name: "Web" });
});

// The third argument of `inBudget` is the person the card is made for. An owner who was merely
// picked in the form is dropped when the budget changes.
test("a card made for somebody stays theirs, whichever budget is chosen", () => {
  const mina = { id: "mina", displayName: "Mina" };
  expect(inBudget(newDraft("", mina), "software", mina)).toMatchObject({ budgetId: "software", holder: mina });
  expect(inBudget({ ...newDraft("travel"), holder: mina }, "software").holder).toBeUndefined();
});

test("limits typed for a richer budget say why they can't be had, and those out of sight are no obstacle", () => {
  const typed = { ...inBudget(newDraft("travel"), "software"), name: "Web", limit: 4_000, repeatedLimit: 0 };
  const draft = { ...typed, holder: saved.holder };
  const poor = cardTerms(budgetWith(), draft, make);
  expect(limitProblems(draft, poor)).toEqual({
    now: "Card limit exceeds budget available",
    later: "Must be greater than 0",
  });
  // A one-time budget with a monthly period has no later periods, so the later limit of 0 is out
  // of sight and ignored; 3,000 is exactly what the budget has now.
  const once = cardTerms(budgetWith({ type: "ONE_TIME" }), draft, make);
  expect(canSave({ ...draft, limit: 3_000 }, once)).toBe(true);
});

// An overspent budget counts as having 0, not -5,000, so the card's own 3,000 remains the ceiling
// and lowering it to 1,000 is possible.
test("a budget that has spent too much can still take money back from a card", () => {
  const draft = { ...saved, limit: 1_000 };
  const terms = cardTerms(budgetWith({ activeBudgetPeriod: { availableLimitAmount: -5_000 } }), draft, edit);
  expect(canSave(draft, terms, saved)).toBe(true);
});

// The viewer's own 500 must not tempt the form: with a card to replace, nobody is asked for the
// kind, and the new card keeps that of the old one. Just a budget's card brings its 3,000 along; a
// member's brings nothing.
test("a card that takes another one's place can have its money, and nobody's own", () => {
  const emptyBudget = budgetWith({ ...own(500), activeBudgetPeriod: null });
  const replace = (original: OriginalCard) => {
    const draft = inBudget(copyOf(original), "software", saved.holder);
    const terms = cardTerms(emptyBudget, draft, { viewer, original, isEdited: false });
    return { fundType: terms.fundType, mostNow: terms.mostNow, canSave: canSave(draft, terms) };
  };
  expect(replace(card)).toEqual({ fundType: "BUDGET", mostNow: 3_000, canSave: true });
  expect(replace({ ...card, fundType: "MEMBER" })).toMatchObject({ fundType: "MEMBER", mostNow: 0 });
});

// A negative rest becomes a limit of 0 while the later limit stays at 10,000. An expiry that has
// passed is reset to 0, and one still ahead is copied.
test("the copy of an expired card that has spent too much starts afresh", () => {
  const copied = (expiresAt: number) =>
    copyOf({ ...card, userAllocation: { ...card.userAllocation!, availableFunds: -4_900, expiresAt } });
  expect(copied(1_500_000_000)).toMatchObject({ limit: 0, repeatedLimit: 10_000, expiresAt: 0 });
  expect(copied(4_100_000_000).expiresAt).toBe(4_100_000_000);
});
