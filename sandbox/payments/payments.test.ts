/*
 * Runs a sandbox through its queries and mutations and checks what payments do to the balances of
 * each program. Most of the tests follow one path: read the balances, pay or move the clock, then
 * compare a second read with the first. Each test run builds its own sandbox, so changes made
 * straight in its store don't reach other tests. The clock is shared by the whole process, so
 * tests that move it first register its return to real time.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import { change, read } from "../ask";
import { createSandbox, type Sandbox } from "../sandbox";
import { postPayment, returnPayment } from "./payments";

type Balances = { [amount: string]: number };
type Program = { uuid: string; billingInfo: Balances; creditInfo: Balances };

const admin = "admin@corvena.test";
/**
 * Ids are the base64 form of "Type:number", which is why tests can build them for companies 2 and
 * 3 as well.
 */
const companyId = btoa("Company:1");
/**
 * Throws when no account ends in these digits, so a changed seed shows up here and not as a
 * puzzling refusal later.
 */
const accountWith = ({ store }: Sandbox, lastFour: string) =>
  store.all("BankAccount").find((account) => account.bankAccountNumberLastFour === lastFour)!.id;

/** What company 1 owes, can borrow and has deposited for each program, once it is clear that all of it adds up. */
async function balancesOf(sandbox: Sandbox): Promise<{ [program: string]: Balances }> {
  // Asked for the company and for each program alike, so that the sum over the programs can be
  // held against the company's own figure.
  const billing = "billingInfo { accruedBalance balanceDue }";
  const credit = "creditInfo { creditLimit availableBalance reservesAmount clearedBalance securedBalance }";
  const { billingInfo, companyPrograms } = (
    await read(
      sandbox,
      admin,
      `{ currentUser { company { ${billing} companyPrograms { edges { node { uuid ${billing} ${credit} } } } } } }`,
    )
  ).currentUser.company;
  const programs = companyPrograms.edges.map(({ node }: { node: Program }) => {
    // The two parts have no field name in common, so neither overwrites an amount of the other.
    const balances = { ...node.billingInfo, ...node.creditInfo };
    const { accruedBalance, availableBalance, reservesAmount } = balances;
    // Each unit of the limit is owed, available or held back. A held payment of 500 takes 500 off
    // what is owed and adds 500 to the reserves, so the sum stays put.
    expect(accruedBalance! + availableBalance! + reservesAmount!).toBe(balances.creditLimit);
    return [node.uuid, balances];
  });
  const owed = programs.reduce((sum: number, [, balances]: [string, Balances]) => sum + balances.accruedBalance!, 0);
  expect(billingInfo.accruedBalance).toBe(owed);
  return Object.fromEntries(programs);
}

/**
 * Adds the differences by name: `{ accruedBalance: 900 }` changed by `{ accruedBalance: -500 }`
 * gives 400. Amounts that `by` leaves out stay as they are, and names that the balances lack have
 * no effect.
 */
const changed = (balances: Balances | undefined, by: Balances): Balances =>
  Object.fromEntries(Object.entries(balances!).map(([name, amount]) => [name, amount + (by[name] ?? 0)]));

// The last column says where the 500 goes while the payment is pending: to the available credit
// without a hold, to the reserves with one.
test.each([
  ["frees credit at once", false, { availableBalance: 500 }],
  ["is held until it arrives", true, { reservesAmount: 500 }],
])("what is owed and what is left make the limit while a payment %s", async (_, hold, credit) => {
  const sandbox = createSandbox();
  // Policy 1 belongs to company 1 through the seed of the payments, which sets no hold there.
  // Setting it in both rows makes them independent of that.
  sandbox.store.entity("HoldPolicy", 1, { hold });
  const before = await balancesOf(sandbox);
  // Differences count from the very first read, not from the step before. Spreading `before` also
  // demands that the other programs haven't moved.
  const expectChange = async (by: Balances) =>
    expect(await balancesOf(sandbox)).toEqual({ ...before, "program-1": changed(before["program-1"], by) });

  const paymentRequests = [{ companyProgramUuid: "program-1", amount: 500 }];
  const input = { companyId, bankAccountId: accountWith(sandbox, "4821"), paymentRequests };
  await change(sandbox, admin, "makeOffCyclePayment", input, "company { id }");
  await expectChange({ accruedBalance: -500, balanceDue: -500, ...credit });

  // Takes the first pending payment in the store, so the steps below rely on no older one being
  // pending.
  const payment = sandbox.store.all("Payment").find(({ status }) => status === "PENDING")!;
  postPayment(payment, new Date());
  // Both rows meet here: whatever was held is now available, and only with the arrival does the
  // cleared balance fall too.
  await expectChange({ accruedBalance: -500, balanceDue: -500, availableBalance: 500, clearedBalance: -500 });

  // A returned payment no longer counts among the deeds, even after it was posted, so no
  // difference to the start may remain.
  returnPayment(payment, new Date());
  await expectChange({});
});

