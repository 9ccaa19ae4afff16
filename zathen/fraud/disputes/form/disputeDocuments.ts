/*
 * Uploads a dispute's files and gives back the address of each. `storeDocument` looks in the
 * caller's map first and otherwise runs the shared upload flow, which asks the backend for a URL
 * to send the file to.
 */
import type { ApolloClient } from "@apollo/client";
import { localPath, type PickerFile } from "~/app/core/filePicker";
import { BaseUploadFlow, type UploadOptions } from "~/app/core/fileUpload";
import { changesNothing, gql } from "~/app/core/graphql";

export const GENERATE_DISPUTE_DOCUMENT_UPLOAD_URL = gql<"GenerateDisputeDocumentUploadUrlMutation">`
  mutation GenerateDisputeDocumentUploadUrlMutation($input: GenerateDisputeDocumentUploadUrlInput!) {
    generateDisputeDocumentUploadUrl(input: $input) {
      url
    }
  }
`;

/** Stores what proves somebody's point. The dispute itself names the files. */
class DisputeDocumentUpload extends BaseUploadFlow {
  getUploadType = () => "DisputeDocument";

  /**
   * The upload options have one general `id`, which carries the company here.
   */
  async generateUploadUrl({ ostrelClient, id: companyId = "" }: UploadOptions) {
    const { data } = await ostrelClient.mutate({
      mutation: GENERATE_DISPUTE_DOCUMENT_UPLOAD_URL,
      variables: { input: { companyId } },
      context: changesNothing,
    });
    return data?.generateDisputeDocumentUploadUrl?.url;
  }

  /**
   * Nothing has to be reported after an upload, since the address goes along with the dispute.
   */
  onUploadSuccess = async () => undefined;
}

const flow = new DisputeDocumentUpload();

/** Where the file lies now. `stored` remembers it, so that another try sends nothing again. */
export async function storeDocument(
  file: PickerFile,
  stored: Map<string, string>,
  { ostrelClient, companyId }: { ostrelClient: ApolloClient; companyId?: string },
): Promise<string> {
  const path = localPath(file);
  const address =
    stored.get(path) ?? (await flow.upload({ file, ostrelClient, id: companyId, progressHandler() {} }))?.uploadUrl;
  // Thrown before the map is touched, so a failed file isn't remembered and the next try uploads
  // it again.
  if (!address) throw new Error("The file wasn't stored");
  stored.set(path, address);
  return address;
}
