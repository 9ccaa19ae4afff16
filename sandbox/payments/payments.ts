/*
 * Keeps payments from banks as entities in the store and leads them from pending to posted or
 * returned. `orderPayment` creates one, and `postPayment` and `returnPayment` change that same
 * object in place. No balance is written here: `deeds` derives from the current state of the
 * payments what they take off the debt and what they hold back. The resolvers read the same
 * entities, filtered by what the caller may see.
 */
import type { Types } from "~/generated/api";
import type { Deed } from "../books/books";
import { daysFrom, dayText, startOfDay, startOfDayIn } from "../clock";
import { isPermitted } from "../company/permissions";
import { visibilityFor } from "../company/visibility";
import { connection, type Rank } from "../connection";
import type { Feature, Fields } from "../features";
import type { Entity, Store } from "../store";

type Payment = Entity<"Payment">;

/** What people call the types of payments that they don't read as they are. */
const readableTypes: { [type: string]: string } = {
  "Payment Portal": "Direct payment",
  Autodraft: "Automatic payment",
  "Low Balance Auto Pay": "Low balance auto pay",
  Wire: "Wire transfer",
  "Credit ACH": "ACH transfer",
};

/**
 * Returned payments are left out, which is all it takes for their debt to come back. A pending
 * payment of 500 under a hold gives `owed: -500, reserved: 500`; once posted, the reserve is 0.
 * The day is that of posting, or of the order until then, in the company's time zone.
 */
export const deeds = (store: Store): Deed[] =>
  store
    .all("Payment")
    .filter(({ status }) => status !== "RETURNED")
    .map(({ status, amount, type, postedAt, initiatedAt, companyProgram, company }) => ({
      at: startOfDayIn(company!.timezone!, (postedAt ?? initiatedAt)!),
      isPending: status === "PENDING",
      program: companyProgram,
      owed: -amount!,
      reserved: status === "PENDING" && company?.holdPolicy?.hold ? amount! : 0,
      name: readableTypes[type!] ?? type!,
    }));

/**
 * Used for payments and for the date shown beforehand, so the two agree.
 */
export const arrivalOf = (day: Date) => dayText(daysFrom(day, 4));

/**
 * The amount is positive; `deeds` turns the sign.
 */
type Order = {
  program: Types["CompanyProgram"] | undefined;
  amount: number;
  type: string;
  account: Types["BankAccount"] | undefined;
};

/** Asks a bank for money. It lowers the debt at once, though the bank may still return it. */
export const orderPayment = (store: Store, { program, amount, type, account }: Order, day: Date): Payment =>
  store.add("Payment", {
    company: program?.company,
    companyProgram: program,
    amount,
    type,
    accountNumber: account?.bankAccountNumberLastFour,
    status: "PENDING",
    initiatedAt: dayText(day),
    estimatedPostDate: arrivalOf(day),
  });

/** The money has arrived. */
export const postPayment = (payment: Payment, day: Date): Payment =>
  Object.assign(payment, { status: "POSTED", postedAt: dayText(day) });

/** The bank doesn't pay, or wants its money back: all is owed again. */
export const returnPayment = (payment: Payment, day: Date): Payment =>
  Object.assign(payment, {
    status: "RETURNED",
    postedAt: null,
    returnedAt: dayText(day),
    returnReason: "Insufficient funds",
  });

/** The newest day first, and of each day what came last. */
export const latestFirst = (day: string, id: string): Rank => [-startOfDay(day), -Number(atob(id).split(":")[1])];

export function seed(store: Store) {
  for (const number of [1, 2, 3]) {
    const holdPolicy = store.entity("HoldPolicy", number, { hold: number === 2 });
    store.entity("Company", number, { holdPolicy });
  }
}

export const fields: Fields = {
  Company: {
    payments(company, { status, statuses, ...page }, context) {
      // A single `status` wins over `statuses`. With neither, all pass; an empty list lets none
      // pass.
      const asked = status ? [status] : statuses;
      const found = context.store
        .all("Payment")
        .filter((payment) => payment.company === company && (!asked || asked.includes(payment.status!)));
      return connection(found.filter(visibilityFor(context)), page, ({ initiatedAt, id }) =>
        latestFirst(initiatedAt!, id),
      );
    },
    // An id from another company finds nothing instead of raising an error.
    payment: (company, { paymentId }, context) =>
      context.store
        .all("Payment")
        .filter(visibilityFor(context))
        .find((payment) => payment.id === paymentId && payment.company === company),
  },
  CompanyProgram: {
    // Days are compared as text, newest first. Without a posted payment the result is undefined.
    lastPaymentMade: (program, _, context) =>
      context.store
        .all("Payment")
        .filter((payment) => payment.companyProgram === program && payment.status === "POSTED")
        .filter(visibilityFor(context))
        .sort((one, other) => other.postedAt!.localeCompare(one.postedAt!))[0],
  },
  HoldPolicy: {
    adHocPostDate: () => arrivalOf(new Date()),
  },
};

export const visible: Feature["visible"] = {
  Payment: ({ company }, { user }) => isPermitted(user, company, "viewPayments"),
};
