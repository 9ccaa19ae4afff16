import { useState } from "react";
import type { UploadOptions } from "~/app/core/fileUpload";
import { useClient } from "~/app/core/graphql";
import { useReceiptUpload } from "./receiptUpload";

/** How far an upload is, as `DocumentList` shows it. */
export type UploadState = { loading?: boolean; uploadProgress?: number };

type Details = Omit<UploadOptions, "ostrelClient" | "progressHandler">;

/** Uploads receipts one at a time, tells how far that is, and says so when it fails. */
export function useUploadReceipt() {
  const ostrelClient = useClient();
  const flow = useReceiptUpload();
  const [state, setState] = useState<UploadState>({});
  const progressHandler = (percent: number) =>
    setState(percent < 100 ? { uploadProgress: percent } : { loading: true }); // it is stored, and not attached yet

  /** Resolves to nothing when the person changed their mind, or was told of a failure. */
  async function upload(details: Details) {
    try {
      return await flow.upload({ ...details, ostrelClient, progressHandler });
    } catch (error) {
      flow.displayUploadErrorAlert(error);
    } finally {
      setState({});
    }
  }
  return { upload, state };
}