test.each([
  ["by hand, pays late", false, 38],
  ["by itself, owes nothing that was billed", true, 0],
])("40 days later a company that pays %s, and what it has bought has settled", async (_, isAutodraft, daysPastDue) => {
  const sandbox = createSandbox();
  const before = await balancesOf(sandbox);
  Object.assign(sandbox.store.entity("Company", 1).billingSettings!, { isAutodraft });
  // Registered before the clock is moved, so that real time comes back even when an expectation
  // below fails.
  onTestFinished(() => void vi.useRealTimers());
  // 86,400,000 milliseconds are a day. Only `Date` is faked; real timers keep running, so that
  // nothing a request awaits can get stuck.
  vi.useFakeTimers({ now: Date.now() + 40 * 86_400_000, toFake: ["Date"] });
  const { clearedBalance, accruedBalance, balanceDue } = (await balancesOf(sandbox))["program-1"]!;
  expect(clearedBalance).toBe(accruedBalance);
  // Who pays by hand still owes exactly what had accrued 40 days earlier, and all of it is due by
  // now. With autodraft both amounts are 0.
  expect([balanceDue, accruedBalance]).toEqual(Array(2).fill(isAutodraft ? 0 : before["program-1"]!.accruedBalance));
  const query = "{ currentUser { company { nextPaymentDate billingInfo { daysPastDue } unredeemablePoints } } }";
  const { company } = (await read(sandbox, admin, query)).currentUser;
  expect(company.billingInfo.daysPastDue).toBe(daysPastDue);
  expect(company.unredeemablePoints).toBe(0);
  expect(Date.parse(company.nextPaymentDate)).toBeGreaterThan(Date.now());
});

test("bills are paid out of the deposit where the company wants that, as far as there is one", async () => {
  const sandbox = createSandbox();
  const { store } = sandbox;
  const settings = { isAutodraft: true, autodraftPreference: "DEPOSIT" } as const;
  Object.assign(store.entity("Company", 1).billingSettings!, settings);
  onTestFinished(() => void vi.useRealTimers());
  // Remembers what the seed brought along, before the clock moves, so that payments made in the 40
  // days can be told apart.
  const known = new Set([...store.all("Payment"), ...store.all("SecuredTransfer")].map(({ id }) => id));
  vi.useFakeTimers({ now: Date.now() + 40 * 86_400_000, toFake: ["Date"] });
  for (const { balanceDue } of Object.values(await balancesOf(sandbox))) expect(balanceDue).toBe(0);
  // Compares the company by identity, which works because the store hands out the same object that
  // the payments refer to.
  const isNew = ({ id, company }: { id: string; company?: unknown }) =>
    !known.has(id) && company === store.entity("Company", 1);
  // A set of programs tells which of them paid in this way, but not how often or how much.
  const payers = (type: "Payment" | "SecuredTransfer") =>
    new Set(
      store
        .all(type)
        .filter(isNew)
        .map(({ companyProgram }) => companyProgram?.uuid),
    );
  // Program 4 has a deposit and pays from it. Program 1 has none, so its bill still goes to the
  // bank although the company prefers the deposit.
  expect([payers("Payment"), payers("SecuredTransfer")]).toEqual([new Set(["program-1"]), new Set(["program-4"])]);
});

