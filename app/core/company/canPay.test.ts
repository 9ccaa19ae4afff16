/*
 * Goes through pairs of account and role to show that each condition in `canPay` can refuse on its
 * own.
 */
import { expect, test } from "vitest";
import { canPay } from "./canPay";

const authorized = { isAuthorizedForPayments: true };

// The disabled account names no state, which counts as completed, so `isHidden` alone refuses it.
test.each([
  ["an authorized account", { state: "COMPLETED" }, authorized, true],
  ["one that nobody has authorized", { state: "COMPLETED" }, { isAuthorizedForPayments: false }, false],
  ["one without a role", {}, null, false],
  ["a disabled one", { bankIntegrationDetail: { isHidden: true } }, authorized, false],
  ["one that lacks papers", { state: "NEEDS_DOCUMENTS" }, authorized, false],
  ["one whose import went wrong", { state: "IMPORT_PROBLEM" }, authorized, false],
])("%s", (_, account, role, pays) => expect(canPay(account, role)).toBe(pays));
