/*
 * Adds an account from numbers typed by hand and takes it through the check of its owner. A
 * matching holder name completes it at once; otherwise it waits for documents, an upload starts
 * the review, and `passTime` completes it when the review has ended. The state on the account and
 * the end kept by `review` belong together, so both are set in `beginReview`.
 */
import { GraphQLError } from "graphql";
import { now, taking } from "../clock";
import { isPermitted } from "../company/permissions";
import type { Fields } from "../features";
import { uploadAddress, uploadedFile } from "../storage/storage";
import { type Entity, perSandbox, type Store } from "../store";
import { ownAccount } from "./changes";

/** Which account has which numbers. Nobody ever reads more of them than the last four digits. */
const accountsByNumber = perSandbox(() => new Map<string, string>());

/** The last digit of a routing number follows from the others. */
const isRoutingNumber = (text: string): boolean =>
  /^\d{9}$/.test(text) && [...text].reduce((sum, digit, at) => sum + Number(digit) * [3, 7, 1][at % 3]!, 0) % 10 === 0;

/**
 * Makes names comparable despite case and punctuation: "Quill & Co." and "QUILL CO" both become
 * "quill co".
 */
const words = (name: string | null | undefined) =>
  (name ?? "")
    .toLowerCase()
    .replace(/[^a-z0-9]+/g, " ")
    .trim();

/** Somebody looks at an account's documents. */
const review = taking(5);

function beginReview(store: Store, account: Entity<"BankAccount">) {
  account.state = "UNDER_REVIEW";
  review.begin(store, account);
}

/**
 * Demo accounts such as 8119 are stored as under review without a review having begun. This begins
 * one, so that `passTime` has an end to ask for.
 */
export function history(store: Store) {
  for (const account of store.all("BankAccount")) if (account.state === "UNDER_REVIEW") beginReview(store, account);
}

/** The papers were right. */
export function passTime(store: Store) {
  for (const account of store.all("BankAccount")) {
    // A review that ends exactly now is over. Completing it doesn't authorize payments: the role
    // stays as it was until somebody authorizes it.
    if (account.state !== "UNDER_REVIEW" || review.endOf(store, account) > now()) continue;
    Object.assign(account, { state: "COMPLETED", isVerified: true });
  }
}

export const fields: Fields = {
  Mutation: {
    createGiactBankAccount(_, { input }, { store, user }) {
      const { companyUuid, bankRoutingNumber, bankAccountNumber, bankName, accountHolderName } = input;
      const { company } = user;
      const isOwn = [company?.corvenaUuid, company?.id].includes(companyUuid);
      if (!isOwn || !isPermitted(user, company, "bankAccountCreate")) throw new GraphQLError("not_authorized");
      // The digits of a routing number, weighted 3, 7, 1 in turn, must add up to a multiple of 10:
      // 123456780 gives 150 and passes, 123456789 gives 159 and fails. At least four digits in the
      // account number mean that its last four are always complete.
      if (!isRoutingNumber(bankRoutingNumber) || !/^\d{4,17}$/.test(bankAccountNumber) || !bankName.trim()) {
        throw new GraphQLError("Validation Error: these numbers name no bank account");
      }
      // The company is part of the key, so two companies can each add the same numbers.
      const numbers = `${company!.id} ${bankRoutingNumber} ${bankAccountNumber}`;
      const known = accountsByNumber(store).get(numbers);
      // Adding the same numbers again returns the account as it is, whatever names came with them.
      // If it has been removed since, the map still has its id but the store finds nothing, and a
      // new account takes over the entry.
      const existing = store.all("BankAccount").find(({ id }) => id === known);
      if (existing) return { bankAccount: existing };

      // The bank confirms an account that runs under the company's own name. All others need papers.
      const isConfirmed = words(accountHolderName) === words(company!.name);
      const bankAccount = store.add("BankAccount", {
        company,
        institutionName: bankName.trim(),
        bankRoutingNumber,
        bankAccountNumberLastFour: bankAccountNumber.slice(-4),
        accountType: "CHECKING",
        state: isConfirmed ? "COMPLETED" : "NEEDS_DOCUMENTS",
        isVerified: isConfirmed,
        verifiedByMethod: "VERIFIED_METHOD_TYPE_GIACT",
        bankIntegrationDetail: { connectionId: null, isHidden: false, showBalance: false },
      });
      // Even a confirmed account starts without authorization. The role points to the account and
      // the account to the role, so the account must be added first.
      const role = { bankAccount, isPrimary: false, isAuthorizedForPayments: false };
      bankAccount.paymentBankAccount = store.add("PaymentBankAccount", role);
      const banks = company!.bankConnections ?? [];
      // One connection gathers all that a company adds by hand. It carries no `connectionId`,
      // which is what ties it to accounts whose own is null.
      if (!banks.some(({ connectionType }) => connectionType === "MANUAL")) {
        const byHand = { connectionGuid: `manual-${company!.id}`, connectionStatus: "CONNECTED" } as const;
        company!.bankConnections = [...banks, { ...byHand, connectionType: "MANUAL" }];
      }
      accountsByNumber(store).set(numbers, bankAccount.id);
      return { bankAccount };
    },
    generateManualBankDocumentsUploadUrl(_, { input: { companyId } }, context) {
      const { company } = context.user;
      if (company?.id !== companyId || !isPermitted(context.user, company, "bankAccountCreate")) {
        throw new GraphQLError("not_authorized");
      }
      return { url: uploadAddress(context) };
    },
    uploadGiactBankDocuments(_, { input: { bankAccountUuid, s3Keys } }, context) {
      const { store } = context;
      const bankAccount = ownAccount(context, bankAccountUuid);
      if (!s3Keys.length) throw new GraphQLError("Validation Error: at least one document is needed");
      // All addresses are looked up before the state changes, so a lookup that throws starts no
      // review.
      for (const address of s3Keys) uploadedFile(context, address);
      // More documents during a review, or after it, are accepted without starting it again.
      if (bankAccount.state === "NEEDS_DOCUMENTS") beginReview(store, bankAccount);
      return { bankAccount };
    },
  },
};
