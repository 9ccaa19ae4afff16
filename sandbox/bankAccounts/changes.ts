/*
 * Changes accounts that already exist: their names, settings and payment roles, and whether they
 * stay at all. Mutations that name an account get it from `ownAccount`, which throws before
 * anything is written; deleting a connection makes its own check. The primary account can't be
 * hidden or removed, so another must be made primary first. Entities are changed in place, and
 * what is returned already shows the change.
 */
import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";
import { refuseFrozen } from "../budgets/money";
import { isPermitted } from "../company/permissions";
import type { Context, Fields } from "../features";
import type { Entity, Store } from "../store";
import { canPay, primaryAccountOf } from "./bankAccounts";

type Account = Entity<"BankAccount">;
type Setting = Pick<Types["BankIntegrationDetail"], "isHidden" | "showBalance">;

/** An account of the caller's own company, for somebody who may change it. */
export function ownAccount({ store, user }: Context, id: string, companyId = user.company?.id): Account {
  refuseFrozen(user);
  const account = store.find("BankAccount", id);
  // Callers may name the company by either of its two ids. The id is held against the account's
  // own company, so somebody else's account gives the same error as a missing permission.
  const isOwn = [account.company?.id, account.company?.corvenaUuid].includes(companyId);
  if (!isOwn || !isPermitted(user, account.company, "settingsEditBankAccountSettings")) {
    throw new GraphQLError("not_authorized");
  }
  return account;
}

/** Payments are drawn from it by themselves, so another account must take its place first. */
function refusePrimary(account: Account) {
  // An account without a payment role passes.
  if (account.paymentBankAccount?.isPrimary) throw new GraphQLError("The primary account must stay");
}

function makePrimary(store: Store, account: Account) {
  if (!canPay(account)) throw new GraphQLError("This account can't pay");
  // The former primary is cleared before the new one is set. If both are the same account, it ends
  // as primary; the other way round, the company would be left with none. `canPay` has already
  // made sure that the account has a role.
  const former = primaryAccountOf(store, account.company!);
  if (former) former.paymentBankAccount!.isPrimary = false;
  account.paymentBankAccount!.isPrimary = true;
}

function authorize({ state, paymentBankAccount }: Account) {
  // Only these two states hold an account back here. One in another state, such as IMPORT_PROBLEM,
  // is still refused when it has no payment role.
  const isChecked = state !== "NEEDS_DOCUMENTS" && state !== "UNDER_REVIEW";
  if (!isChecked || !paymentBankAccount) throw new GraphQLError("Nobody has checked whose account it is");
  paymentBankAccount.isAuthorizedForPayments = true;
}

/**
 * The role is an entity of its own and would stay in the store if only the account were removed.
 */
function remove(store: Store, { id, paymentBankAccount }: Account) {
  store.remove("BankAccount", id);
  if (paymentBankAccount) store.remove("PaymentBankAccount", paymentBankAccount.id!);
}

/**
 * Blank names become null: "  Till " is kept as "Till", and "   " clears the name.
 */
const nameOf = (nickname: string | null | undefined) => nickname?.trim().slice(0, 50) || null;

export const fields: Fields = {
  Mutation: {
    updateCompanyBankAccount(_, { input }, context) {
      const bankAccount = ownAccount(context, input.bankAccountId, input.companyId);
      bankAccount.nickname = nameOf(input.nickname);
      return { bankAccount };
    },
    updateCompanyBankConnection(_, { input }, context) {
      const { bankAccountId, companyId, isHidden, showBalance, nickname } = input;
      const account = ownAccount(context, bankAccountId, companyId);
      // Stands before the first write, so a refused call changes nothing.
      if (isHidden) refusePrimary(account);
      // Holds only the settings that were given, so that the spread below keeps the old value of
      // the others. A null nickname is also left alone here, while an empty one clears it.
      const change: Setting = {};
      if (isHidden != null) change.isHidden = isHidden;
      if (showBalance != null) change.showBalance = showBalance;
      account.bankIntegrationDetail = { ...account.bankIntegrationDetail, ...change };
      if (nickname != null) account.nickname = nameOf(nickname);
      return { ...account.bankIntegrationDetail, nickname: account.nickname, actingOnCompany: account.company?.id };
    },
    updateCompanyPaymentBankAccount(_, { input }, context) {
      const account = ownAccount(context, input.bankAccountUuid, input.companyId);
      // Authorizing comes first because `makePrimary` demands an authorized account; this way one
      // call can do both. Passing false for either does nothing.
      if (input.isAuthorizedForPayments) authorize(account);
      if (input.isPrimary) makePrimary(context.store, account);
      return { paymentBankAccount: account.paymentBankAccount };
    },
    retireCompanyBankAccount(_, { input }, context) {
      const bankAccount = ownAccount(context, input.bankAccountId, input.companyId);
      refusePrimary(bankAccount);
      remove(context.store, bankAccount);
      return { bankAccount };
    },
    deleteBankConnection(_, { input: { connectionId } }, { store, user }) {
      const { company } = user;
      const bankConnection = company?.bankConnections?.find((bank) => bank.connectionId === connectionId);
      if (!bankConnection || !isPermitted(user, company, "connectBankAccount"))
        throw new GraphQLError("not_authorized");
      const accounts = store
        .all("BankAccount")
        .filter((one) => one.company === company && one.bankIntegrationDetail?.connectionId === connectionId);
      // All accounts are checked before the first is removed. In a single loop, a primary account
      // found late would leave the connection half deleted.
      for (const account of accounts) refusePrimary(account);
      for (const account of accounts) remove(store, account);
      company!.bankConnections = company!.bankConnections!.filter((bank) => bank !== bankConnection);
      return { bankConnection: { ...bankConnection, connectionStatus: "DELETED" } };
    },
  },
};
