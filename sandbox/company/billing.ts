/*
 * Works out what a company or one of its programs owes, and what was spent in a span of time.
 * `openBillsOf` finds the unpaid bills, `billingOf` turns them into the figures of one program,
 * and `billingOfCompany` joins those of all programs. Nothing is stored: the figures are derived
 * from the books at each call.
 */
import type { Arguments, Types } from "~/generated/api";
import { debtOf, openDebtOf, sumOf } from "../books/books";
import { dayText, toSeconds } from "../clock";
import type { Fields } from "../features";
import type { Store } from "../store";
import { deeds as purchases } from "../transactions/deeds";
import { billedDays, daysSince, dueDay, nextBillingDay } from "./billingCycle";
import { cycleStart } from "./changeBilling";
import { isPermitted } from "./permissions";
import { programsOf } from "./programs";

type Bill = { due: Date; open: number };

/** The bills that aren't paid in full, the latest first. Each asks for all that was owed on its day. */
function openBillsOf(store: Store, program: Types["CompanyProgram"]): Bill[] {
  const settings = program.company?.billingSettings ?? {};
  const from = cycleStart(store).get(program.company?.id ?? "") ?? 0;
  const bills: Bill[] = [];
  for (const day of billedDays(store, settings)) {
    // Days before the company's cycle start count as paid, which ends the list just as a settled
    // bill does.
    const open = toSeconds(day) < from ? 0 : openDebtOf(store, program, toSeconds(day));
    if (!open) break;
    bills.push({ due: dueDay(settings, day), open });
  }
  return bills;
}

function billingOf(store: Store, program: Types["CompanyProgram"]) {
  const settings = program.company?.billingSettings ?? {};
  const bills = openBillsOf(store, program);
  const next = nextBillingDay(store, settings);
  // The last bill in the list is the oldest, so it is due first. Without open bills, the next
  // billing day decides.
  const firstDue = bills.at(-1)?.due ?? (next && dueDay(settings, next));
  // Bills contain one another and must not be added up. With 900 open on the latest and 300 on the
  // one before, 900 is due; if only the earlier is late, 300 is past due. The days are counted
  // from the oldest bill.
  return {
    id: btoa(`BillingInfo:${program.id}`),
    accruedBalance: debtOf(store, program),
    balanceDue: bills[0]?.open ?? 0,
    balancePastDue: bills.find(({ due }) => daysSince(store, due) > 0)?.open ?? 0,
    daysPastDue: bills.length ? Math.max(0, daysSince(store, bills.at(-1)!.due)) : 0,
    nextDueByDate: firstDue ? dayText(firstDue) : null,
  };
}

/** What a company owes for all of its programs together. */
export function billingOfCompany(store: Store, company: Types["Company"]) {
  const parts = programsOf(company).map((program) => billingOf(store, program));
  const sum = (amount: "accruedBalance" | "balanceDue" | "balancePastDue") =>
    parts.reduce((total, part) => total + part[amount], 0);
  // Amounts add up across programs, but the delay is that of the latest payer. Dates are padded
  // with the year first, so sorting them as text puts the earliest in front; null ones drop out.
  return {
    id: btoa(`BillingInfo:${company.id}`),
    accruedBalance: sum("accruedBalance"),
    balanceDue: sum("balanceDue"),
    balancePastDue: sum("balancePastDue"),
    daysPastDue: Math.max(...parts.map(({ daysPastDue }) => daysPastDue)),
    nextDueByDate: parts.flatMap(({ nextDueByDate }) => nextDueByDate ?? []).sort()[0],
  };
}

/** What was bought with some programs' money. */
function spendOf(store: Store, programs: Types["CompanyProgram"][], asked: Arguments["Company.totalSpend"]): number {
  const { dateStart, dateEnd, types } = asked;
  // Both ends of the span are included, and a missing end leaves it open. Without types, pending
  // and cleared purchases both count.
  const counted = store
    .reckon(purchases)
    .filter(
      ({ at, isPending, program }) =>
        programs.some((one) => one === program) &&
        at >= (dateStart ?? 0) &&
        at <= (dateEnd ?? Number.POSITIVE_INFINITY) &&
        (!types || types.includes(isPending ? "AUTHORIZATION" : "CLEAR")),
    );
  return sumOf(counted, "owed");
}

export const fields: Fields = {
  Company: {
    // Without the right to view payments the answer is null instead of an error, so the rest of
    // the query still succeeds.
    billingInfo: (company, _, { store, user }) =>
      isPermitted(user, company, "viewPayments") ? billingOfCompany(store, company) : null,
    totalSpend: (company, asked, { store, user }) =>
      isPermitted(user, company, "viewPayments") ? spendOf(store, programsOf(company), asked) : null,
  },
  CompanyProgram: {
    totalSpend: (program, asked, { store, user }) =>
      isPermitted(user, program.company, "viewPayments") ? spendOf(store, [program], asked) : null,
    billingInfo: (program, _, { store, user }) =>
      isPermitted(user, program.company, "viewPayments") ? billingOf(store, program) : null,
  },
};
