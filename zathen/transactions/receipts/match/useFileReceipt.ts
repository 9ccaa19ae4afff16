/*
 * Uploads a receipt for a given purchase and deals with the outcome. On success fileWith logs the
 * match, shows the toast and calls onFiled, in that order; on failure it shows an alert and
 * onFiled isn't called. isFiling is true from the start of the upload until either is done.
 */
import { useState } from "react";
import { useShowAlerts } from "~/app/core/alerts";
import type { PickerFile } from "~/app/core/filePicker";
import { mayHaveArrived } from "~/app/core/fileUpload";
import { useClient } from "~/app/core/graphql";
import { type ExtractionResult, OCRExtractionHelper } from "~/app/core/receiptExtraction";
import type { TransactionDetailsTransactionFragment } from "~/generated/api";
import { NewTransactionReceiptUpload } from "../receiptUpload";
import { useReceiptToast } from "../useReceiptToast";

type Filing = {
  file: PickerFile;
  /** The purchase was found by what the receipt says, and by nobody's hand. */
  isFound: boolean;
  /**
   * This and companyId only feed the match event. Without an extraction the latency is logged as
   * 0.
   */
  ocrExtractionsObj?: ExtractionResult;
  companyId?: string;
  onFiled(): void;
};

/** Sends the receipt to its purchase. */
export function useFileReceipt({ file, isFound, companyId, ocrExtractionsObj = {}, onFiled }: Filing) {
  const ostrelClient = useClient();
  const { showCriticalAlert } = useShowAlerts();
  const tellAdded = useReceiptToast();
  const [isFiling, setFiling] = useState(false);

  async function fileWith(transaction: TransactionDetailsTransactionFragment) {
    const { id, amount, occurredAt, authorizedAt, type } = transaction;
    const merchantName = transaction.merchantName ?? "";
    setFiling(true);
    try {
      const result = await NewTransactionReceiptUpload.upload({
        ostrelClient,
        id,
        file,
        validated: isFound,
        progressHandler() {},
      });
      // An empty result is no success, so there is no toast and no onFiled, but the finally block
      // still clears isFiling.
      if (!result) return;
      // Not awaited, so the toast and onFiled don't wait for the log, and a rejected log doesn't
      // raise the upload alert.
      void OCRExtractionHelper.logMatchEvent({
        dataDogKey: "Quenlo Match Event",
        extractedValues: ocrExtractionsObj,
        imageURL: result.uploadUrl,
        result: isFound,
        ocrLatencyTime: ocrExtractionsObj.ocrExtractionLatency ?? 0,
        transactionId: id,
        currentUserIsSpender: true,
        transactionAmount: amount ?? 0,
        transactionOccurredAtDate: occurredAt ?? 0,
        transactionAuthorizedAtDate: authorizedAt,
        transactionType: type ?? "",
        merchantName,
        matchedTransaction: transaction,
        companyId,
      });
      tellAdded(id);
      onFiled();
    } catch (error) {
      // The file may be there in spite of the error. The alert below would ask for another try,
      // which could attach it twice, so the upload flow words this case itself.
      if (mayHaveArrived(error)) return NewTransactionReceiptUpload.displayUploadErrorAlert(error);
      showCriticalAlert({
        title: "Receipt upload failed",
        message: "Sorry. We were unable to upload your receipt. Please try again.",
      });
    } finally {
      setFiling(false);
    }
  }
  return { fileWith, isFiling };
}
