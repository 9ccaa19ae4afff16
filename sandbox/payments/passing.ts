import { primaryAccountOf } from "../bankAccounts/bankAccounts";
import { openDebtOf } from "../books/books";
import { daysAgo, dayText, startOfDay, toSeconds } from "../clock";
import { billedSince } from "../company/billingCycle";
import { perSandbox, type Store } from "../store";
import { arrivalOf, orderPayment, postPayment } from "./payments";

/** The latest day whose bills are paid, or aren't: first by the demo's history, then here. */
const lastDayOf = perSandbox(() => ({ start: 0 }));

export function aftermath(store: Store) {
  lastDayOf(store).start = daysAgo(store, 0);
}

/** Pays what has been billed since for the companies that have it paid by itself. */
function payBills(store: Store, since: number) {
  for (const program of store.all("CompanyProgram")) {
    const { company } = program;
    const account = company && primaryAccountOf(store, company);
    if (!company?.billingSettings?.isAutodraft || company.status === "frozen" || !account) continue;
    for (const day of billedSince(store, company.billingSettings, since)) {
      const amount = openDebtOf(store, program, toSeconds(day));
      if (amount) orderPayment(store, { program, amount, type: "Autodraft", account }, day);
    }
  }
}

/** Lets the money arrive that has been on its way for long enough. */
function receive(store: Store) {
  const today = dayText(new Date(daysAgo(store, 0) * 1000));
  for (const payment of store.all("Payment")) {
    const { status, estimatedPostDate: day } = payment;
    if (status === "PENDING" && day! <= today) postPayment(payment, new Date(startOfDay(day!) * 1000));
  }
  for (const transfer of store.all("SecuredTransfer")) {
    const day = arrivalOf(new Date(startOfDay(transfer.insertedAt!) * 1000));
    if (transfer.transferStatus !== "PENDING" || day > today) continue;
    Object.assign(transfer, { transferStatus: "POSTED", postedAt: day });
  }
}

export function passTime(store: Store) {
  const today = daysAgo(store, 0);
  const lastDay = lastDayOf(store);
  if (today <= lastDay.start) return;
  payBills(store, lastDay.start);
  receive(store);
  lastDay.start = today;
}
