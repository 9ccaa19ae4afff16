/*
 * Tests how a company links, changes and removes bank accounts, through the same queries,
 * mutations and widget pages that the app uses. Each test creates its own sandbox, so none sees
 * the changes of another. Most compare what listed returns before and after a step: one word for
 * each account, under its last four digits. The digits and connection names in the tests belong to
 * the demo data, or to what the widget imports, and have to change along with them.
 */
import { expect, onTestFinished, test, vi } from "vitest";
import type { Types } from "~/generated/api";
import { change, read } from "../ask";
import { createSandbox, type Sandbox } from "../sandbox";

const admin = "admin@corvena.test";
/**
 * Ids of the API are the Base64 text of a type and a number.
 */
const companyId = btoa("Company:1");

/**
 * Searches the whole store and not just the admin's company, which the refusal of another
 * company's account depends on.
 */
const idOf = ({ store }: Sandbox, lastFour: string) =>
  store.all("BankAccount").find((account) => account.bankAccountNumberLastFour === lastFour)!.id;

/**
 * Sums up each account in one word. The digits are the keys, so two accounts with the same last
 * four would show as one; count the store's accounts where that matters.
 */
async function listed(sandbox: Sandbox): Promise<{ [lastFour: string]: string }> {
  const fields = "bankAccountNumberLastFour state paymentBankAccount { isPrimary isAuthorizedForPayments }";
  const query = `{ currentUser { company { bankConnections { bankAccounts { ${fields} } } } } }`;
  const { bankConnections } = (await read(sandbox, admin, query)).currentUser.company;
  const accounts: Types["BankAccount"][] = bankConnections.flatMap(
    (bank: Types["BankConnection"]) => bank.bankAccounts,
  );
  return Object.fromEntries(
    accounts.map(({ bankAccountNumberLastFour, state, paymentBankAccount: role }) => {
      // The strongest role wins: "primary" hides "authorized", and "authorized" hides the state. A
      // state such as "COMPLETED" therefore also says that the account can't pay yet.
      const rights = role?.isAuthorizedForPayments ? "authorized" : state;
      return [bankAccountNumberLastFour, role?.isPrimary ? "primary" : rights];
    }),
  );
}

/** Opens the widget and presses these buttons, one on each page. */
async function goThroughWidget(sandbox: Sandbox, steps: string[], connectionUuid = "") {
  // Without a connectionUuid the widget starts with the choice of a bank; with one it goes
  // straight to signing in there.
  const query = `{ currentUser { company { bankIntegrations(connectionUuid: "${connectionUuid}") { widgetUrl } } } }`;
  const { widgetUrl } = (await read(sandbox, admin, query)).currentUser.company.bankIntegrations;
  let page = await (await sandbox.fetch(widgetUrl)).text();
  for (const step of steps) {
    // Taken anew from each page, as the form of that page carries it. A missing field fails the
    // test here.
    const visit = /name="visit" value="([^"]+)"/.exec(page)![1]!;
    const body = new URLSearchParams({ visit, step });
    page = await (await sandbox.fetch(widgetUrl.split("?")[0], { method: "POST", body })).text();
  }
  // The last page links back into the app, and the link's metadata is JSON that holds the guid for
  // syncBankConnections.
  const link = /corvenapay:[^"]+/.exec(page)![0];
  return { widgetUrl, guid: JSON.parse(URL.parse(link)!.searchParams.get("metadata")!).member_guid as string };
}

test("a bank's accounts are imported once, and can't pay yet", async () => {
  const sandbox = createSandbox();
  const before = await listed(sandbox);
  const { widgetUrl, guid } = await goThroughWidget(sandbox, ["bank Tidewell Bank", "signIn"]);
  const input = { companyId, connectionGuid: guid, sync: true };
  await change(sandbox, admin, "syncBankConnections", input, "actingOnCompany");
  // Repeated on purpose: syncing the same connection again has to leave the list as it is.
  await change(sandbox, admin, "syncBankConnections", input, "actingOnCompany");
  expect(await listed(sandbox)).toEqual({ ...before, 2218: "COMPLETED", 6604: "COMPLETED" });
  // The address of a widget that was gone through doesn't open it a second time.
  expect(await (await sandbox.fetch(widgetUrl)).text()).toContain("expired");
});

