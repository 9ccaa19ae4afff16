import { ReimbursementStatus } from "~/app/core/schemaEnums";
import type { ReimbursementCellFragment } from "~/generated/api";
import { isAwaitingApproval, isPaidByBank } from "./reimbursement";

type Reimbursement = Pick<ReimbursementCellFragment, "id" | "status" | "fulfillmentType" | "permittedActions">;

/** What somebody can do to several reimbursements at once. */
export type BulkDeed = "review" | "markPaid" | "payAgain";

/** How many the backend takes at once. */
const most = 50;

/** What waits for this reader, and can be done together with others. Nothing for most. */
export function bulkDeedOf(reimbursement: Reimbursement): BulkDeed | undefined {
  const { status, permittedActions } = reimbursement;
  const { canApprove, canApproveTierTwo } = permittedActions ?? {};
  if (!canApproveTierTwo) {
    return canApprove && status === ReimbursementStatus.AWAITING_APPROVAL ? "review" : undefined;
  }
  if (isAwaitingApproval(reimbursement)) return "review";
  if (status === ReimbursementStatus.APPROVED) return isPaidByBank(reimbursement) ? undefined : "markPaid";
  return status === ReimbursementStatus.PAYMENT_FAILED ? "payAgain" : undefined;
}

/** Whether a reimbursement can join those that are selected: for a tap, a long press and "Select all" alike. */
export function isFitting(reimbursement: Reimbursement, selected: readonly Reimbursement[]): boolean {
  const deed = bulkDeedOf(reimbursement);
  const [first] = selected;
  return deed !== undefined && selected.length < most && (!first || bulkDeedOf(first) === deed);
}

/** The selection with all that fit it, as far as there is room. */
export function withAllFitting<Row extends Reimbursement>(selected: readonly Row[], rows: readonly Row[]): Row[] {
  const all = [...selected];
  const ids = new Set(selected.map(({ id }) => id));
  for (const row of rows) if (!ids.has(row.id) && isFitting(row, all)) all.push(row);
  return all;
}
