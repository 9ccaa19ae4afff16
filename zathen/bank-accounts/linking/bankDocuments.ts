import type { ApolloClient } from "@apollo/client";
import type { DocumentItem } from "~/app/core/components";
import { FilePicker, localPath, type PickerFile } from "~/app/core/filePicker";
import { FileUploader } from "~/app/core/fileUpload";
import { getFileNameFromUrl } from "~/app/core/formatting";
import { changesNothing, gql } from "~/app/core/graphql";

export const GENERATE_MANUAL_BANK_DOCUMENTS_UPLOAD_URL = gql<"GenerateManualBankDocumentsUploadUrlMutation">`
  mutation GenerateManualBankDocumentsUploadUrlMutation($input: GenerateManualBankDocumentsUploadUrlInput!) {
    generateManualBankDocumentsUploadUrl(input: $input) {
      url
    }
  }
`;

/** A photo that shows whose an account is. */
export type BankDocument = DocumentItem & {
  file: PickerFile;
  /** Where it lies, once it has been sent. */
  uploadUrl?: string;
};

let count = 0;

/** Lets somebody take or choose a photo. Gives nothing when they have changed their mind. */
export async function getNewFile(): Promise<BankDocument | undefined> {
  try {
    const file = await FilePicker.getFile(true);
    const url = localPath(file);
    count += 1;
    return { id: `document ${count}`, url, filename: getFileNameFromUrl(url), filetype: file.type, file };
  } catch (error) {
    if (!FilePicker.isCancel(error)) throw error;
  }
}

async function generateUploadUrl(client: ApolloClient, companyId: string): Promise<string> {
  const { data } = await client.mutate({
    mutation: GENERATE_MANUAL_BANK_DOCUMENTS_UPLOAD_URL,
    variables: { input: { companyId } },
    context: changesNothing,
  });
  const url = data?.generateManualBankDocumentsUploadUrl?.url;
  if (!url) throw new Error("The backend gave no address for a bank document");
  return url;
}

/** Sends a document, unless that was done before. Its address is fetched only now, since it soon expires. */
export async function uploadDocument(
  document: BankDocument,
  client: ApolloClient,
  companyId: string,
): Promise<BankDocument> {
  if (document.uploadUrl) return document;
  const uploadUrl = await generateUploadUrl(client, companyId);
  await FileUploader.uploadFile(localPath(document.file), uploadUrl, () => {}, true);
  return { ...document, uploadUrl };
}
