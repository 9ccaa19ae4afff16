import { beforeEach, expect, test } from "vitest";
import { change, read } from "../ask";
import { now } from "../clock";
import { createSandbox, type Sandbox } from "../sandbox";
import { buy } from "../transactions/buy";

const [admin, manager, member] = ["admin@corvena.test", "manager@corvena.test", "member@corvena.test"];

let sandbox: Sandbox;
beforeEach(() => {
  sandbox = createSandbox();
});

const cardId = (number: number) => btoa(`Card:${number}`);

const toggle = (email: string, number: number, shouldFreeze: boolean) =>
  change(
    sandbox,
    email,
    "freezeUnfreezeCard",
    { cardId: cardId(number), shouldFreeze },
    "card { frozen frozenReason }",
  );

test.each([
  ["holder", member, 23, "FROZEN_BY_OWNER", true],
  ["administrator", admin, 23, "FROZEN_BY_ADMIN", false],
  ["budget's owner", manager, 24, "FROZEN_BY_BUDGET_OWNER", false],
])("a card that its %s froze can be set free by its holder or not", async (_, email, number, reason, isFree) => {
  expect(await toggle(email, number, true)).toEqual({ card: { frozen: true, frozenReason: reason } });
  const free = toggle(member, number, false);
  if (isFree) expect(await free).toEqual({ card: { frozen: false, frozenReason: null } });
  else await expect(free).rejects.toThrow(/^not_authorized$/);
});

test("nobody sets a card free that was stopped for fraud, and a frozen person none at all", async () => {
  await expect(toggle(admin, 30, false)).rejects.toThrow("not_authorized");
  Object.assign(sandbox.store.entity("User", 3), { frozen: true });
  await expect(toggle(member, 23, true)).rejects.toThrow(/^not_authorized$/);
});

test("a card's number is shown to its holder, once for each token", async () => {
  const { node } = await read(sandbox, member, `{ node(id: "${cardId(3)}") { ... on Card { token lastFour } } }`);
  const ask = (email: string) => change(sandbox, email, "getPanToken", { cardToken: node.token }, "token");
  await expect(ask(admin)).rejects.toThrow("not_authorized");
  const body = JSON.stringify(await ask(member));
  const show = () => sandbox.fetch("http://corvena.test/de/rest/pan", { method: "POST", body });
  const shown = await show();
  expect(shown.status).toBe(200);
  expect(await shown.json()).toEqual({
    cardNumber: expect.stringMatching(new RegExp(`^\\d{12}${node.lastFour}$`)),
    cvv: expect.stringMatching(/^\d{3}$/),
  });
  expect((await show()).status).toBe(401);
});

test("a new card takes the former one's place once its digits are typed right", async () => {
  const activate = (lastFour: string) =>
    change(sandbox, member, "activateCardByUserId", { userId: btoa("User:3"), lastFour }, "card { activationStatus }");
  expect(await activate("0000")).toBeNull();
  expect(await activate(sandbox.store.entity("Card", 14).lastFour!)).toEqual({
    card: { activationStatus: "ACTIVATED" },
  });
  const { currentUser } = await read(
    sandbox,
    member,
    "{ currentUser { allCards(types: [PHYSICAL]) { edges { node { id } } } } }",
  );
  expect(currentUser.allCards.edges).toEqual([{ node: { id: cardId(14) } }]);
});

test("a vendor card takes its amount from the budget, keeps it through edits, and gives back what is left", async () => {
  const { store } = sandbox;
  const left = async () => {
    const { node } = await read(sandbox, admin, `{ node(id: "${btoa("Budget:7")}") { ... on Budget { balance } } }`);
    return node.balance as number;
  };
  const before = await left();
  const selection = "newCardEdge { node { id userAllocation { isVendorCard availableFunds } } }";
  const rope = { budgetId: btoa("Budget:7"), ownerId: btoa("User:5"), name: "Rope", type: "ONE_TIME" };
  const create = (amount: number, replacedCardId?: string) =>
    change(sandbox, admin, "createVirtualCardForBudget", { ...rope, amount, replacedCardId }, selection);
  const cards = store.all("Card").length;
  await expect(create(before + 1)).rejects.toThrow("Insufficient");
  expect([await left(), store.all("Card").length]).toEqual([before, cards]);

  const { node: card } = (await create(50_000)).newCardEdge;
  expect(card.userAllocation).toEqual({ isVendorCard: true, availableFunds: 50_000 });
  expect(await left()).toBe(before - 50_000);
  buy(store, store.find("Card", card.id), { amount: 20_000, clearedAt: now() });
  const rename = { cardId: card.id, name: "Ropes" };
  expect(await change(sandbox, admin, "updateCard", rename, "card { name userAllocation { availableFunds } }")).toEqual(
    {
      card: { name: "Ropes", userAllocation: { availableFunds: 30_000 } },
    },
  );

  const all = before - 20_000;
  await expect(create(all)).rejects.toThrow("Insufficient");
  const { node: heir } = (await create(all, card.id)).newCardEdge;
  expect(await left()).toBe(0);
  for (const { id } of [card, heir]) await change(sandbox, admin, "deleteCard", { cardId: id }, "deletedCardId");
  expect(await left()).toBe(all);
});
