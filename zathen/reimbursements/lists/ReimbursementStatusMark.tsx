/*
 * Turns the status of a reimbursement into a tag or a short text, chosen by what the reader is
 * permitted to do and, for a denied one, by whether it is their own. Where a status concerns
 * somebody else the result may be `false` or null, which React draws as nothing.
 */
import type { ReactNode } from "react";
import { ReimbursementStatus } from "~/app/core/schemaEnums";
import type { ReimbursementCellFragment } from "~/generated/api";
import { StyledText, Tag, useTheme } from "~/lumbrel/src";
import { isPaidByBank } from "../reimbursement";

type StatusProps = { reimbursement: ReimbursementCellFragment; currentUserId: string };

const Denied = () => <StyledText.BodySmall color={useTheme().colors.danger}>Denied</StyledText.BodySmall>;

/** Where a reimbursement stands, as far as its reader has to do with that. */
export function getReimbursementStatusByRole({ reimbursement, currentUserId }: StatusProps): ReactNode {
  const { status, user, fundRequestAmount, permittedActions } = reimbursement;
  const { canApprove, canApproveTierTwo } = permittedActions ?? {};
  // An amount of 0 counts like a missing one and leads to the plain approval labels.
  const needsFunds = !!fundRequestAmount;
  switch (status) {
    case ReimbursementStatus.DENIED:
      return user?.id === currentUserId ? <Tag.Error outline text="Denied" /> : <Denied />;
    case ReimbursementStatus.AWAITING_APPROVAL: {
      const text = needsFunds ? "Budget approval" : "Needs approval";
      // Asked first, so whoever has both rights gets the outlined tag; the filled one is for those
      // who can approve at this stage alone.
      if (canApproveTierTwo) return <Tag.Primary outline text={text} />;
      return canApprove && <Tag.Warning text={text} />;
    }
    case ReimbursementStatus.AWAITING_TIER2_APPROVAL:
      return canApproveTierTwo && <Tag.Warning text={needsFunds ? "Budget approval" : "Admin approval"} />;
    case ReimbursementStatus.APPROVED:
      if (isPaidByBank(reimbursement)) {
        return (canApprove || canApproveTierTwo) && <StyledText.BodySmall>Payment pending</StyledText.BodySmall>;
      }
      return canApproveTierTwo && <Tag.Primary text="Ready to pay" />;
    case ReimbursementStatus.PAID:
      return <StyledText.BodySmall>Paid</StyledText.BodySmall>;
    case ReimbursementStatus.PAYMENT_FAILED:
      return <Tag.Error text="Payment failed" />;
    default:
      return null;
  }
}
