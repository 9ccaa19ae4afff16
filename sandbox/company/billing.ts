import type { Types } from "~/generated/api";
import { type Deed, debtOf, sumOf } from "../books/books";
import { daysAgo, dayText } from "../clock";
import type { Fields } from "../features";
import type { Store } from "../store";
import { deeds as purchases } from "../transactions/deeds";
import { permittedActions } from "./permissions";
import { programsOf } from "./programs";

type Program = Types["CompanyProgram"];

type Bill = { paid: number; billed: number; due: number };

/** How many days ago each program's debt was last paid in full and last billed, and the bill was or is to be paid. */
const bills: { [program: string]: Bill } = {
  "program-1": { paid: 39, billed: 9, due: -6 },
  "program-2": { paid: 10, billed: 10, due: -20 },
  "program-3": { paid: 365, billed: 27, due: 12 },
};

/** A program that isn't listed was never billed. */
const billFor = ({ uuid }: Program): Bill => bills[uuid!] ?? { paid: 365, billed: 365, due: -30 };

/** What the demo companies have paid so far. */
export const deeds = (store: Store): Deed[] =>
  store.all("CompanyProgram").map((program) => {
    const at = daysAgo(store, billFor(program).paid);
    const paid = store.reckon(purchases).filter((purchase) => purchase.program === program && purchase.at < at);
    return { at, program, owed: -sumOf(paid, "owed") };
  });

function billingOf(store: Store, program: Program) {
  const { billed, due } = billFor(program);
  const balanceDue = debtOf(store, program, daysAgo(store, billed));
  const isPastDue = due > 0 && balanceDue > 0;
  return {
    id: btoa(`BillingInfo:${program.id}`),
    accruedBalance: debtOf(store, program),
    balanceDue,
    balancePastDue: isPastDue ? balanceDue : 0,
    daysPastDue: isPastDue ? due : 0,
    nextDueByDate: dayText(new Date(daysAgo(store, due) * 1000)),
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
    nextDueByDate: parts.map(({ nextDueByDate }) => nextDueByDate).sort()[0],
  };
}

export const fields: Fields = {
  Company: {
    allowOffCyclePayment: () => true,
    billingInfo: (company, _, { store, user }) =>
      permittedActions(user).viewPayments ? billingOfCompany(store, company) : null,
  },
  CompanyProgram: {
    billingInfo: (program, _, { store, user }) =>
      permittedActions(user).viewPayments ? billingOf(store, program) : null,
  },
};
