/*
 * Shows the receipts of a purchase in a ReceiptField and connects it to uploading, deleting and
 * checking them. A new receipt goes through add, which uploads it, shows the toast and hands the
 * result to the check; UnsentReceipts, rendered inside the field, sends its leftover files through
 * the same add. The purchase's status and recorded reason decide whether the field demands a
 * receipt, explains a missing one or does neither.
 */
import { useShowAlerts } from "~/app/core/alerts";
import { useFeatureFlags } from "~/app/core/featureFlags";
import type { PickerFile } from "~/app/core/filePicker";
import { getUrlPath } from "~/app/core/formatting";
import { useMutation } from "~/app/core/graphql";
import { ReceiptStatusEnum } from "~/app/core/schemaEnums";
import type { ReceiptSectionFragment } from "~/generated/api";
import { platformVariant } from "~/platform/device";
import { missingReceiptOf } from "./missingReceiptReasons";
import { ReceiptField } from "./ReceiptField";
import { DELETE_RECEIPT } from "./receiptMutations";
import { UnsentReceipts } from "./UnsentReceipts";
import { useReceiptCheck } from "./useReceiptCheck";
import { useReceiptToast } from "./useReceiptToast";
import { useUploadReceipt } from "./useUploadReceipt";

type TransactionReceiptsProps = {
  transaction: ReceiptSectionFragment;
  currentUserId: string;
  canAddReceipt?: boolean;
};

/** Whether the phone reads what is on a receipt. */
function useReadsReceipts(): boolean {
  // Android needs both flags, other platforms only the first: with ocrExtractionMobile on and
  // ocrAndroid off, an iPhone reads receipts and an Android phone doesn't.
  const { flags } = useFeatureFlags({ ocrExtractionMobile: false, ocrAndroid: false });
  return !!flags.ocrExtractionMobile && (platformVariant() !== "android" || !!flags.ocrAndroid);
}

/** For whoever has spent, and for whoever decides about it. */
const wordsForMissing = (canStillAdd: boolean) =>
  `This receipt is marked as missing. ${canStillAdd ? "If it turns up, add it here." : "The reason is below."}`;

/** The receipts of one purchase. */
export function TransactionReceipts({ transaction, currentUserId, canAddReceipt = true }: TransactionReceiptsProps) {
  const { id, permittedActions, receiptStatus, user } = transaction;
  // toReversed makes a copy, so the list inside the transaction keeps its order.
  const receipts = (transaction.receipts ?? []).toReversed();
  const { showCriticalAlert } = useShowAlerts();
  const tellAdded = useReceiptToast();
  const { upload, state } = useUploadReceipt();
  const [deleteReceipt] = useMutation(DELETE_RECEIPT);
  const isOCR = useReadsReceipts();
  const isOwn = user?.id === currentUserId;
  const beginCheck = useReceiptCheck(transaction, isOwn);
  const isNeeded = !!transaction.receiptRequired && receiptStatus !== ReceiptStatusEnum.NOT_REQUIRED;
  // A recorded reason counts only while there is no receipt. It then replaces the demand for one,
  // as required is off whenever this is on.
  const isExplained = isNeeded && !receipts.length && !!missingReceiptOf(transaction)?.reason;
  const canAdd = canAddReceipt && !!permittedActions?.canUploadReceipt;

  /** Resolves to whether the receipt is there. */
  async function add(file?: PickerFile): Promise<boolean> {
    // Begun before the upload and finished with its result. Nobody waits for the finish, so add
    // resolves without knowing what the check finds.
    const finishCheck = isOCR ? beginCheck() : undefined;
    const result = await upload({ id, file, isOCR });
    // No result means that nothing was added: there is no toast, and UnsentReceipts stops sending
    // the rest.
    if (!result) return false;
    tellAdded(id);
    void finishCheck?.(result.receiptUploadedId, result.uploadUrl);
    return true;
  }

  // A cropped receipt is uploaded without isOCR, and brings neither toast nor check. The paths in
  // arrived let UnsentReceipts recognise files whose upload did succeed.
  return (
    <ReceiptField
      receipts={receipts}
      upload={state}
      isAttached={receiptStatus === ReceiptStatusEnum.ATTACHED}
      isMatched={!!permittedActions?.canSeeValidated && receipts.some(({ validated }) => validated)}
      required={isNeeded && !isExplained}
      explanation={isExplained ? wordsForMissing(isOwn && canAdd && !transaction.isLocked) : undefined}
      disabled={!!transaction.isLocked}
      onAdd={canAdd ? () => void add() : undefined}
      uploadCroppedReceipt={async (file) => !!(await upload({ id, file }))}
      onDelete={({ id: receiptId }, resolve, reject) =>
        deleteReceipt(
          { transactionId: id, receiptId },
          {
            onSuccess: resolve,
            onFailure(error) {
              reject(error);
              showCriticalAlert({
                title: "Error deleting receipt",
                message: "Could not delete receipt at this time. Please try again later.",
              });
            },
          },
        )
      }
    >
      <UnsentReceipts
        transactionId={id}
        arrived={receipts.map(({ url }) => getUrlPath(url ?? ""))}
        send={add}
        disabled={!!transaction.isLocked}
      />
    </ReceiptField>
  );
}
