import type { Types } from "~/generated/api";
import { now, taking } from "../clock";
import type { Store } from "../store";
import { addStep } from "./approvers";
import { accountOf } from "./personalAccounts";
import { stageOf } from "./stages";

type Reimbursement = Types["Reimbursement"];

export const canBePaidByBank = ({ user }: Reimbursement): boolean =>
  Boolean(user?.company?.reimbursementsInfo?.achIsActive && accountOf(user));

const transfer = taking(7);

/** Has it paid: by the bank where that is possible, else by hand. */
export function orderPayment(store: Store, reimbursement: Reimbursement): void {
  transfer.begin(store, reimbursement);
  const fulfillmentType = canBePaidByBank(reimbursement) ? "ACH" : "PAYROLL";
  Object.assign(reimbursement, { status: "APPROVED", fulfillmentType, returnCodes: null });
}

/** From now on it is to be paid by hand. */
export const stopPayment = (reimbursement: Reimbursement): void => {
  Object.assign(reimbursement, { status: "APPROVED", fulfillmentType: "PAYROLL", returnCodes: null });
};

/** The bank transfer has arrived. */
export function settlePayment(store: Store, reimbursement: Reimbursement, at?: number): void {
  reimbursement.status = "PAID";
  addStep(store, reimbursement, { actor: null, status: "PAID", at });
}

/** The bank sends the money back, for a reason on either side. */
export function failPayment(
  store: Store,
  reimbursement: Reimbursement,
  returnCodes: Types["ReimbursementReturnCodes"],
  at?: number,
): void {
  Object.assign(reimbursement, { status: "PAYMENT_FAILED", returnCodes });
  addStep(store, reimbursement, { actor: null, status: "PAYMENT_FAILED", at });
}

/** Lets the transfers arrive that were ordered a week ago. Whoever has closed their account meanwhile gets nothing. */
export function passTime(store: Store): void {
  for (const reimbursement of store.all("Reimbursement")) {
    if (stageOf(reimbursement) !== "PAYMENT_PENDING") continue;
    const arrival = transfer.endOf(store, reimbursement);
    if (arrival > now()) continue;
    if (canBePaidByBank(reimbursement)) settlePayment(store, reimbursement, arrival);
    else failPayment(store, reimbursement, { pushReturnCode: "R02" }, arrival);
  }
}