test("little credit is raised by one payment at a time, however often somebody looks", async () => {
  const sandbox = createSandbox();
  const { store } = sandbox;
  onTestFinished(() => void vi.useRealTimers());
  store.entity("Company", 1).autoPayConfig = { active: true, autoPayThreshold: 100, autoPayAmount: 500 };
  const payments = async () => {
    // Between the configuration and the count nothing happens but these reads. Three in a row show
    // that a repeated look doesn't order the same payment again.
    for (let look = 0; look < 3; look += 1) await balancesOf(sandbox);
    return store.all("Payment").filter(({ type }) => type === "Low Balance Auto Pay").length;
  };
  expect(await payments()).toBe(1);
  vi.useFakeTimers({ now: Date.now() + 8 * 86_400_000, toFake: ["Date"] });
  // The count includes the first payment, so 2 means that the three later looks raised just one
  // more.
  expect(await payments()).toBe(2);
});

test("a payment comes back where its account holds too little, and frees a company that was frozen for its debt where not", async () => {
  const sandbox = createSandbox();
  const { store } = sandbox;
  onTestFinished(() => void vi.useRealTimers());
  // Kept as the object itself and not as an id, because its bank balance is changed further down.
  const account = store.all("BankAccount").find((one) => one.bankAccountNumberLastFour === "7415")!;
  const owner = "overdue@corvena.test";
  // `payments(first: 1)` yields the newest payment, since the company's payments are ranked by
  // latest day first.
  const query = `{ currentUser { company { status billingInfo { accruedBalance balancePastDue }
    payments(first: 1) { edges { node { status } } } } allCards { edges { node { frozen } } } } }`;
  const look = async () => {
    const { company, allCards } = (await read(sandbox, owner, query)).currentUser;
    const { status, billingInfo, payments } = company;
    return { ...billingInfo, payment: payments.edges[0].node.status, status, isFrozen: allCards.edges[0].node.frozen };
  };
  const before = await look();
  const pay = async () => {
    // Pays the whole debt as it stood at the start, so the debt is 0 as soon as the order is made.
    // The company stays frozen until the money is there.
    const request = { companyProgramUuid: "program-3", amount: before.accruedBalance };
    const input = { companyId: btoa("Company:3"), bankAccountId: account.id, paymentRequests: [request] };
    await change(sandbox, owner, "makeOffCyclePayment", input, "company { id }");
    expect(await look()).toMatchObject({ accruedBalance: 0, status: "frozen" });
    // Eight days are twice the four that a payment is expected to take, so its outcome is settled
    // by the next look.
    vi.useFakeTimers({ now: Date.now() + 8 * 86_400_000, toFake: ["Date"] });
    return look();
  };
  expect(await pay()).toMatchObject({ ...before, payment: "RETURNED", status: "frozen", isFrozen: true });
  // Holds 100 more than the debt, so the second attempt can succeed. The 100 left at the end prove
  // that the debt was taken exactly once.
  account.bankIntegrationDetail = { ...account.bankIntegrationDetail, balance: before.accruedBalance + 100 };
  const paid = { accruedBalance: 0, payment: "POSTED", status: "active", isFrozen: false };
  expect(await pay()).toMatchObject(paid);
  expect(account.bankIntegrationDetail.balance).toBe(100);
});

test("a payment from the deposit lowers the debt and the limit", async () => {
  const sandbox = createSandbox();
  const before = await balancesOf(sandbox);
  const input = { companyCorvenaUuid: "company-1", companyProgramUuid: "program-4", userUuid: "user-1", amount: 500 };
  const { securedTransfer } = await change(
    sandbox,
    admin,
    "payWithSecuredFunds",
    input,
    "securedTransfer { signedAmount transferStatus }",
  );
  expect(securedTransfer).toEqual({ signedAmount: -500, transferStatus: "POSTED" });
  // Debt and limit fall by the same 500, so the available credit doesn't change: -500 + 0 + 0 =
  // -500 keeps the sum that `balancesOf` checks.
  const fallen = {
    accruedBalance: -500,
    balanceDue: -500,
    clearedBalance: -500,
    creditLimit: -500,
    securedBalance: -500,
  };
  expect(await balancesOf(sandbox)).toEqual({ ...before, "program-4": changed(before["program-4"], fallen) });
});

test("whoever pays hears of what came back and what is late, and nobody else", async () => {
  const sandbox = createSandbox();
  const types = async (email: string) => {
    const query = "{ currentUser { actionableAlerts { edges { node { type } } } } }";
    const { edges } = (await read(sandbox, email, query)).currentUser.actionableAlerts;
    return edges.map(({ node }: { node: { type: string } }) => node.type);
  };
  // Other alerts may stand beside these three; for the member below, only those about payments and
  // statements are ruled out.
  expect(await types("overdue@corvena.test")).toEqual(
    expect.arrayContaining(["PAYMENT_PAST_DUE_12_DAYS", "PAYMENT_DECLINED_NSF", "STATEMENT_GENERATED"]),
  );
  expect(await types("admin@corvena.test")).toContain("PAYMENT_POSTED");
  expect((await types("member@corvena.test")).filter((type: string) => /PAYMENT|STATEMENT/.test(type))).toEqual([]);
});

