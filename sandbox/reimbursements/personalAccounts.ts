/*
 * Links, replaces and closes the bank account to which a person's reimbursements are paid. Adding
 * and updating share `link`, which checks the numbers before it stores anything. Readers go
 * through `accountOf`, for which an inactive account is none.
 */
import { GraphQLError } from "graphql";
import type { PersonalBankAccountInput, Types } from "~/generated/api";
import { refuseFrozen } from "../budgets/money";
import type { Context, Fields } from "../features";

const ownAccount = "activeReimbursementBankAccount";

export const accountOf = (user: Types["User"]): Types["ReimbursementBankAccount"] | null =>
  user[ownAccount]?.isActive ? user[ownAccount] : null;

/** The last digit of a routing number follows from the others. */
function isRoutingNumber(text: string): boolean {
  const weights = [3, 7, 1];
  // The weights repeat as 3, 7, 1: 011000015 gives 7 + 1 + 7 + 5 = 20, which ends in 0 and passes.
  const sum = [...text].reduce((total, digit, place) => total + Number(digit) * weights[place % 3]!, 0);
  // Nine zeros add up to 0, which 10 divides too, hence the lower bound. Other characters fail on
  // the pattern, whatever the sum.
  return /^\d{9}$/.test(text) && sum > 0 && sum % 10 === 0;
}

/** Keeps of an account's number what people know it by. */
function link({ store, user }: Context, { accountType, ...numbers }: PersonalBankAccountInput) {
  const { bankAccountNumber, bankRoutingNumber: routingNumber } = numbers;
  const isValid = isRoutingNumber(routingNumber) && /^\d{4,17}$/.test(bankAccountNumber);
  if (!isValid || !["checking", "savings"].includes(accountType)) {
    throw new GraphQLError("Validation Error: this is no bank account");
  }
  const lastFour = bankAccountNumber.slice(-4);
  // Of the account number only the last four digits are stored. A new record takes the place of
  // the former one on the user.
  user[ownAccount] = store.add("ReimbursementBankAccount", { isActive: true, lastFour, routingNumber });
}

export const fields: Fields = {
  User: {
    activeReimbursementBankAccount(person, _, { user }) {
      const account = accountOf(person);
      // Others learn that there is an account, but not its digits.
      return account && person !== user ? { id: account.id, isActive: true } : account;
    },
  },
  Mutation: {
    addBankAccount(_, { input }, context) {
      refuseFrozen(context.user);
      link(context, input.bankAccount);
      return { actingOnCompany: context.user.company?.id };
    },
    updateBankAccount(_, { input }, context) {
      refuseFrozen(context.user);
      if (!accountOf(context.user)) return { success: false };
      link(context, input.bankAccount);
      return { success: true };
    },
    softDeleteBankAccount(_, { input }, { user }) {
      refuseFrozen(user);
      if (input.userId !== user.id) throw new GraphQLError("not_authorized");
      user[ownAccount] = null;
      return { success: true };
    },
  },
};
