/*
 * Turns a reimbursement's tags, note and images into what the shared fields take, and shows them
 * locked. The note joins the custom fields as a business purpose, and the reviewers travel in
 * tagsParent. Mileage gets no receipts field.
 */
import { partition } from "es-toolkit";
import { isDefined } from "~/app/core/formatting";
import { ReimbursementType } from "~/app/core/schemaEnums";
import { TagFieldFragmentToModel, type TagFieldModel, TagFields } from "~/app/core/tags";
import { businessPurpose } from "../businessPurpose";
import { ReceiptRouteField } from "../ReceiptRouteField";
import type { ReimbursementDetail } from "./detailQuery";

/**
 * All but the reimbursement is passed on to TagFields by the spread, so a prop added here reaches
 * it too.
 */
type ReimbursementTagFieldsProps = {
  reimbursement: ReimbursementDetail;
  currentUserId: string;
  singleBudget: boolean;
  historySubtitle: string;
};

/** The receipts, the custom fields and the approvers, for reading. */
export function ReimbursementTagFields({ reimbursement, ...props }: ReimbursementTagFieldsProps) {
  const { id, type, status, budget, reviewers, note } = reimbursement;
  // Tags that the conversion gives no model for are left out.
  const fields = (reimbursement.tags ?? []).map(TagFieldFragmentToModel).filter(isDefined);
  // partition puts those for which this is true first, so TagFields gets the pair of required and
  // other fields in that order.
  const isRequired = ({ tag }: TagFieldModel) => tag.isRequired;
  const receipts = (reimbursement.images ?? []).map((image) => ({ ...image, url: image.url ?? "" }));
  return (
    <>
      {type !== ReimbursementType.MILEAGE && <ReceiptRouteField type={type} receipts={receipts} disabled />}
      <TagFields
        {...props}
        isLocked
        showDetailedHistory
        budgetName={budget?.name ?? ""}
        tags={partition([...fields, businessPurpose(note ?? "")], isRequired)}
        tagsParent={{ id, parentType: "Reimbursement", reimbursementStatus: status, reviewers: reviewers ?? [] }}
      />
    </>
  );
}
