/*
 * Answers queries about a company's bank accounts, and decides which account can pay and which one
 * is primary. Connections are kept on the company while accounts lie in the store, so the two are
 * joined by `connectionId` anew on each query. The list resolvers start from the accounts that the
 * caller may see and only then apply the query's arguments.
 */
import type { Types } from "~/generated/api";
import { isPermitted } from "../company/permissions";
import { visibilityFor } from "../company/visibility";
import { connection } from "../connection";
import type { Context, Feature, Fields } from "../features";
import { pdfOf } from "../storage/pdf";
import type { Entity, Store } from "../store";

type Account = Entity<"BankAccount">;

/**
 * Companies are compared as objects, not by id: a copy of a company finds no accounts here.
 */
const accountsOf = (store: Store, company: Types["Company"]): Account[] =>
  store.all("BankAccount").filter((account) => account.company === company);

/** Whether a payment can be drawn from it, or a reward be paid to it. Only such an account can be the primary one. */
export const canPay = ({ state, bankIntegrationDetail, paymentBankAccount }: Account): boolean =>
  state === "COMPLETED" && !bankIntegrationDetail?.isHidden && Boolean(paymentBankAccount?.isAuthorizedForPayments);

/** The account that pays where none is chosen. */
export const primaryAccountOf = (store: Store, company: Types["Company"]): Account | undefined =>
  accountsOf(store, company).find(({ paymentBankAccount }) => paymentBankAccount?.isPrimary);

/**
 * The primary role gives 0 and any other gives 1, also where the flag is missing, so in ascending
 * order the primary leads. The id settles the order of the rest.
 */
const primaryFirst = ({ id, isPrimary }: Types["PaymentBankAccount"]) => [Number(!isPrimary), id ?? ""];

const visibleAccounts = (company: Types["Company"], context: Context) =>
  accountsOf(context.store, company).filter(visibilityFor(context));

export const fields: Fields = {
  BankAccount: { authPdfBase64: agreementOf },
  Company: {
    bankInfo: (company, _, { user }) => (isPermitted(user, company, "viewBankInfo") ? company.bankInfo : null),
    bankConnections(company, { connectionGuid }, context) {
      if (!isPermitted(context.user, company, "viewBankInfo")) return [];
      const accounts = visibleAccounts(company, context);
      // Each connection is copied before its accounts are put in, so the stored one never holds
      // them. A missing `connectionId` counts as null on both sides, which is how accounts added
      // by hand land in the connection that has none.
      return company.bankConnections
        ?.filter((bank) => !connectionGuid || bank.connectionGuid === connectionGuid)
        .map((bank) => ({
          ...bank,
          bankAccounts: accounts.filter(
            ({ bankIntegrationDetail: detail }) => (detail?.connectionId ?? null) === (bank.connectionId ?? null),
          ),
        }));
    },
    // Without ids all visible accounts come back, but an empty list of ids finds none.
    bankAccounts: (company, { bankAccountIds }, context) =>
      visibleAccounts(company, context).filter(({ id }) => !bankAccountIds || bankAccountIds.includes(id)),
    paymentBankAccounts(company, { isPrimary, ...page }, context) {
      const roles = visibleAccounts(company, context).flatMap(({ paymentBankAccount }) => paymentBankAccount ?? []);
      // Null or undefined asks for all roles. A role whose flag was never set counts as not
      // primary, so `isPrimary: false` finds it too.
      const asked = roles.filter((role) => isPrimary == null || Boolean(role.isPrimary) === isPrimary);
      return connection(asked, page, primaryFirst);
    },
  },
};

/** What a company signs before payments are drawn from an account. */
async function agreementOf({ company, institutionName, bankAccountNumberLastFour }: Types["BankAccount"]) {
  const pdf = pdfOf([
    "ACH AUTHORIZATION AGREEMENT",
    "",
    company?.name ?? "",
    "authorizes CorvenaPay, LLC to draw its",
    "payments from the account",
    "",
    institutionName ?? "",
    `ending in ${bankAccountNumberLastFour}`,
    "",
    "until it revokes this in writing.",
  ]);
  return `data:application/pdf;base64,${btoa(await pdf.text())}`;
}

export const visible: Feature["visible"] = {
  BankAccount: ({ company }, { user }) => isPermitted(user, company, "viewBankInfo"),
};
