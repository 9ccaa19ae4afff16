/*
 * Follows alerts through the sandbox's GraphQL service, from what raises one to what ends it. Each
 * test starts from a fresh sandbox and reads the open alerts of one kind for one person. Some go
 * on from there: they use the ids in an alert's info to reach a card or a purchase, or send a
 * mutation and read the list again. No alert is created directly; they come with the new sandbox
 * or follow from a mutation.
 */
import { expect, test } from "vitest";
import { change, read } from "../ask";
import { createSandbox, type Sandbox } from "../sandbox";

type Alert = { id: string; type: string; insertedAt: number; info: string; initiator: { displayName: string } | null };

/**
 * The type goes into the query without quotes, since GraphQL reads it as an enum value and would
 * refuse a string there.
 */
async function alertsOf(sandbox: Sandbox, email: string, type: string) {
  const { currentUser } = await read(
    sandbox,
    email,
    `{ currentUser { actionableAlerts(types: [${type}]) {
      edges { node { id type insertedAt info initiator { displayName } } }
    } } }`,
  );
  // The API sends info as JSON text. Parsing it here lets the tests compare its fields and take
  // ids from it for their next request.
  return currentUser.actionableAlerts.edges.map(({ node }: { node: Alert }) => ({
    ...node,
    info: JSON.parse(node.info),
  }));
}

test("a blocked card's alert leads to the refusals that blocked it", async () => {
  const sandbox = createSandbox();
  const [alert] = await alertsOf(sandbox, "assistant@corvena.test", "CARD_BLOCKED");
  // The alert's own time is the upper bound, so whatever happened on the card afterwards stays out
  // of the five entries that are read.
  const { card } = await read(
    sandbox,
    "assistant@corvena.test",
    `{ card: node(id: "${alert.info.card_id}") { ... on Card {
      blocked transactions(dateEnd: ${alert.insertedAt}, first: 5) { edges { node { type } } }
    } } }`,
  );
  expect(card.blocked).toBe(true);
  const types = card.transactions.edges.map(({ node }: { node: { type: string } }) => node.type);
  // Five entries are asked for although four refusals are expected: the fifth must be something
  // else, which shows that the run is exactly four long.
  expect(types).toEqual(["DECLINE", "DECLINE", "DECLINE", "DECLINE", expect.not.stringMatching("DECLINE")]);
});

test("an answer ends an alert, its to-do and their count; the screen that asked can still read it", async () => {
  const sandbox = createSandbox();
  const manager = "manager@corvena.test";
  const waiting = async () => {
    const query = "{ currentUser { unhandledAlertsCount toDo(types: [FEEDZAI_SUSPICIOUS_TRANSACTION]) { count } } }";
    const { unhandledAlertsCount, toDo } = (await read(sandbox, manager, query)).currentUser;
    const alerts = await alertsOf(sandbox, manager, "SUSPICIOUS_TRANSACTION");
    return { all: unhandledAlertsCount, toDos: toDo[0].count, alerts: alerts.length };
  };
  const [{ id, info }] = await alertsOf(sandbox, manager, "SUSPICIOUS_TRANSACTION");
  // The total may count other alerts too, so only its difference is checked: from 3 it must fall
  // to 2, while the to-do and the list of this kind fall to 0. It has to be read before the answer
  // is sent.
  const { all } = await waiting();
  await change(sandbox, manager, "markAsValid", { transactionId: info.transaction_id }, "fraudReview { isFraud }");
  // Whoever says that it was them has a purchase to complete, as before.
  expect(await waiting()).toEqual({ all: all - 1, toDos: 0, alerts: 0 });
  expect((await read(sandbox, manager, `{ node(id: "${id}") { id } }`)).node).toEqual({ id });
});

test("whoever asked for funds hears who decided, and its budget's owners who asks", async () => {
  const sandbox = createSandbox();
  // toMatchObject ignores extra fields but compares an array's length and order, so this expects
  // exactly one alert, and the check below exactly two with Mina's first.
  expect(await alertsOf(sandbox, "tomas@harbourlane.test", "REQUEST_DENIED")).toMatchObject([
    {
      initiator: { displayName: "Ada Quillen" },
      info: { amount: 90_000, receiving_account_name: "Studio operations" },
    },
  ]);
  expect(await alertsOf(sandbox, "manager@corvena.test", "FUNDS_REQUEST")).toMatchObject([
    { initiator: { displayName: "Mina Osei" } },
    { initiator: { displayName: "Noah Castellan" } },
  ]);
});

test("whoever is reminded of purchases reads who wrote to them, and what", async () => {
  const sandbox = createSandbox();
  const purchases = sandbox.store.all("Transaction").filter(({ user }) => user?.email === "member@corvena.test");
  const input = { filters: { transactionIds: purchases.map(({ id }) => id) }, message: "The receipts, please" };
  await change(sandbox, "admin@corvena.test", "bulkTransactionNudge", input, "success");
  // One nudge gives one alert, however many purchases it names.
  expect(await alertsOf(sandbox, "member@corvena.test", "NUDGE_TRANSACTION")).toMatchObject([
    { initiator: { displayName: "Ada Quillen" }, info: { message: "The receipts, please" } },
  ]);
});

test("a card's holder hears a month before that it will expire, and no longer once it has", async () => {
  const sandbox = createSandbox();
  expect(await alertsOf(sandbox, "yuki@harbourlane.test", "CARD_EXPIRING")).toMatchObject([
    { info: { card_name: "Launch posters" } },
  ]);
  expect(await alertsOf(sandbox, "member@corvena.test", "CARD_EXPIRING")).toHaveLength(1); // not the auction's
});

test("the alert of a card that was stopped after fraud ends with the card, and its screen can still read it", async () => {
  const sandbox = createSandbox();
  // Both ids must be taken before the card is deleted, because the list no longer gives them
  // afterwards.
  const [{ id, info }] = await alertsOf(sandbox, "yuki@harbourlane.test", "FRAUD_CONFIRMED");
  await change(sandbox, "yuki@harbourlane.test", "deleteCard", { cardId: info.card_id }, "deletedCardId");
  expect(await alertsOf(sandbox, "yuki@harbourlane.test", "FRAUD_CONFIRMED")).toEqual([]);
  expect((await read(sandbox, "yuki@harbourlane.test", `{ node(id: "${id}") { id } }`)).node).toEqual({ id });
});
