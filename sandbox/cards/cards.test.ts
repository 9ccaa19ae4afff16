/*
 * Sends GraphQL operations to a sandbox as various demo people, and checks who may freeze, order,
 * activate, replace or delete cards and what that does to the money behind them. Each test starts
 * with a sandbox of its own, so changes can't leak from one to the next. Some tests write straight
 * into store entities to set up a state, and the requests that follow see it. Numbers such as card
 * 23 or user 3 are those of the seeded records.
 */
import { beforeEach, expect, onTestFinished, test, vi } from "vitest";
import { change, read } from "../ask";
import { readMailbox } from "../authentication/mailbox";
import { now } from "../clock";
import { createSandbox, type Sandbox } from "../sandbox";
import { buy } from "../transactions/buy";

const [admin, manager, member] = ["admin@corvena.test", "manager@corvena.test", "member@corvena.test"];

let sandbox: Sandbox;
beforeEach(() => {
  sandbox = createSandbox();
});

/**
 * Ids are the base64 form of type and number, here of the text Card:23 for card 23.
 */
const cardId = (number: number) => btoa(`Card:${number}`);

/**
 * Freezes or frees a card as the given person. A refusal rejects the promise, so callers await
 * either the card's new state or an error.
 */
const toggle = (email: string, number: number, shouldFreeze: boolean) =>
  change(
    sandbox,
    email,
    "freezeUnfreezeCard",
    { cardId: cardId(number), shouldFreeze },
    "card { frozen frozenReason }",
  );

// User 3 holds both cards. Card 23 is a member card; card 24 is a vendor card, which is why
// whoever manages its budget may stop it.
test.each([
  ["holder", member, 23, "FROZEN_BY_OWNER", true],
  ["administrator", admin, 23, "FROZEN_BY_ADMIN", false],
  ["budget's owner", manager, 24, "FROZEN_BY_BUDGET_OWNER", false],
])("a card that its %s froze can be set free by its holder or not", async (_, email, number, reason, isFree) => {
  expect(await toggle(email, number, true)).toEqual({ card: { frozen: true, frozenReason: reason } });
  const free = toggle(member, number, false);
  // The field gives null for a card that isn't frozen, whatever reason its record may still hold.
  if (isFree) expect(await free).toEqual({ card: { frozen: false, frozenReason: null } });
  else await expect(free).rejects.toThrow(/^not_authorized$/);
});

test("a card that was stopped under suspicion stays so when its holder freezes it as well", async () => {
  // mayToggle lets a holder through for this reason, so the request below succeeds; what counts is
  // that FROZEN_BY_OWNER doesn't replace it.
  Object.assign(sandbox.store.entity("Card", 23), { frozen: true, frozenReason: "SUSPICIOUS_ACTIVITY" });
  expect(await toggle(member, 23, true)).toEqual({ card: { frozen: true, frozenReason: "SUSPICIOUS_ACTIVITY" } });
});

test("nobody sets a card free that was stopped for fraud, and a frozen person none at all", async () => {
  // Card 30 is seeded with CONFIRMED_FRAUD, which mayToggle looks at before it asks whether the
  // caller is an administrator.
  await expect(toggle(admin, 30, false)).rejects.toThrow("not_authorized");
  // The same person may freeze card 23 in the test above, so the refusal comes from their own
  // frozen state.
  Object.assign(sandbox.store.entity("User", 3), { frozen: true });
  await expect(toggle(member, 23, true)).rejects.toThrow(/^not_authorized$/);
});

test("a card's number is shown to its holder, once for each token", async () => {
  const { node } = await read(sandbox, member, `{ node(id: "${cardId(3)}") { ... on Card { token lastFour } } }`);
  const ask = (email: string) => change(sandbox, email, "getPanToken", { cardToken: node.token }, "token");
  // Even an administrator is refused, as only the holder may see the number.
  await expect(ask(admin)).rejects.toThrow("not_authorized");
  const body = JSON.stringify(await ask(member));
  const show = () => sandbox.fetch("http://corvena.test/de/rest/pan", { method: "POST", body });
  const shown = await show();
  expect(shown.status).toBe(200);
  // Twelve digits and the four that GraphQL gave make sixteen, so both ways must speak of the same
  // card.
  expect(await shown.json()).toEqual({
    cardNumber: expect.stringMatching(new RegExp(`^\\d{12}${node.lastFour}$`)),
    cvv: expect.stringMatching(/^\d{3}$/),
  });
  // The same body is posted again, and the token in it has been used up.
  expect((await show()).status).toBe(401);
});

