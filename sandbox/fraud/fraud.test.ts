/*
 * Follows suspicion and fraud from the doubtful purchase to the frozen or blocked card. Purchases
 * come about in three ways: directly through `buy`, through a challenge that the holder answers,
 * or through the demo's shop, which can decline. Each test then reads what the holder, the manager
 * or an administrator gets to see, and compares it with the state before. Card 23 is the member's
 * card in most of them, and card 3 stands for the physical one.
 */
import { expect, test, vi } from "vitest";
import { change, read } from "../ask";
import { spentBy } from "../books/books";
import { allocationOf } from "../cards/cards";
import { expirationDates } from "../cards/demo";
import { now } from "../clock";
import { createSandbox, type Sandbox } from "../sandbox";
import type { Entity, Store } from "../store";
import { buy } from "../transactions/buy";
import { partsOf } from "../transactions/completeness";
import { split } from "../transactions/moves";
import { reviewFraud } from "./fraud";
import { challenge } from "./threeDs";

const [member, manager, admin] = ["member@corvena.test", "manager@corvena.test", "admin@corvena.test"];

test("a purchase that was theirs clears a card only when nothing else on it is in doubt", async () => {
  // The store is taken out for direct use and put back beside the rest wherever `change` needs a
  // whole sandbox.
  const { store, ...sandbox } = createSandbox();
  const card = store.entity("Card", 23);
  const [lunch, flight, hotel] = [1, 2, 3].map((amount) => buy(store, card, { amount }));
  // The hotel stays out of this, so that two purchases are in doubt and clearing one still leaves
  // the other.
  for (const purchase of [lunch, flight]) reviewFraud(store, purchase!, { fraudConfidence: "MEDIUM" });
  const say = (what: "markAsValid" | "markAsFraud", { id }: { id: string }, selection: string) =>
    change({ store, ...sandbox }, member, what, { transactionId: id }, selection);
  expect(await say("markAsValid", lunch!, "hasOtherSuspicions")).toEqual({ hasOtherSuspicions: true });
  // The flight was the last one in doubt, so nothing is left on the card.
  expect(await say("markAsValid", flight!, "hasOtherSuspicions")).toEqual({ hasOtherSuspicions: false });
  // A purchase reported as fraud counts as a suspicion too. Clearing the flight again therefore
  // gives true, although it gave false a moment ago.
  await say("markAsFraud", hotel!, "fraudReview { isFraud }");
  expect(await say("markAsValid", flight!, "hasOtherSuspicions")).toEqual({ hasOtherSuspicions: true });
});

test.each(["pending", "settled"])(
  "a %s purchase that was reported as fraud costs nothing, and waits for nobody",
  async (state) => {
    const sandbox = createSandbox();
    const { store } = sandbox;
    const card = store.entity("Card", 23);
    const query = `{ currentUser { company { billingInfo { accruedBalance } } }
    node(id: "${card.budget!.id}") { ... on Budget { totalSpent } } }`;
    // Reads the company's accrued balance together with the spending of the card's budget, so one
    // comparison covers both.
    const before = await read(sandbox, admin, query);
    const purchase = buy(store, card, { amount: 4_900, clearedAt: state === "settled" ? now() : null });
    // The purchase has to show in the numbers first. Otherwise finding them unchanged at the end
    // would prove nothing.
    expect(await read(sandbox, admin, query)).not.toEqual(before);
    const input = { transactionId: purchase.id };
    // Reported twice, because a second report must not take the amount off once more.
    for (let time = 0; time < 2; time += 1)
      await change(sandbox, member, "markAsFraud", input, "fraudReview { isFraud }");
    expect(await read(sandbox, admin, query)).toEqual(before);
    // All that could make somebody wait for this purchase: a receipt, required fields, an approval
    // or a reviewer.
    const needed = `receiptRequired hasAllRequiredFieldsCompleted permittedActions { approveDeny }
      reviewRequiredForTransaction reviewers { status }`;
    expect(
      (
        await read(
          sandbox,
          "ingrid@harbourlane.test",
          `{ node(id: "${purchase.id}") { ... on Transaction { ${needed} } } }`,
        )
      ).node,
    ).toEqual({
      receiptRequired: false,
      hasAllRequiredFieldsCompleted: true,
      permittedActions: { approveDeny: false },
      reviewRequiredForTransaction: false,
      reviewers: [],
    });
  },
);

test("nobody has to complete the parts of a purchase that was reported as fraud", async () => {
  const { store, ...sandbox } = createSandbox();
  const purchase = buy(store, store.entity("Card", 23), { amount: 4_900, clearedAt: now() });
  // The parts add up to the purchase, 4,000 and 900 to 4,900, and each gets tags of its own to
  // complete.
  split(store, purchase, [4_000, 900]);
  const isSomethingRequired = () =>
    partsOf(store, purchase).some(({ tags }) => tags?.some(({ isRequired }) => isRequired));
  // Makes sure that there was something to complete, so that the same question after the report
  // means something.
  expect(isSomethingRequired()).toBe(true);
  await change({ store, ...sandbox }, member, "markAsFraud", { transactionId: purchase.id }, "fraudReview { isFraud }");
  expect(isSomethingRequired()).toBe(false);
});

