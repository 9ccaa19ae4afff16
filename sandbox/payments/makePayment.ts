/*
 * Lets a user pay off debt by hand, and lends its checks of payer and program to the payments from
 * a deposit. makeOffCyclePayment checks the payer, then the bank account, then the sum of the
 * week, and only then orders one payment per request. The company that checkPayer returns is the
 * user's own, and the later steps work with that one instead of the id from the input.
 */
import { GraphQLError } from "graphql";
import type { Types } from "~/generated/api";
import { canPay } from "../bankAccounts/bankAccounts";
import { creditOf } from "../books/books";
import { refuseFrozen } from "../budgets/money";
import { daysFrom, dayText } from "../clock";
import { isPermitted } from "../company/permissions";
import { programsOf } from "../company/programs";
import type { Context, Fields } from "../features";
import type { Store } from "../store";
import { orderPayment } from "./payments";

/** What a company without credit may pay in within a week. */
const weeklyPrepayment = 1_000_000;

/** Only those who may pay get further, and only with an amount. */
export function checkPayer({ user }: Context, companyId: string, amounts: readonly number[]) {
  refuseFrozen(user);
  const { company } = user;
  const mayPay = company?.allowOffCyclePayment && isPermitted(user, company, "makeOffCyclePayment");
  // Callers may name the company by either of its two ids.
  if (!mayPay || ![company.id, company.corvenaUuid].includes(companyId)) throw new GraphQLError("not_authorized");
  // An empty list is refused as well, since it would pass the check of the single amounts.
  if (!amounts.length || amounts.some((amount) => amount <= 0)) throw new GraphQLError("An amount must be above 0");
  return company;
}

/**
 * Searches the programs of this company alone, so the uuid of another company's program fails like
 * an unknown one.
 */
export function programWith(company: Types["Company"], uuid: string): Types["CompanyProgram"] {
  const program = programsOf(company).find((program) => program.uuid === uuid);
  if (!program) throw new GraphQLError(`The company has no program ${uuid}`);
  return program;
}

/** In a week a company can pay as much as its credit limit: what has left a bank account may still be returned. */
function checkWeek(store: Store, company: Types["Company"], amount: number) {
  const weekAgo = dayText(daysFrom(new Date(), -7));
  // The sum starts with the new amount, and payments still on their way count too. With a limit of
  // 500_000 and 300_000 ordered this week, another 250_000 makes 550_000 and is refused, while
  // 200_000 just fits.
  const ordered = store
    .all("Payment")
    .filter((one) => one.company === company && one.status !== "RETURNED" && one.initiatedAt! > weekAgo)
    .reduce((sum, payment) => sum + payment.amount!, amount);
  const isPrepaid = company.billingSettings?.billingFrequency === "prepay";
  const creditLimit = programsOf(company).reduce((sum, program) => sum + creditOf(store, program).creditLimit, 0);
  if (isPrepaid && ordered > weeklyPrepayment) throw new GraphQLError("prepay_limit_exceeded");
  if (!isPrepaid && ordered > creditLimit) throw new GraphQLError("Amount too large");
}

export const fields: Fields = {
  Mutation: {
    makeOffCyclePayment(_, { input }, context) {
      const { store } = context;
      const amounts = input.paymentRequests.map(({ amount }) => amount);
      const company = checkPayer(context, input.companyId, amounts);
      const account = store.find("BankAccount", input.bankAccountId);
      if (account.company !== company || !canPay(account)) throw new GraphQLError("The account can't pay");
      // The requests are checked as one sum, because each could fit alone and all together be too
      // much.
      checkWeek(
        store,
        company,
        amounts.reduce((sum, amount) => sum + amount, 0),
      );
      for (const { companyProgramUuid, amount } of input.paymentRequests) {
        const program = programWith(company, companyProgramUuid);
        orderPayment(store, { program, amount, type: "Payment Portal", account }, new Date());
      }
      return { company };
    },
  },
};