test("a new card takes the former one's place once its digits are typed right", async () => {
  const activate = (lastFour: string) =>
    change(sandbox, member, "activateCardByUserId", { userId: btoa("User:3"), lastFour }, "card { activationStatus }");
  // Wrong digits give an empty result, not an error.
  expect(await activate("0000")).toBeNull();
  expect(await activate(sandbox.store.entity("Card", 14).lastFour!)).toEqual({
    card: { activationStatus: "ACTIVATED" },
  });
  const { currentUser } = await read(
    sandbox,
    member,
    "{ currentUser { allCards(types: [PHYSICAL]) { edges { node { id } } } } }",
  );
  // allCards leaves out deleted cards, so card 3, which the holder had until now, is no longer
  // among them.
  expect(currentUser.allCards.edges).toEqual([{ node: { id: cardId(14) } }]);
});

test("a card that was ordered tells its last digits by mail, as they are printed on it", async () => {
  const cardParams = { addressLine: "7 Quarry St", city: "Portland", state: "ME", zipCode: "04102" };
  await change(sandbox, member, "requestPhysicalCard", { userId: btoa("User:3"), cardParams }, "user { id }");
  const [mail] = await readMailbox(sandbox.store, "");
  // The digits are 1000 plus a remainder below 9000, so there are always four, and the message has
  // no others.
  const lastFour = /\d{4}/.exec(mail!.text)![0];
  const activated = await change(
    sandbox,
    member,
    "activateCardByUserId",
    { userId: btoa("User:3"), lastFour },
    "card { id }",
  );
  // Card 14 of the same holder waits for activation too, so the ids agree only if the digits came
  // from the mail about the new card.
  expect([mail!.to, activated.card.id]).toEqual([member, sandbox.store.all("CardOrder").at(-1)!.card!.id]);
});

test("a card that was ordered is sent, arrives and can pay, unless its holder has gone by then", async () => {
  // Registered before the clock is touched, so that real time comes back even if an expectation
  // fails.
  onTestFinished(() => void vi.useRealTimers());
  const start = Date.now();
  const cardParams = { addressLine: "7 Quarry St", city: "Portland", state: "ME", zipCode: "04102" };
  const orders = [btoa("User:3"), btoa("User:5")].map(async (userId) => {
    await change(sandbox, admin, "requestPhysicalCard", { userId, cardParams }, "user { id }");
    // User 3 has seeded orders as well; the last one is the one just placed.
    return sandbox.store.all("CardOrder").findLast(({ user }) => user?.id === userId)!;
  });
  const [kept, forsaken] = await Promise.all(orders);
  await change(sandbox, admin, "deleteUser", { userId: forsaken!.user!.id }, "id");
  const states = [];
  for (const days of [0, 3, 25]) {
    // Only Date is faked, so timers still run for the requests. Each step counts from the same
    // start, so 25 means 25 days after ordering, not after the step before.
    vi.useFakeTimers({ now: start + days * 86_400_000, toFake: ["Date"] });
    const order = `{ node(id: "${kept!.id}") { ... on CardOrder { status tracking trackingScanEvents { date } } } }`;
    const { status, tracking, trackingScanEvents } = (await read(sandbox, member, order)).node;
    states.push([status, Boolean(tracking), trackingScanEvents.length > 0]);
  }
  expect(states).toEqual([
    ["PENDING", false, false],
    ["SHIPPED", true, true],
    ["DELIVERED", true, true],
  ]);
  expect(forsaken!.status).toBe("CANCELED");
  const input = { userId: btoa("User:3"), lastFour: kept!.card!.lastFour };
  await change(sandbox, member, "activateCardByUserId", input, "card { id }");
  // Activating the card moves its order on from DELIVERED too.
  expect([kept!.status, kept!.card!.activationStatus]).toEqual(["ACTIVATED", "ACTIVATED"]);
});

test("a faster parcel costs the company its fee, but for a card that takes a lost one's place", async () => {
  const debt = async () =>
    (await read(sandbox, admin, "{ currentUser { company { billingInfo { accruedBalance } } } }")).currentUser.company
      .billingInfo.accruedBalance;
  // Gives what one order adds to the company's debt. Three orders for one person stay below the
  // five a day that are allowed.
  const order = async (userId: string) => {
    const before = await debt();
    const cardParams = { addressLine: "7 Quarry St", orderCode: "MQ_OVERNIGHT" };
    await change(sandbox, admin, "requestPhysicalCard", { userId, cardParams, waiveFee: true }, "user { id }");
    return (await debt()) - before;
  };
  // The waiver is asked for here as well, but it has no effect while the holder has no physical
  // card that was deleted or stopped for fraud.
  expect(await order(btoa("User:5"))).toBe(5_000);
  // This reason counts as a stop for fraud, so the card needn't be deleted for the next parcel to
  // be free.
  const card = Object.assign(sandbox.store.entity("Card", 5), { frozen: true, frozenReason: "THREE_DS_REJECTED" });
  expect(await order(btoa("User:5"))).toBe(0);
  await change(sandbox, admin, "deleteCard", { cardId: card.id, reason: "FRAUD_CONFIRMED" }, "deletedCardId");
  expect(await order(btoa("User:5"))).toBe(0);
});

