/*
 * Picks one tag for a reimbursement from its status, from what its reader may do and from whether
 * funds are asked for. The same status can thus read differently to two people. A status without a
 * case, such as an undone approval, gets no tag.
 */
import { ReimbursementStatus } from "~/app/core/schemaEnums";
import type { ReimbursementCellFragment } from "~/generated/api";
import { Tag } from "~/lumbrel/src";
import { isPaidByBank } from "../reimbursement";

/** Where a reimbursement stands. A filled warning marks the step that waits for its reader. */
export function ReimbursementStatusTag({ reimbursement }: { reimbursement: ReimbursementCellFragment }) {
  const { status, fundRequestAmount, permittedActions } = reimbursement;
  // Without permittedActions both are undefined, and the reader counts as someone who can't
  // approve.
  const { canApprove, canApproveTierTwo } = permittedActions ?? {};
  // Null and 0 both mean that no funds are asked for.
  const needsFunds = !!fundRequestAmount;
  switch (status) {
    case ReimbursementStatus.DENIED:
      return <Tag.Error outline text="Denied" />;
    case ReimbursementStatus.AWAITING_APPROVAL: {
      if (!canApprove && !canApproveTierTwo) return <Tag.Primary outline text="Awaiting approval" />;
      const text = needsFunds ? "Budget approval" : "Needs approval";
      // The first step is for those who can approve but not at tier two, so they get the filled
      // warning and the others an outline.
      return canApproveTierTwo ? <Tag.Primary outline text={text} /> : <Tag.Warning text={text} />;
    }
    case ReimbursementStatus.AWAITING_TIER2_APPROVAL: {
      if (!canApprove && !canApproveTierTwo) return <Tag.Primary outline text="Awaiting approval" />;
      const text = needsFunds ? "Budget approval" : "Admin approval";
      // The other way round than above: now it is the tier two approver's turn.
      return canApproveTierTwo ? <Tag.Warning text={text} /> : <Tag.Primary outline text={text} />;
    }
    case ReimbursementStatus.APPROVED:
      // Must come before the next line, or a bank payment under way would read as ready to pay.
      if (isPaidByBank(reimbursement)) return <Tag.Primary outline text="Payment pending" />;
      return canApproveTierTwo ? <Tag.Primary text="Ready to pay" /> : <Tag.Neutral text="Ready to pay" />;
    case ReimbursementStatus.PAID:
      return <Tag.Success text="Paid" />;
    default:
      return null;
  }
}