test("a bank that is linked again keeps its accounts, and brings back what was removed", async () => {
  const sandbox = createSandbox();
  const link = async () => {
    const { guid } = await goThroughWidget(sandbox, ["bank Tidewell Bank", "signIn"]);
    await change(sandbox, admin, "syncBankConnections", { companyId, connectionGuid: guid }, "actingOnCompany");
  };
  await link();
  // Counts the accounts themselves, as listed would not show a second one with the same digits.
  const count = () => sandbox.store.all("BankAccount").length;
  // Taken after the first link, so it includes the account 6604 that is removed next and has to
  // come back.
  const before = [count(), await listed(sandbox)];
  const bankAccountId = idOf(sandbox, "6604");
  await change(sandbox, admin, "retireCompanyBankAccount", { companyId, bankAccountId }, "bankAccount { id }");
  await link();
  expect([count(), await listed(sandbox)]).toEqual(before);
});

test("a broken connection works again with the accounts that it had", async () => {
  const sandbox = createSandbox();
  const before = await listed(sandbox);
  // Reconnecting needs no "bank" step, because the connection already says which bank it is.
  const { guid } = await goThroughWidget(sandbox, ["signIn"], "marram-1");
  await change(sandbox, admin, "syncBankConnections", { companyId, connectionGuid: guid }, "actingOnCompany");
  expect(await listed(sandbox)).toEqual(before);
  const { bankConnections } = sandbox.store.all("Company")[0]!;
  expect(bankConnections?.map(({ connectionStatus }) => connectionStatus)).not.toContain("DISCONNECTED");
});

test("one account pays by default, and another takes its place in the same step", async () => {
  const sandbox = createSandbox();
  const input = { companyId, bankAccountUuid: idOf(sandbox, "7730"), isPrimary: true };
  // Checks both roles beforehand, so that the swap below can't pass on accounts that already had
  // them.
  expect(await listed(sandbox)).toMatchObject({ 4821: "primary", 7730: "authorized" });
  await change(sandbox, admin, "updateCompanyPaymentBankAccount", input, "paymentBankAccount { id }");
  // The former primary account keeps its right to pay and loses only its first place.
  expect(await listed(sandbox)).toMatchObject({ 4821: "authorized", 7730: "primary" });
});

/**
 * The email is that of whoever tries it; rows without one are tried as the admin.
 */
type Refused = [what: string, mutation: string, lastFour: string, input: object, selection: string, email?: string];

const payload = "bankAccount { id }";
const role = "paymentBankAccount { id }";

// Each row breaks one rule, named by its first entry, which also completes the test's title.
test.each<Refused>([
  ["a disabled account as the primary one", "updateCompanyPaymentBankAccount", "2264", { isPrimary: true }, role],
  [
    "one that isn't authorized as the primary one",
    "updateCompanyPaymentBankAccount",
    "1907",
    { isPrimary: true },
    role,
  ],
  [
    "to authorize one without papers",
    "updateCompanyPaymentBankAccount",
    "5583",
    { isAuthorizedForPayments: true },
    role,
  ],
  ["to hide the primary account", "updateCompanyBankConnection", "4821", { isHidden: true }, "isHidden"],
  ["to delete the primary account", "retireCompanyBankAccount", "4821", {}, payload],
  ["another company's account", "retireCompanyBankAccount", "3092", {}, payload],
  ["somebody who only pays", "retireCompanyBankAccount", "6012", {}, payload, "bookkeeper@corvena.test"],
])("refused: %s", async (_, mutation, lastFour, input, selection, email = admin) => {
  const sandbox = createSandbox();
  const before = await listed(sandbox);
  const id = idOf(sandbox, lastFour);
  // The mutations name the same id differently: bankAccountUuid for the payment role,
  // bankAccountId for the others.
  const names = mutation === "updateCompanyPaymentBankAccount" ? { bankAccountUuid: id } : { bankAccountId: id };
  await expect(change(sandbox, email, mutation, { companyId, ...names, ...input }, selection)).rejects.toThrow();
  // An error alone isn't enough: a refused change must not have been carried out in part either.
  expect(await listed(sandbox)).toEqual(before);
});

