/*
 * Checks what a company's administrators can change about it, through the queries and mutations of
 * the API. Each test starts from a sandbox of its own, so the order of tests doesn't matter. Reads
 * and changes ask for the same fields, which lets whole companies be compared before and after.
 */
import { expect, test } from "vitest";
import { change, read } from "../ask";
import { createSandbox, type Sandbox } from "../sandbox";

const admin = "admin@corvena.test";
const id = btoa("Company:1");
const address = "street1 street2 city";
const company = `name timezone mailingAddress { ${address} } billingAddress { ${address} }
  billingSettings { billingFrequency billingDayOfWeek isAutodraft } billingInfo { balanceDue } nextPaymentDate`;
const companyOf = async (sandbox: Sandbox) =>
  (await read(sandbox, admin, `{ currentUser { company { ${company} } } }`)).currentUser.company;
/**
 * The input is spread after the id, so a case can aim at another company by giving its own id.
 */
const update = (sandbox: Sandbox, input: object, email = admin) =>
  change(sandbox, email, "updateCompanyWithAddresses", { id, ...input }, `company { ${company} }`);

/** Pays whatever has settled, as the app would. */
async function payOff(sandbox: Sandbox) {
  const query =
    "{ currentUser { company { companyPrograms { edges { node { uuid creditInfo { clearedBalance } } } } } } }";
  const { edges } = (await read(sandbox, admin, query)).currentUser.company.companyPrograms;
  // Each program gets a request for its own cleared balance, since settled debt in a single one is
  // enough to block a new cycle.
  const paymentRequests = edges.map(({ node }: { node: { uuid: string; creditInfo: { clearedBalance: number } } }) => ({
    companyProgramUuid: node.uuid,
    amount: node.creditInfo.clearedBalance,
  }));
  const input = { companyId: id, bankAccountId: btoa("BankAccount:1"), paymentRequests };
  await change(sandbox, admin, "makeOffCyclePayment", input, "company { id }");
}

test("what a change leaves out stays, and a corrected mailing address leaves the one for bills", async () => {
  const sandbox = createSandbox();
  const before = await companyOf(sandbox);
  const { company } = await update(sandbox, { mailingStreet1: "402 Harbour Ln" });
  // The company may show its mailing address as the one for bills. The expected value differs in
  // one street only, so it fails if the billing address moves along.
  expect(company).toEqual({ ...before, mailingAddress: { ...before.mailingAddress, street1: "402 Harbour Ln" } });
});

test("the billing cycle changes only once the balance is paid, and starts with nothing due", async () => {
  const sandbox = createSandbox();
  const weekly = {
    companyBillingParams: { billingFrequency: "weekly", billingDayOfWeek: "FRI", billingDayOfMonth: 1 },
  };
  await expect(update(sandbox, weekly)).rejects.toThrow("must be paid");
  await payOff(sandbox);
  const { company } = await update(sandbox, weekly);
  expect(company.billingSettings).toEqual({ billingFrequency: "weekly", billingDayOfWeek: "FRI", isAutodraft: false });
  expect(company.billingInfo.balanceDue).toBe(0);
  // A time without a zone is read as local, so getDay gives the weekday of the date itself, 5 for
  // Friday. A bare date would be read as UTC and could fall on Thursday further west.
  expect(new Date(`${company.nextPaymentDate}T12:00`).getDay()).toBe(5);
});

test.each<[string, object, string?]>([
  ["a bookkeeper", { timezone: "US/Alaska" }, "bookkeeper@corvena.test"],
  ["a bookkeeper", { companyBillingParams: { isAutodraft: true } }, "bookkeeper@corvena.test"],
  ["another company", { id: btoa("Company:2"), timezone: "US/Alaska" }],
  ["an empty name", { name: "" }],
])("a change is refused for %s: %o", async (_, input, email) => {
  const sandbox = createSandbox();
  const before = await companyOf(sandbox);
  await expect(update(sandbox, input, email)).rejects.toThrow();
  // An error isn't enough: a refused change must also leave all these fields as they were.
  expect(await companyOf(sandbox)).toEqual(before);
});

test("automatic payments need a primary account to be turned on, and none to be turned off", async () => {
  const sandbox = createSandbox();
  const set = async (isAutodraft: boolean) =>
    (await update(sandbox, { companyBillingParams: { isAutodraft } })).company.billingSettings.isAutodraft;
  expect(await set(true)).toBe(true);
  Object.assign(sandbox.store.entity("PaymentBankAccount", 1), { isPrimary: false });
  // Turning it off has to come between the two attempts: the account is checked only when the
  // setting goes from off to on, so asking for true while it is still on would pass.
  expect(await set(false)).toBe(false);
  await expect(set(true)).rejects.toThrow("primary bank account");
});
