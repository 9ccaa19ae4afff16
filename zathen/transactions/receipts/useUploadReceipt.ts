import { useUpload } from "~/app/core/fileUpload";
import { useReceiptUpload } from "./receiptUpload";

/** Uploads receipts in the way that the company uses. */
export const useUploadReceipt = () => useUpload(useReceiptUpload());
