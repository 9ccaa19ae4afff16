import type { Types } from "~/generated/api";
import { primaryAccountOf } from "../bankAccounts/bankAccounts";
import { type Deed, sumOf } from "../books/books";
import { daysFrom, dayText, spanStart, startOfDayIn } from "../clock";
import { pastBillingDays } from "../company/billingCycle";
import { groupBy } from "../groupBy";
import { chargeOldPurchases } from "../statements/charges";
import type { Store } from "../store";
import { deeds as purchases } from "../transactions/deeds";
import { orderPayment, postPayment, returnPayment } from "./payments";

type Program = Types["CompanyProgram"];

/** What a company that pays in advance brings its balance to at the start of each month. */
const advance = 200_000;

/** About what was paid each month before the oldest purchase that is kept. A program that isn't listed is younger. */
const formerly: { [program: string]: number } = { "program-1": 214_800, "program-2": 80_000, "program-3": 41_300 };

const isPrepaid = ({ company }: Program) => company?.billingSettings?.billingFrequency === "prepay";

const months = 24;

/** The days of the last two years on which there was something to pay, the oldest first. */
function paymentDays(store: Store, program: Program): Date[] {
  const settings = program.company?.billingSettings ?? {};
  if (isPrepaid(program)) {
    return Array.from({ length: months }, (_, month) => spanStart(store, "MONTHLY", month + 1 - months));
  }
  const days = pastBillingDays(store, settings, months + 1).reverse();
  // Who pays by hand hasn't paid the last bill yet.
  return settings.isAutodraft ? days : days.slice(0, -1);
}

/** Pays a month's bill, as each company does it. Tells whether the money has arrived. */
function pay(store: Store, program: Program, amount: number, day: Date, month: number) {
  const account = primaryAccountOf(store, program.company!);
  const order = (type: string, after: number) =>
    orderPayment(store, { program, amount, type, account }, daysFrom(day, after));
  if (isPrepaid(program)) return postPayment(order("Wire", 0), day);
  if (program.company?.billingSettings?.isAutodraft) return postPayment(order("Autodraft", 0), daysFrom(day, 3));
  const hadTooLittle = month === months - 3;
  if (hadTooLittle) returnPayment(order("Payment Portal", 0), daysFrom(day, 2));
  return postPayment(order(month < months / 2 ? "Credit ACH" : "Payment Portal", 2), daysFrom(day, 5));
}

function payBills(store: Store, program: Program, bought: Deed[]) {
  let paid = 0;
  const days = paymentDays(store, program);
  for (const [month, day] of days.entries()) {
    const end = startOfDayIn(program.company!.timezone!, dayText(day));
    const before = bought.filter(({ at }) => at < end);
    const owed = sumOf(before, "owed") - paid + (isPrepaid(program) ? advance : 0);
    const former = Math.round((formerly[program.uuid!] ?? 0) * (0.8 + ((month * 7) % 10) / 25));
    const amount = before.length ? owed : former;
    if (amount <= 0) continue;
    const payment = pay(store, program, amount, day, month);
    if (!before.length) chargeOldPurchases(store, program, amount, daysFrom(day, isPrepaid(program) ? 20 : -3));
    else if (program.company?.status === "frozen" && day === days.at(-1)) returnPayment(payment, daysFrom(day, 3));
    else paid += amount;
  }
}

export function aftermath(store: Store) {
  const bought = groupBy(store.reckon(purchases), ({ program }) => program);
  for (const program of store.all("CompanyProgram")) payBills(store, program, bought.get(program) ?? []);
}
