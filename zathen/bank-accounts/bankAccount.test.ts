/*
 * Pins down the pure rules that give an account its mark, its names, its listed balance and the
 * chance to be authorized. One healthy checking account is the base, and the cases spread a few
 * changed fields over it, so that a row shows just what makes the difference.
 */
import { expect, test } from "vitest";
import {
  type BankAccount,
  canBeAuthorized,
  labelOf,
  listedBalance,
  markOf,
  numberBelowTitle,
  titleOf,
} from "./bankAccount";

const role = { id: "role", isPrimary: false, isAuthorizedForPayments: true };
const account: BankAccount = {
  id: "account",
  nickname: null,
  institutionName: null,
  bankAccountNumberLastFour: "6789",
  accountType: "CHECKING",
  state: "COMPLETED",
  connectionStatus: null,
  verifiedByMethod: null,
  bankIntegrationDetail: { connectionId: "bank", isHidden: false, showBalance: true, balance: 12_345 },
  paymentBankAccount: role,
};
const notAuthorized = { ...role, isAuthorizedForPayments: false };

// Some rows meet two conditions at once to fix the order inside markOf: a primary account that
// needs documents reads "Primary", and an unauthorized one under review reads "Pending
// verification", not "Needs authorization".
test.each<[string, Partial<BankAccount>, string?]>([
  ["all is well", {}, undefined],
  ["also with a word that it is connected", { connectionStatus: "CONNECTED" }, undefined],
  ["it pays by default", { state: "NEEDS_DOCUMENTS", paymentBankAccount: { ...role, isPrimary: true } }, "Primary"],
  ["papers come before the rest", { state: "NEEDS_DOCUMENTS", paymentBankAccount: notAuthorized }, "Upload documents"],
  ["somebody reads them", { state: "UNDER_REVIEW", paymentBankAccount: notAuthorized }, "Pending verification"],
  ["nobody has agreed", { paymentBankAccount: notAuthorized }, "Needs authorization"],
  ["savings needn't pay", { accountType: "SAVINGS", paymentBankAccount: notAuthorized }, undefined],
  ["its bank is silent", { connectionStatus: "DISCONNECTED" }, "Disconnected"],
  ["it has no role", { paymentBankAccount: null }, "Import problem"],
])("an account's mark when %s", (_, fields, text) => expect(markOf({ ...account, ...fields })?.text).toBe(text));

// The flag has to be exactly false: a missing role yields undefined, which doesn't count as a
// refusal.
test.each<[string, Partial<BankAccount>, boolean]>([
  ["that waits for the company's word", { paymentBankAccount: notAuthorized }, true],
  ["that has it", {}, false],
  ["under review", { state: "UNDER_REVIEW", paymentBankAccount: notAuthorized }, false],
  ["without a role", { paymentBankAccount: null }, false],
])("an account %s can be authorized: %s", (_, fields, isAsked) =>
  expect(canBeAuthorized({ ...account, ...fields })).toBe(isAsked),
);

test("an account's number stands once, under its name or in its place", () => {
  const named = { ...account, nickname: "Till" };
  expect([titleOf(named), numberBelowTitle(named), labelOf(named)]).toEqual([
    "Till",
    "Checking ••••6789",
    "Till ••••6789",
  ]);
  // With neither nickname nor institution, the title is already the number, so nothing is left for
  // the line below.
  expect([titleOf(account), numberBelowTitle(account), labelOf(account)]).toEqual([
    "Checking ••••6789",
    "",
    "••••6789",
  ]);
});

// The limit counts digits: 9,999,999,999 has ten and is shown, 10,000,000,000 has eleven and
// isn't. Zero is falsy and drops out as well.
test.each([
  [9_999_999_999, 9_999_999_999],
  [10_000_000_000, undefined],
  [0, undefined],
])("of a balance of %d cents a list shows %s", (balance, shown) => {
  // The outer spread is shallow, so the detail is rebuilt whole; with the balance alone,
  // showBalance would be lost and nothing listed.
  const detail = { ...account.bankIntegrationDetail!, balance };
  expect(listedBalance({ ...account, bankIntegrationDetail: detail })).toBe(shown);
});