test("a holder reports a card that an administrator has stopped, and can't let it pay again", async () => {
  const sandbox = createSandbox();
  // The given input goes on top of the card's id, so a call says only whether to freeze and why.
  const freeze = (email: string, input: object) =>
    change(sandbox, email, "freezeUnfreezeCard", { cardId: btoa("Card:23"), ...input }, "card { frozenReason }");
  await freeze(admin, { shouldFreeze: true });
  // The holder can't undo the administrator's stop, although the card is theirs.
  await expect(freeze(member, { shouldFreeze: false })).rejects.toThrow("not_authorized");
  await expect(freeze(manager, { shouldFreeze: true, reason: "CONFIRMED_FRAUD" })).rejects.toThrow("not_authorized");
  // The card is frozen already, yet the holder's report is accepted and its reason takes the place
  // of the earlier one.
  expect(await freeze(member, { shouldFreeze: true, reason: "CONFIRMED_FRAUD" })).toEqual({
    card: { frozenReason: "CONFIRMED_FRAUD" },
  });
});

/**
 * Asks for three types of alert only, so whatever else the demo company has to tell the member
 * can't disturb the comparison.
 */
const told = `{ currentUser { actionableAlerts(types: [THREE_DS_CHALLENGE, FRAUD_CONFIRMED, VIRTUAL_CARD_IS_FROZEN]) {
  edges { node { type } }
} } }`;

// Each row gives the first answer, the purchases it leads to, the reason for which the card is
// frozen, and the alerts that remain.
test.each([
  ["ACCEPTED", 1, null, []],
  ["REJECTED", 0, "THREE_DS_REJECTED", ["FRAUD_CONFIRMED"]],
] as const)("a shop gets one answer (%s), which stands", async (result, purchases, frozenReason, news) => {
  const sandbox = createSandbox();
  const { store } = sandbox;
  const card = store.entity("Card", 23);
  // The demo company has purchases already, so the test counts what is added and not the total.
  const before = store.all("Transaction").length;
  const { acsTransactionId } = challenge(store, card, "fonts", 4_900);
  const answer = (email: string, result: string) =>
    change(sandbox, email, "threeDsChallenge", { acsTransactionId, result }, "corvenaStatus");
  const alerts = async () =>
    (await read(sandbox, member, told)).currentUser.actionableAlerts.edges.map(
      ({ node }: { node: { type: string } }) => node.type,
    );
  expect(await alerts()).toEqual(["THREE_DS_CHALLENGE"]);
  // The question is for the card's holder: even an administrator is refused, and the attempt must
  // not use up the one answer.
  await expect(answer(admin, result)).rejects.toThrow("not_authorized");
  // The first answer is followed by both possible ones, so one repeats it and one contradicts it.
  // All three calls must return the first.
  for (const said of [result, "ACCEPTED", "REJECTED"]) {
    expect(await answer(member, said)).toEqual({ corvenaStatus: result });
  }
  // With ACCEPTED said twice there is still one purchase. The challenge's own alert is gone in
  // both cases, and a rejection leaves FRAUD_CONFIRMED instead.
  expect([await alerts(), store.all("Transaction").length - before]).toEqual([news, purchases]);
  expect(card.frozenReason ?? null).toBe(frozenReason);
});

test("a shop doesn't wait for ever", async () => {
  const sandbox = createSandbox();
  const { acsTransactionId } = challenge(sandbox.store, sandbox.store.entity("Card", 23), "fonts", 4_900);
  // Only the date is faked, so timers that the request may depend on still run. The challenge was
  // made before the jump, which makes it eleven minutes old when the answer comes.
  vi.useFakeTimers({ now: Date.now() + 11 * 60_000, toFake: ["Date"] });
  const input = { acsTransactionId, result: "ACCEPTED" };
  // The real clock returns even if the request fails, so the tests that follow don't run in the
  // future.
  const late = await change(sandbox, member, "threeDsChallenge", input, "corvenaStatus").finally(vi.useRealTimers);
  expect(late).toEqual({ corvenaStatus: "TIMED_OUT" });
});

/** Pays with a card of the demo company, and gives what the shop says and what came of it. */
async function payInShop({ store, fetch }: Sandbox, card: number, form: Record<string, string> = {}) {
  // One dollar, paid plainly, unless the test's own form says otherwise: its fields come last and
  // replace these.
  const body = new URLSearchParams({
    card: btoa(`Card:${card}`),
    merchant: "fonts",
    dollars: "1",
    way: "plain",
    ...form,
  });
  const answer = await (await fetch("http://corvena.test/sandbox/shop", { method: "POST", body })).text();
  // The shop answers with a page, whose result stands in the `strong` element. The purchase is
  // simply the last in the store, so it belongs to this payment only if the payment has recorded
  // one.
  return { said: /<strong>(.*)<\/strong>/.exec(answer)?.[1], purchase: store.all("Transaction").at(-1)! };
}

