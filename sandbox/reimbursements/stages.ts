import type { ReimbursementStatus, Types } from "~/generated/api";

type Reimbursement = Types["Reimbursement"];

/** What lists and totals call the states that wait for somebody. */
const stages: { [status in ReimbursementStatus]?: ReimbursementStatus } = {
  AWAITING_APPROVAL: "BUDGET_APPROVAL",
  AWAITING_TIER2_APPROVAL: "ADMIN_APPROVAL",
};

/** Where a reimbursement stands. */
export function stageOf({ status, fulfillmentType }: Reimbursement): ReimbursementStatus {
  if (status === "APPROVED") return fulfillmentType === "ACH" ? "PAYMENT_PENDING" : "READY_TO_PAY";
  return stages[status!] ?? status!;
}

export const isAwaitingApproval = (reimbursement: Reimbursement): boolean =>
  ["BUDGET_APPROVAL", "ADMIN_APPROVAL"].includes(stageOf(reimbursement));
