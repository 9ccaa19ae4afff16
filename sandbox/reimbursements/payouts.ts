import type { Types } from "~/generated/api";
import type { Store } from "../store";
import { addStep } from "./approvers";
import { accountOf } from "./personalAccounts";

type Reimbursement = Types["Reimbursement"];

export const canBePaidByBank = ({ user }: Reimbursement): boolean =>
  Boolean(user?.company?.reimbursementsInfo?.achIsActive && accountOf(user));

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