test("a bank goes with its accounts, but not with the primary one", async () => {
  const sandbox = createSandbox();
  const remove = (connectionId: string) =>
    change(sandbox, admin, "deleteBankConnection", { connectionId }, "bankConnection { connectionStatus }");
  const before = await listed(sandbox);
  // The bank quillgate-1 holds the primary account, and the message has to say that this is the
  // reason.
  await expect(remove("quillgate-1")).rejects.toThrow("primary");
  expect(await listed(sandbox)).toEqual(before);
  await remove("marram-1");
  // The accounts 3356 and 9048 belong to marram-1. The order is no concern: keys that look like
  // whole numbers come in ascending order in both objects.
  expect(Object.keys(before).filter((lastFour) => lastFour !== "3356" && lastFour !== "9048")).toEqual(
    Object.keys(await listed(sandbox)),
  );
});

/**
 * An account typed in by hand. The tests spread their own fields over it, so a later field
 * replaces the one here.
 */
const byHand = {
  companyUuid: "company-1",
  bankRoutingNumber: "011000015",
  bankAccountNumber: "12345678901234567",
  bankName: "Fjord Bank",
};

test("an account in another name needs papers that its owner has sent", async () => {
  const sandbox = createSandbox();
  const create = (input: object) =>
    change(sandbox, admin, "createGiactBankAccount", { ...byHand, ...input }, "bankAccount { id state }");
  // The holder is the company itself, written with other capitals, which still counts as the same
  // name. Its own number keeps it apart from the account created next.
  expect(
    (await create({ accountHolderName: "Harbour lane studios", bankAccountNumber: "4444" })).bankAccount.state,
  ).toBe("COMPLETED");
  const { bankAccount } = await create({ accountHolderName: "Ada Quillen" });
  expect(bankAccount.state).toBe("NEEDS_DOCUMENTS");
  // The same bank and number give the account that exists already, even under a third name.
  expect((await create({ accountHolderName: "Somebody else" })).bankAccount.id).toBe(bankAccount.id);

  const send = (s3Keys: string[]) =>
    change(
      sandbox,
      admin,
      "uploadGiactBankDocuments",
      { bankAccountUuid: bankAccount.id, s3Keys },
      "bankAccount { state }",
    );
  const { url } = await change(sandbox, admin, "generateManualBankDocumentsUploadUrl", { companyId }, "url");
  // The address alone proves nothing: it is refused until a file has been uploaded to it, and
  // taken right after.
  await expect(send([url])).rejects.toThrow("no file of yours");
  await sandbox.fetch(url, { method: "PUT", body: "a voided check" });
  expect((await send([url])).bankAccount.state).toBe("UNDER_REVIEW");
  // Registered before the clock is changed, so the real one comes back even if an expectation
  // below fails.
  onTestFinished(() => void vi.useRealTimers());
  // Jumps six days ahead, after which the papers no longer keep the account from being authorized.
  // Only Date is faked, so timers that the requests may wait for still run.
  vi.useFakeTimers({ now: Date.now() + 6 * 86_400_000, toFake: ["Date"] });
  const authorize = { companyId, bankAccountUuid: bankAccount.id, isAuthorizedForPayments: true };
  const role = "paymentBankAccount { isAuthorizedForPayments }";
  expect(await change(sandbox, admin, "updateCompanyPaymentBankAccount", authorize, role)).toEqual({
    paymentBankAccount: { isAuthorizedForPayments: true },
  });
});

// The last digit of a routing number is a check digit. With the weights 3, 7 and 1, 011000015 adds
// up to 20, a multiple of ten, while 011000016 gives 21.
test.each([
  ["a mistyped routing number", { bankRoutingNumber: "011000016" }],
  ["too short an account number", { bankAccountNumber: "123" }],
])("%s names no account", async (_, input) => {
  const sandbox = createSandbox();
  // The holder is the company, so the refusal comes from the number and not from the name. The
  // row's input is spread last to replace the valid value.
  const whole = { ...byHand, accountHolderName: "Harbour Lane Studios", ...input };
  await expect(change(sandbox, admin, "createGiactBankAccount", whole, payload)).rejects.toThrow("no bank account");
});