test("a new card of a frozen company is frozen like its others", async () => {
  const { id } = sandbox.store.all("UserAllocation").find(({ user }) => user?.email === "overdue@corvena.test")!;
  const card = { userAllocationId: id, name: "Ink" };
  const selection = "newCardEdge { node { frozen frozenReason } }";
  // This is the state that stateOfNew gives to cards of a frozen company.
  expect((await change(sandbox, "overdue@corvena.test", "createCard", card, selection)).newCardEdge.node).toEqual({
    frozen: true,
    frozenReason: "COMPANY_FROZEN",
  });
});

/**
 * Matches card 22 in budget, holder and kind, so that a replacement differs only where a test
 * wants it to.
 */
const newFootage = { budgetId: btoa("Budget:2"), ownerId: btoa("User:3"), name: "Stock footage", type: "RECURRING" };

test("whoever holds a vendor card gets another one for it, with what it had left and no more", async () => {
  const { store } = sandbox;
  await toggle(member, 22, true);
  const left = () =>
    read(sandbox, member, `{ node(id: "${cardId(22)}") { ... on Card { userAllocation { balance } } } }`);
  const { balance } = (await left()).node.userAllocation;
  // With nothing left, the replacement further down couldn't show that money moves over.
  expect(balance).toBeGreaterThan(0);
  const selection = "newCardEdge { node { id user { id } userAllocation { balance recurringAmount } } }";
  // Asks by default for exactly what card 22 has: its balance, and the 20,000 it gets each period.
  // Each case below overrides one value and so breaks one rule.
  const replace = (input: object, replacedCardId: string | null = cardId(22)) => {
    const funds = { amount: balance, recurringAmount: 20_000 };
    return change(
      sandbox,
      member,
      "createVirtualCardForBudget",
      { ...newFootage, ...funds, replacedCardId, ...input },
      selection,
    );
  };
  await expect(replace({ amount: balance + 1 })).rejects.toThrow("Insufficient");
  await expect(replace({ recurringAmount: 20_001 })).rejects.toThrow("Insufficient");
  await expect(replace({ shareBudgetFunds: true })).rejects.toThrow("Insufficient");
  // In turn: another holder, another budget, and a member card, which has no funds of its own to
  // pass on.
  for (const input of [{ ownerId: btoa("User:5") }, { budgetId: btoa("Budget:1") }, { replacedCardId: cardId(23) }]) {
    await expect(replace(input)).rejects.toThrow("not_authorized");
  }
  // Without a card to replace, a member can't create a vendor card at all.
  await expect(replace({}, null)).rejects.toThrow("not_authorized");
  const { node } = (await replace({})).newCardEdge;
  expect(node).toMatchObject({ user: { id: btoa("User:3") }, userAllocation: { balance, recurringAmount: 20_000 } });
  // An amount of 1 isn't too much; card 22 has already been replaced and can't be used twice.
  await expect(replace({ amount: 1 })).rejects.toThrow("not_authorized");
  expect(store.find("Card", node.id).budget?.id).toBe(newFootage.budgetId);
});

test("no card moves to a budget of another company", async () => {
  const move = { cardId: cardId(22), budgetId: btoa("Budget:12") };
  await expect(change(sandbox, admin, "updateCard", move, "card { id }")).rejects.toThrow("not_authorized");
  // The card still being in its old budget shows that nothing was changed before the refusal.
  expect(sandbox.store.entity("Card", 22).budget?.id).toBe(btoa("Budget:2"));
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
  // The refused attempt leaves neither a card nor a reserved amount behind.
  expect([await left(), store.all("Card").length]).toEqual([before, cards]);

  const { node: card } = (await create(50_000)).newCardEdge;
  expect(card.userAllocation).toEqual({ isVendorCard: true, availableFunds: 50_000 });
  // The whole amount leaves the budget at creation, before anything is spent.
  expect(await left()).toBe(before - 50_000);
  buy(store, store.find("Card", card.id), { amount: 20_000, clearedAt: now() });
  const rename = { cardId: card.id, name: "Ropes" };
  // An edit that names no amount must keep 50,000 − 20,000 = 30,000, not set the funds anew.
  expect(await change(sandbox, admin, "updateCard", rename, "card { name userAllocation { availableFunds } }")).toEqual(
    {
      card: { name: "Ropes", userAllocation: { availableFunds: 30_000 } },
    },
  );

  // All that isn't spent: the budget has before − 50,000 and the card 30,000, which makes before −
  // 20,000.
  const all = before - 20_000;
  await expect(create(all)).rejects.toThrow("Insufficient");
  // Naming the old card adds its 30,000 to what the budget has, so the amount refused a line
  // earlier now fits exactly.
  const { node: heir } = (await create(all, card.id)).newCardEdge;
  expect(await left()).toBe(0);
  for (const { id } of [card, heir]) await change(sandbox, admin, "deleteCard", { cardId: id }, "deletedCardId");
  // Both cards are gone, and only the 20,000 that was spent doesn't come back.
  expect(await left()).toBe(all);
});