test("the demo's shop charges, asks or alarms", async () => {
  const sandbox = createSandbox();
  const card = sandbox.store.entity("Card", 23);
  expect((await payInShop(sandbox, 23)).said).toBe("Paid.");
  // Here the shop waits for the holder, so the test looks at the message and not at a purchase.
  expect((await payInShop(sandbox, 23, { way: "question" })).said).toContain("The shop waits.");
  const { said, purchase } = await payInShop(sandbox, 23, { way: "suspicious" });
  expect(said).toContain("The card was stopped");
  expect(card).toMatchObject({ frozen: true, frozenReason: "SUSPICIOUS_ACTIVITY" });
  // The alert names its purchase inside `info`, so the id tells it from other alerts in the demo
  // company.
  const told = sandbox.store.all("Alert").filter(({ info }) => info?.includes(purchase.id));
  expect([purchase.type, told.map(({ type }) => type)]).toEqual(["DECLINE", ["SUSPICIOUS_TRANSACTION"]]);
});

// Each row gives the expected code, the card's number, the form, and a change that brings the
// refusal about. Rows without a change rely on the demo card as it is or on the amount, such as
// 1,000.01 dollars against a limit for one transaction.
test.each<[string, number, Record<string, string>?, ((store: Store, card: Entity<"Card">) => object)?]>([
  ["card_insufficient_funds", 23, { dollars: "1200.01" }],
  ["card_suspended", 23, {}, () => ({ frozen: true, frozenReason: "FROZEN_BY_OWNER" })],
  ["card_expired", 23, {}, (store) => expirationDates(store, -1)],
  ["card_expired", 23, {}, (store, card) => Object.assign(allocationOf(store, card)!, { expiresAt: now() - 1 }) && {}],
  ["merchant_not_allowed", 26],
  ["exceeds_transaction_limit", 3, { dollars: "1000.01" }],
  ["company_insufficient_funds", 23, {}, (store) => store.entity("CreditInfo", 1, { creditLimit: 0 }) && {}],
])("a purchase is declined with %s", async (code, number, form, change = () => ({})) => {
  const sandbox = createSandbox();
  const { store } = sandbox;
  const card = store.entity("Card", number);
  // A change either returns fields for the card, as the frozen one does, or alters something else,
  // such as the credit limit, and returns an empty object that leaves the card alone.
  Object.assign(card, change(store, card));
  const spent = spentBy(store, allocationOf(store, card)!);
  const { purchase } = await payInShop(sandbox, number, form);
  expect(purchase).toMatchObject({ type: "DECLINE", declineDetails: { code } });
  // A refused purchase is recorded as a DECLINE, but it must not use up any of the allocation.
  expect(spentBy(store, allocationOf(store, card)!)).toBe(spent);
});

test("the fourth refusal in a row blocks a physical card, until its holder sets it free", async () => {
  const sandbox = createSandbox();
  // Two payments that differ in the amount only: card 3 can pay one dollar but lacks the funds for
  // 900.
  const [pay, fail] = ["1", "900"].map((dollars) => () => payInShop(sandbox, 3, { dollars }));
  // Runs the payments one after another. Side by side they would mix up the row of refusals, and
  // `payInShop` could pick another payment's purchase as the last one. A payment that goes through
  // has no code and gives undefined.
  const codes = async (...tries: (typeof pay)[]) => {
    const outcomes = [];
    for (const run of tries) outcomes.push((await run!()).purchase.declineDetails?.code);
    return outcomes;
  };
  const lacks = "card_insufficient_funds";
  // Three refusals and a success come first, and the success starts the count anew. The next three
  // don't block the card, the fourth does while still naming the lack of funds, and then even one
  // dollar is refused with "card_blocked".
  expect(await codes(fail, fail, fail, pay, fail, fail, fail, fail, pay)).toEqual([
    ...[lacks, lacks, lacks, undefined, lacks, lacks, lacks, lacks],
    "card_blocked",
  ]);
  const asked =
    "{ currentUser { actionableAlerts(types: [CARD_ALMOST_BLOCKED, CARD_BLOCKED]) { edges { node { type } } } } }";
  const { edges } = (await read(sandbox, member, asked)).currentUser.actionableAlerts;
  // Sorted, because the test is about which alerts there are and not about their order.
  const types = edges.map(({ node }: { node: { type: string } }) => node.type).sort();
  expect(types).toEqual(["CARD_ALMOST_BLOCKED", "CARD_BLOCKED"]);
  await change(sandbox, member, "unblockCard", { cardId: btoa("Card:3") }, "card { blocked }");
  // After the unblocking a payment goes through, and the refusal that follows is an ordinary one
  // again, so the old count is gone.
  expect(await codes(pay, fail)).toEqual([undefined, lacks]);
});
