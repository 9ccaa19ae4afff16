/*
 * Gets an address for storing a receipt's file and hands it to the shared upload flow, which is
 * used through the single instance exported at the end.
 */
import { BaseUploadFlow, type UploadOptions } from "~/app/core/fileUpload";
import { changesNothing, gql } from "~/app/core/graphql";

export const GENERATE_REIMBURSEMENT_IMAGE_UPLOAD_URL = gql<"GenerateReimbursementImageUploadUrlMutation">`
  mutation GenerateReimbursementImageUploadUrlMutation($input: GenerateReimbursementImageUploadUrlInput! = {}) {
    generateReimbursementImageUploadUrl(input: $input) {
      url
    }
  }
`;

/** Stores a file. It becomes a part of the reimbursement when that is sent. */
class ReimbursementReceiptUploadFlow extends BaseUploadFlow {
  getUploadType = () => "ReimbursementReceipt";

  /**
   * The input is left to its default in the mutation. Without data in the answer this gives
   * undefined instead of an address.
   */
  async generateUploadUrl({ ostrelClient }: UploadOptions) {
    const { data } = await ostrelClient.mutate({
      mutation: GENERATE_REIMBURSEMENT_IMAGE_UPLOAD_URL,
      context: changesNothing,
    });
    return data?.generateReimbursementImageUploadUrl?.url;
  }

  /**
   * Nothing is left to tell the server here, since contentOf lists the receipts when the form is
   * sent.
   */
  async onUploadSuccess() {
    return undefined;
  }
}

export const ReimbursementReceiptUpload = new ReimbursementReceiptUploadFlow();
