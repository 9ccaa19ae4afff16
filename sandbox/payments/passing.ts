/*
 * Brings a sandbox up to the present: it pays bills, lets money arrive and lifts freezes. passTime
 * looks at low credit on each call, but does the rest only when a new day has begun. lastDayOf
 * remembers for each sandbox how far that has got, and aftermath has to set it first, or bills
 * would be sought from 0 on. Bills go before arrivals and arrivals before the thaw, because each
 * step builds on what the one before has left in the store.
 */
import type { Types } from "~/generated/api";
import { primaryAccountOf } from "../bankAccounts/bankAccounts";
import { creditOf, debtOf, openDebtOf } from "../books/books";
import { daysAgo, dayText, startOfDay, toSeconds } from "../clock";
import { billingOfCompany } from "../company/billing";
import { billedSince } from "../company/billingCycle";
import { creditLeft, programsOf } from "../company/programs";
import { type Entity, perSandbox, type Store } from "../store";
import { payFromDeposit } from "./deposits";
import { arrivalOf, orderPayment, postPayment, returnPayment } from "./payments";

/** The latest day whose bills are paid, or aren't: first by the demo's history, then here. */
const lastDayOf = perSandbox(() => ({ start: 0 }));

export function aftermath(store: Store) {
  lastDayOf(store).start = daysAgo(store, 0);
}

/**
 * payBills uses this to draw on the deposit first, raiseCredit to leave such companies out.
 */
const paysFromDeposit = ({ billingSettings }: Types["Company"]) =>
  !!billingSettings?.isAutodraft && billingSettings.autodraftPreference === "DEPOSIT";

/** Pays what has been billed since for the companies that have it paid by itself. */
function payBills(store: Store, since: number) {
  for (const program of store.all("CompanyProgram")) {
    const { company } = program;
    const account = company && primaryAccountOf(store, company);
    // Without a primary account nothing is paid, not even from a deposit.
    if (!company?.billingSettings?.isAutodraft || company.status === "frozen" || !account) continue;
    const usesDeposit = paysFromDeposit(company);
    for (const day of billedSince(store, company.billingSettings, since)) {
      const due = openDebtOf(store, program, toSeconds(day));
      // The deposit goes first and the bank account pays the rest: of 80_000 due with 50_000
      // deposited, 30_000 is ordered. It is reckoned anew for each day, since an earlier bill may
      // have used up some of the deposit.
      const deposited = usesDeposit ? Math.min(due, creditOf(store, program).securedBalance) : 0;
      if (deposited) payFromDeposit(store, program, deposited, day);
      const amount = due - deposited;
      if (amount) orderPayment(store, { program, amount, type: "Autodraft", account }, day);
    }
  }
}

const lowBalance = "Low Balance Auto Pay";

/** Pays for the companies that have it done by itself when little credit is left, and not again before that arrives. */
function raiseCredit(store: Store) {
  for (const company of store.all("Company")) {
    const { active, autoPayThreshold, autoPayAmount, payOffBalance } = company.autoPayConfig ?? {};
    if (!active || company.status === "frozen" || paysFromDeposit(company)) continue;
    const programs = programsOf(company);
    const creditLimit = programs.reduce((sum, program) => sum + creditOf(store, program).creditLimit, 0);
    // The threshold is a percentage of the limit: with 1_000_000 and 20, credit is low below
    // 200_000, but not at it.
    const isLow = creditLeft(store, company) < (creditLimit * autoPayThreshold!) / 100;
    const account = primaryAccountOf(store, company);
    // passTime gets here many times a day. Without this each call would order the same payment
    // again until the first one arrives.
    const isPaying = store
      .all("Payment")
      .some((payment) => payment.company === company && payment.type === lowBalance && payment.status === "PENDING");
    if (!isLow || !account || isPaying) continue;
    // The amount is handed out program by program. With 50_000 and debts of 30_000 and 40_000, the
    // first gets 30_000 and the second 20_000. Infinity lets each debt be paid in full.
    let left = payOffBalance ? Number.POSITIVE_INFINITY : autoPayAmount!;
    for (const program of programs) {
      const amount = Math.min(left, debtOf(store, program));
      if (amount <= 0) continue;
      orderPayment(store, { program, amount, type: lowBalance, account }, new Date());
      left -= amount;
    }
  }
}

/** Takes a payment from its account. The bank sends none for which there is too little. */
function collect(store: Store, payment: Entity<"Payment">, day: Date) {
  const { company, accountNumber, amount } = payment;
  // A payment keeps only the last four digits of its account, so the company is needed to find it.
  const account = store
    .all("BankAccount")
    .find((one) => one.company === company && one.bankAccountNumberLastFour === accountNumber);
  const { balance } = account?.bankIntegrationDetail ?? {};
  // A balance that just covers the amount is enough. Where none is known, the payment is posted
  // and nothing is deducted.
  if (balance != null && balance < amount!) return returnPayment(payment, day);
  if (balance != null) {
    account!.bankIntegrationDetail = { ...account!.bankIntegrationDetail, balance: balance - amount! };
  }
  return postPayment(payment, day);
}

/** Lets the money arrive that has been on its way for long enough. */
function receive(store: Store) {
  const today = dayText(new Date(daysAgo(store, 0) * 1000));
  for (const payment of store.all("Payment")) {
    const { status, estimatedPostDate: day } = payment;
    // The payment is dated to the day it was expected, not to today, so that it is right even if
    // nobody called for several days.
    if (status === "PENDING" && day! <= today) collect(store, payment, new Date(startOfDay(day!) * 1000));
  }
  for (const transfer of store.all("SecuredTransfer")) {
    // A transfer carries no expected day, so it is worked out from the day it was entered.
    const day = arrivalOf(new Date(startOfDay(transfer.insertedAt!) * 1000));
    if (transfer.transferStatus !== "PENDING" || day > today) continue;
    Object.assign(transfer, { transferStatus: "POSTED", postedAt: day });
  }
}

/** Sets a company free that was frozen for its debt, once what was due has arrived. */
function thaw(store: Store) {
  const isPaying = (company: Entity<"Company">) =>
    store.all("Payment").some((payment) => payment.company === company && payment.status === "PENDING");
  for (const company of store.all("Company")) {
    // A payment on its way may still be returned, so the company stays frozen until none is
    // pending.
    if (company.frozenReason !== "OVERDUE_BALANCE" || isPaying(company)) continue;
    if (billingOfCompany(store, company).balancePastDue > 0) continue;
    Object.assign(company, { status: "active", frozenReason: null });
    for (const card of store.all("Card")) {
      // Cards that were frozen for a reason of their own stay frozen.
      const waits = card.company === company && card.frozenReason === "COMPANY_FROZEN";
      if (waits) Object.assign(card, { frozen: false, frozenReason: null, frozenAt: null });
    }
  }
}

export function passTime(store: Store) {
  raiseCredit(store);
  const today = daysAgo(store, 0);
  const lastDay = lastDayOf(store);
  // Later calls on the same day end here, so no bill is paid twice.
  if (today <= lastDay.start) return;
  payBills(store, lastDay.start);
  receive(store);
  thaw(store);
  // Moved on only now, because payBills needs the earlier day to know where to begin.
  lastDay.start = today;
}