/**
 * Has to stand above the next table, which calls it while the module loads.
 */
const request = (amount: number, companyProgramUuid = "program-1") => ({ companyProgramUuid, amount });

// The second column overrides parts of a payment that would otherwise pass, so each row has a
// single reason for its refusal. The last two columns replace the caller and the account where
// that is the reason.
test.each<[string, object, string, string?, string?]>([
  ["no amount", { paymentRequests: [] }, "above 0"],
  ["an amount below 0", { paymentRequests: [request(500), request(-500)] }, "above 0"],
  [
    "another company's program beside an own one",
    { paymentRequests: [request(500), request(500, "program-3")] },
    "no program",
  ],
  ["more than the week's limit", { paymentRequests: [request(5_000_000), request(200_000)] }, "too large"],
  ["another company", { companyId: btoa("Company:2") }, "not_authorized"],
  ["an account that isn't authorized", {}, "can't pay", admin, "1907"],
  ["a disabled account", {}, "can't pay", admin, "2264"],
  ["another company's account", {}, "can't pay", admin, "3092"],
  ["a bookkeeper", {}, "not_authorized", "bookkeeper@corvena.test"],
])("a payment is refused as a whole for %s", async (_, input, refusal, email = admin, lastFour = "4821") => {
  const sandbox = createSandbox();
  const before = await balancesOf(sandbox);
  const usual = {
    companyId,
    bankAccountId: accountWith(sandbox, lastFour),
    paymentRequests: [request(500)],
  };
  // Not awaited here, so that the expectation receives the promise and can check how it fails. The
  // balances are read only after that.
  const payment = change(sandbox, email, "makeOffCyclePayment", { ...usual, ...input }, "company { id }");
  await expect(payment).rejects.toThrow(refusal);
  // Matters most for the rows that mix a good request with a bad one: the good 500 mustn't be
  // booked either.
  expect(await balancesOf(sandbox)).toEqual(before);
});

// Works like the table above: each row spoils one part of a payment from the deposit of program 4.
test.each<[string, object, string, string?]>([
  ["more than the deposit holds", { amount: 150_001 }, "too large"],
  ["a program without a deposit", { companyProgramUuid: "program-1" }, "too large"],
  ["somebody else's name", { userUuid: "user-9" }, "not_authorized"],
  ["a bookkeeper", { userUuid: "user-13" }, "not_authorized", "bookkeeper@corvena.test"],
])("a deposit doesn't pay for %s", async (_, input, refusal, email = admin) => {
  const sandbox = createSandbox();
  const usual = { companyCorvenaUuid: "company-1", companyProgramUuid: "program-4", userUuid: "user-1", amount: 500 };
  const payment = change(sandbox, email, "payWithSecuredFunds", { ...usual, ...input }, "securedTransfer { id }");
  await expect(payment).rejects.toThrow(refusal);
});

test("a frozen administrator moves none of the company's money", async () => {
  const sandbox = createSandbox();
  sandbox.store.entity("User", 1, { frozen: true });
  const bankAccountId = accountWith(sandbox, "4821");
  const points = { points: 4_000, redemptionType: "CASH_BACK", fulfillmentType: "ACH" };
  // The three calls start while the array is built and are then checked in turn; a single one that
  // went through would fail the test.
  for (const attempt of [
    change(
      sandbox,
      admin,
      "makeOffCyclePayment",
      { companyId, bankAccountId, paymentRequests: [request(500)] },
      "company { id }",
    ),
    change(sandbox, admin, "redeemRewards", { companyId, ...points }, "rewardRedemption { id }"),
    change(
      sandbox,
      admin,
      "updateCompanyPaymentBankAccount",
      { companyId, bankAccountUuid: accountWith(sandbox, "7730"), isPrimary: true },
      "paymentBankAccount { id }",
    ),
  ])
    await expect(attempt).rejects.toThrow("not_authorized");
});
