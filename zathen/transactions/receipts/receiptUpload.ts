/*
 * Stores receipt files and attaches them to a transaction, in two flows that differ only in their
 * mutation. The class gives the base flow its upload address and its attaching step, and wraps
 * upload with bookkeeping in unfiledReceipts: a file is kept, marked as sending, and settled once
 * it is attached. With skipSaveOnSuccess the file is only stored, and both the bookkeeping and the
 * attaching are left out.
 */
import { APM } from "~/app/core/APM";
import { useFeatureFlags } from "~/app/core/featureFlags";
import type { PickerFile } from "~/app/core/filePicker";
import { BaseUploadFlow, type UploadOptions } from "~/app/core/fileUpload";
import { getUrlPath } from "~/app/core/formatting";
import { changesNothing } from "~/app/core/graphql";
import { unfiledReceipts } from "~/app/core/sharedIn";
import { networkState } from "~/platform/networkState";
import { ADD_RECEIPT_OBJECT, ADD_RECEIPT_URL, GENERATE_RECEIPT_UPLOAD_URL } from "./receiptMutations";

type Attach = BaseUploadFlow["onUploadSuccess"];

/** Stores a file and attaches it to the transaction that `id` names. */
class ReceiptUploadFlow extends BaseUploadFlow {
  constructor(readonly attach: Attach) {
    super();
  }

  getUploadType = () => "TransactionReceipt";

  /** The file stays on the phone until it is on its transaction. */
  override async upload(options: UploadOptions) {
    if (options.skipSaveOnSuccess) return super.upload(options);
    // Follows the file that is really sent, since onFile may name one that the options didn't
    // hold.
    let sent = options.file;
    const onFile = (file: PickerFile) => {
      sent = file;
      unfiledReceipts.keep([file], { transactionId: options.id });
      unfiledReceipts.setSending(file, true);
      options.onFile?.(file);
    };
    try {
      const result = await super.upload({ ...options, onFile });
      // An empty result settles nothing, so the file stays kept although no error was thrown.
      if (result && sent) unfiledReceipts.settle([sent]);
      return result;
    } finally {
      // Runs after success and failure alike. If the flow still has an unreported address for the
      // file, its path is noted before the sending mark goes.
      const storedAt = sent && this.unreportedAddressOf(sent);
      if (storedAt) unfiledReceipts.noteStored(sent!, getUrlPath(storedAt));
      if (sent) unfiledReceipts.setSending(sent, false);
    }
  }

  async generateUploadUrl({ ostrelClient }: UploadOptions) {
    const { data } = await ostrelClient.mutate({
      mutation: GENERATE_RECEIPT_UPLOAD_URL,
      context: changesNothing,
    });
    return data?.generateReceiptUploadUrl?.url;
  }

  async onUploadSuccess(...stored: Parameters<Attach>) {
    const [, { skipSaveOnSuccess }] = stored;
    if (skipSaveOnSuccess) return;
    try {
      // The await matters: returning the bare promise would let a rejection slip past this catch
      // unlogged.
      return await this.attach(...stored);
    } catch (error) {
      const details = { error, netInfo: networkState() };
      void APM.forFeature("transactions").log.error("Failed to add receipt objects", details);
      // Without this the method would end normally, and the base flow would take the failed
      // attachment for a success.
      throw error;
    }
  }
}

export const TransactionReceiptUpload = new ReceiptUploadFlow(
  (url, { ostrelClient, id: transactionId = "", validated }) =>
    ostrelClient.mutate({
      mutation: ADD_RECEIPT_URL,
      variables: { input: { transactionId, url, validated } },
    }),
);

/** Tells the file's type too. */
export const NewTransactionReceiptUpload = new ReceiptUploadFlow(
  (url, { ostrelClient, id: transactionId = "", validated }, fileType) =>
    ostrelClient.mutate({
      mutation: ADD_RECEIPT_OBJECT,
      variables: { input: { transactionId, urls: [{ url, fileType, validated }] } },
    }),
);

/** The one that the company uses. */
export function useReceiptUpload() {
  // The default of false picks TransactionReceiptUpload unless the flag is on.
  const { flags } = useFeatureFlags({ addReceiptObjects: false });
  return flags.addReceiptObjects ? NewTransactionReceiptUpload : TransactionReceiptUpload;
}
