import type { SingleProgramPaymentQuery } from "~/generated/api";

type Company = NonNullable<NonNullable<SingleProgramPaymentQuery["currentUser"]>["company"]>;
export type PaidProgram = NonNullable<NonNullable<Company["companyPrograms"]>["edges"][number]["node"]>;

export enum PaymentAmountSelectedOption {
  PastDue = "balancePastDue",
  BalanceDue = "balanceDue",
  /** All that is owed, billed or not. */
  Single = "accruedBalance",
  Custom = "custom",
}

/** What a bank payment can be at most: the backend counts cents in 32 bits. */
export const greatestAmount = 2 ** 31 - 1;

export type Amounts = { [option in PaymentAmountSelectedOption]: number };

/** What each option would pay. */
export function amountsOf(program: PaidProgram, custom: number): Amounts {
  const { balancePastDue, balanceDue, accruedBalance } = program.billingInfo ?? {};
  return {
    balancePastDue: balancePastDue ?? 0,
    balanceDue: balanceDue ?? 0,
    accruedBalance: Math.max(accruedBalance ?? 0, 0),
    custom,
  };
}

const byUrgency = [
  PaymentAmountSelectedOption.PastDue,
  PaymentAmountSelectedOption.BalanceDue,
  PaymentAmountSelectedOption.Single,
];

/** What is chosen for somebody who hasn't chosen yet: the most urgent amount. */
export function defaultOption(amounts: Amounts, isPrepaid: boolean): PaymentAmountSelectedOption {
  const urgent = byUrgency.find((option) => amounts[option] > 0);
  return isPrepaid || !urgent ? PaymentAmountSelectedOption.Custom : urgent;
}
