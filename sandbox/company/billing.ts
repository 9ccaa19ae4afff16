import type { Arguments, Types } from "~/generated/api";
import { debtOf, openDebtOf, sumOf } from "../books/books";
import { dayText, toSeconds } from "../clock";
import type { Fields } from "../features";
import type { Store } from "../store";
import { deeds as purchases } from "../transactions/deeds";
import { daysSince, dueDay, nextBillingDay, pastBillingDays } from "./billingCycle";
import { cycleStart } from "./changeBilling";
import { isPermitted } from "./permissions";
import { programsOf } from "./programs";

function billingOf(store: Store, program: Types["CompanyProgram"]) {
  const settings = program.company?.billingSettings ?? {};
  const [billed] = pastBillingDays(store, settings, 1);
  const isOfThisCycle = billed && toSeconds(billed) >= (cycleStart(store).get(program.company?.id ?? "") ?? 0);
  const balanceDue = isOfThisCycle ? openDebtOf(store, program, toSeconds(billed)) : 0;
  const bill = balanceDue ? billed : nextBillingDay(store, settings);
  const due = bill && dueDay(settings, bill);
  const daysPastDue = balanceDue && due ? Math.max(0, daysSince(store, due)) : 0;
  return {
    id: btoa(`BillingInfo:${program.id}`),
    accruedBalance: debtOf(store, program),
    balanceDue,
    balancePastDue: daysPastDue ? balanceDue : 0,
    daysPastDue,
    nextDueByDate: due ? dayText(due) : null,
  };
}

/** What a company owes for all of its programs together. */
export function billingOfCompany(store: Store, company: Types["Company"]) {
  const parts = programsOf(company).map((program) => billingOf(store, program));
  const sum = (amount: "accruedBalance" | "balanceDue" | "balancePastDue") =>
    parts.reduce((total, part) => total + part[amount], 0);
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
