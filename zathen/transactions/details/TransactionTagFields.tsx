import { useShowToast } from "~/app/core/alerts";
import { TrackTransactionEvents } from "~/app/core/analytics";
import { openScreen } from "~/app/core/navigation";
import { type TagCallback, TagFields, useSetValuesForTransaction } from "~/app/core/tags";
import { StoreReviewRequest } from "~/app/storeReview/StoreReviewRequest";
import { MissingReceiptInfo } from "../receipts/MissingReceiptInfo";
import { TransactionReceipts } from "../receipts/TransactionReceipts";
import { partsOf, SplitInfo } from "../split/SplitInfo";
import { BillableField } from "./BillableField";
import type { TransactionTagFieldsModel } from "./tagFieldsModel";
import { useDefaultOffer } from "./useDefaultOffer";
import { useNoteGuard } from "./useNoteGuard";

type TransactionTagFieldsProps = {
  transaction: TransactionTagFieldsModel;
  currentUserId: string;
  /** Shows neither the receipts nor why there is none. */
  hideReceipt?: boolean;
  canAddReceipt?: boolean;
  /** Administrators can do without a receipt. */
  canViewTransactionSettings?: boolean;
  /** The company has one budget for everything. */
  singleBudget?: boolean;
  detailsTitle?: string;
};

/** What somebody fills in for a purchase. Each field is saved by itself. */
export function TransactionTagFields({
  transaction,
  currentUserId,
  hideReceipt,
  canAddReceipt,
  canViewTransactionSettings = false,
  singleBudget,
  detailsTitle,
}: TransactionTagFieldsProps) {
  const { id, hasChildren, isChild, splitInfo, qboBillable, subtitle, tags, tagsParent } = transaction;
  const save = useSaveTag(transaction, currentUserId);
  const incompleteParts = partsOf(splitInfo).filter((part) => !part.hasAllRequiredFieldsCompleted);
  const receipts = { transaction: transaction.receiptSection, currentUserId, canAddReceipt };
  return (
    <>
      {!hideReceipt && !isChild && (
        <>
          <TransactionReceipts {...receipts} />
          <MissingReceiptInfo transaction={receipts.transaction} isAdmin={canViewTransactionSettings} />
        </>
      )}
      <TagFields
        tags={tags}
        tagsParent={tagsParent}
        tagCallback={save}
        budgetId={transaction.budgetId}
        budgetName={transaction.budgetName}
        onBudgetPress={() => openScreen("transactionBudgetSelector", { transactionId: id })}
        singleBudget={singleBudget}
        isRetired={transaction.isRetired}
        isLocked={transaction.isLocked}
        isChild={isChild}
        canUpdateCustomFields={transaction.canUpdateCustomFields}
        currentUserId={currentUserId}
        customSelectorSubtitle={subtitle}
        indicateSelectedDefault
        detailsTitle={detailsTitle}
        parts={
          hasChildren
            ? { rows: <SplitInfo transaction={splitInfo} />, incompleteCount: incompleteParts.length }
            : undefined
        }
        lastRow={qboBillable.showBillable && (isChild || !hasChildren) && <BillableField transaction={qboBillable} />}
      />
    </>
  );
}

/** Saves one field. The promise is the change's own, so that two quick ones don't take each other's answer. */
function useSaveTag(transaction: TransactionTagFieldsModel, currentUserId: string): TagCallback {
  const { id, userId, tagTypeIdsThatAllowDefaults, hasAllRequiredFieldsCompleted: wasComplete } = transaction;
  const mayReplace = useNoteGuard();
  const showToast = useShowToast();
  const offerDefault = useDefaultOffer(currentUserId);
  const [setValues] = useSetValuesForTransaction();
  const isOwn = userId === currentUserId;

  async function tellCompletion() {
    showToast({ text: "Transaction completed" });
    const { CompletedForSelf, CompletedForOtherUser } = TrackTransactionEvents;
    const { event } = (isOwn ? CompletedForSelf : CompletedForOtherUser)(true);
    await StoreReviewRequest.inAppReviewOperations(event);
  }

  return async (input, selectedValues, doPrompt) => {
    const [assignment] = input.tagValueAssignments;
    const chosen = selectedValues?.[0]?.value;
    const mayOffer = isOwn && doPrompt !== false && tagTypeIdsThatAllowDefaults.includes(assignment?.tagTypeId ?? "");
    if (assignment && chosen && mayOffer) await offerDefault(assignment, chosen);
    if (typeof assignment?.note === "string") {
      const { tagTypeId, note } = assignment;
      const field = transaction.tags.flat().find(({ tag }) => tag.tagType.id === tagTypeId);
      const seen = field?.kind === "NOTE" ? field.tag.note : undefined;
      if (!(await mayReplace({ transactionId: id, tagTypeId }, seen, note))) return true;
    }
    return new Promise<true>((resolve, reject) =>
      setValues(
        { ...input, returnChild: true },
        {
          onSuccess({ data }) {
            resolve(true);
            const isComplete = data?.setValuesForTransaction?.transaction?.hasAllRequiredFieldsCompleted;
            if (isComplete && !wasComplete) void tellCompletion();
          },
          onFailure: reject,
        },
      ),
    );
  };
}
