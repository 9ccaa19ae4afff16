import { expect, test, vi } from "vitest";
import { change, read } from "../ask";
import { allocationOf } from "../cards/cards";
import { expirationDates } from "../cards/demo";
import { now } from "../clock";
import { createSandbox } from "../sandbox";
import { buy } from "../transactions/buy";
import { reviewFraud } from "./fraud";
import { challenge } from "./threeDs";

const [member, manager, admin] = ["member@corvena.test", "manager@corvena.test", "admin@corvena.test"];

test("a purchase that was theirs clears a card only when nothing else on it is in doubt", async () => {
  const { store, ...sandbox } = createSandbox();
  const card = store.entity("Card", 23);
  const [lunch, flight, hotel] = [1, 2, 3].map((amount) => buy(store, card, { amount }));
  for (const purchase of [lunch, flight]) reviewFraud(store, purchase!, { fraudConfidence: "MEDIUM" });
  const say = (what: "markAsValid" | "markAsFraud", { id }: { id: string }, selection: string) =>
    change({ store, ...sandbox }, member, what, { transactionId: id }, selection);
  expect(await say("markAsValid", lunch!, "hasOtherSuspicions")).toEqual({ hasOtherSuspicions: true });
  expect(await say("markAsValid", flight!, "hasOtherSuspicions")).toEqual({ hasOtherSuspicions: false });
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
    const before = await read(sandbox, admin, query);
    const purchase = buy(store, card, { amount: 4_900, clearedAt: state === "settled" ? now() : null });
    expect(await read(sandbox, admin, query)).not.toEqual(before);
    const input = { transactionId: purchase.id };
    for (let time = 0; time < 2; time += 1)
      await change(sandbox, member, "markAsFraud", input, "fraudReview { isFraud }");
    expect(await read(sandbox, admin, query)).toEqual(before);
    const needed = "receiptRequired hasAllRequiredFieldsCompleted permittedActions { approveDeny }";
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
    });
  },
);

test("a holder reports a card that an administrator has stopped, and can't let it pay again", async () => {
  const sandbox = createSandbox();
  const freeze = (email: string, input: object) =>
    change(sandbox, email, "freezeUnfreezeCard", { cardId: btoa("Card:23"), ...input }, "card { frozenReason }");
  await freeze(admin, { shouldFreeze: true });
  await expect(freeze(member, { shouldFreeze: false })).rejects.toThrow("not_authorized");
  await expect(freeze(manager, { shouldFreeze: true, reason: "CONFIRMED_FRAUD" })).rejects.toThrow("not_authorized");
  expect(await freeze(member, { shouldFreeze: true, reason: "CONFIRMED_FRAUD" })).toEqual({
    card: { frozenReason: "CONFIRMED_FRAUD" },
  });
});

const waiting = "{ currentUser { actionableAlerts(types: [THREE_DS_CHALLENGE]) { edges { node { id } } } } }";

test.each([
  ["ACCEPTED", 1, null],
  ["REJECTED", 0, "THREE_DS_REJECTED"],
] as const)("a shop gets one answer (%s), which stands", async (result, purchases, frozenReason) => {
  const sandbox = createSandbox();
  const { store } = sandbox;
  const card = store.entity("Card", 23);
  const before = store.all("Transaction").length;
  const { acsTransactionId } = challenge(store, card, "fonts", 4_900);
  const answer = (email: string, result: string) =>
    change(sandbox, email, "threeDsChallenge", { acsTransactionId, result }, "corvenaStatus");
  const alerts = async () => (await read(sandbox, member, waiting)).currentUser.actionableAlerts.edges.length;
  expect(await alerts()).toBe(1);
  await expect(answer(admin, result)).rejects.toThrow("not_authorized");
  for (const said of [result, "ACCEPTED", "REJECTED"]) {
    expect(await answer(member, said)).toEqual({ corvenaStatus: result });
  }
  expect([await alerts(), store.all("Transaction").length - before]).toEqual([0, purchases]);
  expect(card.frozenReason ?? null).toBe(frozenReason);
});

test("a shop doesn't wait for ever", async () => {
  const sandbox = createSandbox();
  const { acsTransactionId } = challenge(sandbox.store, sandbox.store.entity("Card", 23), "fonts", 4_900);
  vi.useFakeTimers({ now: Date.now() + 11 * 60_000, toFake: ["Date"] });
  const input = { acsTransactionId, result: "ACCEPTED" };
  const late = await change(sandbox, member, "threeDsChallenge", input, "corvenaStatus").finally(vi.useRealTimers);
  expect(late).toEqual({ corvenaStatus: "TIMED_OUT" });
});

test("the demo's shop charges, asks or alarms", async () => {
  const { store, fetch } = createSandbox();
  const card = store.entity("Card", 23);
  const pay = async (way: string) => {
    const body = new URLSearchParams({ card: card.id, merchant: "fonts", dollars: "49", way });
    return (await fetch("http://corvena.test/sandbox/shop", { method: "POST", body })).text();
  };
  expect(await pay("plain")).toContain("Paid.");
  expect(await pay("question")).toContain("The shop waits.");
  expect(await pay("suspicious")).toContain("The card was stopped");
  expect(card).toMatchObject({ frozen: true, frozenReason: "SUSPICIOUS_ACTIVITY" });
  const tried = store.all("Transaction").at(-1)!;
  const told = store.all("Alert").filter(({ info }) => info?.includes(tried.id));
  expect([tried.type, told.map(({ type }) => type)]).toEqual(["DECLINE", ["SUSPICIOUS_TRANSACTION"]]);
  expect(await pay("plain")).toContain("This card doesn't pay.");
  Object.assign(card, { frozen: false, ...expirationDates(store, 0) });
  expect(await pay("plain")).toContain("Paid.");
  Object.assign(card, expirationDates(store, -1));
  expect(await pay("plain")).toContain("This card has expired.");
  Object.assign(card, expirationDates(store, 100));
  Object.assign(allocationOf(store, card)!, { expiresAt: now() - 1 });
  expect(await pay("plain")).toContain("This card has expired.");
});
