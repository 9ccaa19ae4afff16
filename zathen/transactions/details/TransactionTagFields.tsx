/*
 * Shows the fields to fill in for a purchase, with its receipts and its split, and saves what
 * changes. The function from useSaveTag goes to TagFields as its callback. A change passes through
 * a preview, a guard against replacing, an offer to make the value a default and then the
 * mutation, in that order. An answer that completes the purchase leads on to a toast, an analytics
 * event and the app store review logic.
 */
import { useShowToast } from "~/app/core/alerts";
import { TrackTransactionEvents } from "~/app/core/analytics";
import { openScreen } from "~/app/core/navigation";
import { previewValues, type TagCallback, TagFields, useSetValuesForTransaction } from "~/app/core/tags";
import { StoreReviewRequest } from "~/app/storeReview/StoreReviewRequest";
import type { SetValuesForTransactionInput } from "~/generated/api";
import { MissingReceiptInfo } from "../receipts/MissingReceiptInfo";
import { TransactionReceipts } from "../receipts/TransactionReceipts";
import { SplitInfo } from "../split/SplitInfo";
import { BillableField } from "./BillableField";
import { isComplete, type TransactionTagFieldsModel } from "./tagFieldsModel";
import { useDefaultOffer } from "./useDefaultOffer";
import { useReplaceGuard } from "./useReplaceGuard";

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
  const receipts = { transaction: transaction.receiptSection, currentUserId, canAddReceipt };
  // Receipts are left to the whole purchase, so a part of a split shows none, whatever hideReceipt
  // says. Billable goes the other way: it shows on a part or on a purchase that isn't split, but
  // not on one that has parts.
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
            ? { rows: <SplitInfo transaction={splitInfo} />, incompleteCount: transaction.missingCount }
            : undefined
        }
        lastRow={qboBillable.showBillable && (isChild || !hasChildren) && <BillableField transaction={qboBillable} />}
      />
    </>
  );
}

/**
 * Saves one field. The value shows at once, also while something is asked about it. The promise is the change's own, so that
 * two quick ones don't take each other's answer.
 */
function useSaveTag(transaction: TransactionTagFieldsModel, currentUserId: string): TagCallback {
  // The old completeness is that of the render this callback comes from, so it describes the
  // purchase before the save.
  const { id, userId, tagTypeIdsThatAllowDefaults, isComplete: wasComplete } = transaction;
  const mayReplace = useReplaceGuard(id);
  const showToast = useShowToast();
  const offerDefault = useDefaultOffer(currentUserId);
  const [setValues] = useSetValuesForTransaction();
  // Used twice: only the buyer is offered a default, and completing somebody else's purchase is
  // tracked as a different event.
  const isOwn = userId === currentUserId;

  async function tellCompletion() {
    showToast({ text: "Transaction completed" });
    const { CompletedForSelf, CompletedForOtherUser } = TrackTransactionEvents;
    const { event } = (isOwn ? CompletedForSelf : CompletedForOtherUser)(true);
    await StoreReviewRequest.inAppReviewOperations(event);
  }

  // Turns the mutation's callbacks into a promise. A promise's executor runs at once, so setValues
  // has been called by the time send returns, and the end of the preview below depends on that.
  const send = (input: SetValuesForTransactionInput) =>
    new Promise<true>((resolve, reject) =>
      setValues(
        { ...input, returnChild: true },
        {
          onSuccess({ data }) {
            resolve(true);
            const changed = data?.setValuesForTransaction?.transaction;
            // Reports only the step from incomplete to complete, so editing a finished purchase
            // stays quiet. The promise is resolved before this, and nobody waits for the toast or
            // what follows it.
            if (changed && isComplete(changed) && !wasComplete) void tellCompletion();
          },
          onFailure: reject,
        },
      ),
    );

  return async (input, selectedValues, doPrompt) => {
    // The guard and the offer look at the first assignment. With none at all, nothing is sent and
    // the promise resolves to undefined.
    const [assignment] = input.tagValueAssignments;
    if (!assignment) return;
    const { tagTypeId } = assignment;
    // The tags come in groups, hence flat. A field that isn't found skips the guard.
    const field = transaction.tags.flat().find(({ tag }) => tag.tagType.id === tagTypeId);
    const chosen = selectedValues?.[0]?.value;
    // Has to start before the first await; later, the former value would still be on screen behind
    // an open question.
    const endPreview = previewValues(input);
    try {
      // Declining to replace isn't a failure, so it returns true without sending, and ending the
      // preview brings the former value back.
      if (field && !(await mayReplace(assignment, field))) return true;
      // An undefined doPrompt still allows the offer; only an explicit false rules it out.
      const mayOffer = isOwn && doPrompt !== false && tagTypeIdsThatAllowDefaults.includes(tagTypeId);
      // Clearing a field leaves nothing chosen, so no default is offered. The save waits until the
      // offer is settled.
      if (chosen && mayOffer) await offerDefault(assignment, chosen);
      // Returned without await, so finally runs as soon as the mutation has started. With an await
      // the preview would last until the server answers.
      return send(input); // which shows it from now on
    } finally {
      // Runs on every way out, also when the guard or the offer throws, so that no preview is left
      // behind.
      endPreview();
    }
  };
}
