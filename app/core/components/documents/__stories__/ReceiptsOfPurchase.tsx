/*
 * Shows a transaction's receipts in a DocumentList and backs its actions with GraphQL mutations.
 * Adding goes through an upload flow, which asks for an upload address and then attaches the
 * uploaded file to the transaction; removing is a single mutation. Both refetch the query
 * afterwards, and that is how a change reaches the list. An extraction result comes separately,
 * through a callback, and is printed below the list.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { CommonButton } from "~/lumbrel/src/orvane/patterns/common-button/CommonButton";
import { StyledText } from "~/lumbrel/src/orvane/patterns/styled-text/StyledText";
import type { PickerFile } from "../../../filePicker/PickerFile";
import { BaseUploadFlow, type UploadOptions } from "../../../fileUpload/BaseUploadFlow";
import { displayUploadErrorAlert } from "../../../fileUpload/displayUploadErrorAlert";
import { gql } from "../../../graphql/gql";
import { useClient } from "../../../graphql/useClient";
import { useRecord } from "../../../graphql/useRecord";
import { type ExtractionResult, OCRExtractionHelper } from "../../../receiptExtraction/OCRExtractionHelper";
import { DocumentList } from "../DocumentList";

const DOCUMENTS_STORY_QUERY = gql<"DocumentsStoryQuery">`
  query DocumentsStoryQuery($transactionId: ID!) {
    node(id: $transactionId) {
      id
      ... on Transaction {
        receipts {
          id
          filename
          fileType
          url
          validated
        }
      }
    }
  }
`;

const DOCUMENTS_STORY_UPLOAD_URL_MUTATION = gql<"DocumentsStoryUploadUrlMutation">`
  mutation DocumentsStoryUploadUrlMutation {
    generateReceiptUploadUrl(input: {}) {
      url
    }
  }
`;

const DOCUMENTS_STORY_ADD_MUTATION = gql<"DocumentsStoryAddMutation">`
  mutation DocumentsStoryAddMutation($input: AddReceiptUrlInput!) {
    addReceiptUrl(input: $input) {
      receipt {
        id
      }
    }
  }
`;

const DOCUMENTS_STORY_DELETE_MUTATION = gql<"DocumentsStoryDeleteMutation">`
  mutation DocumentsStoryDeleteMutation($input: DeleteReceiptInput!) {
    deleteReceipt(input: $input) {
      transaction {
        id
      }
    }
  }
`;

/** Uploads receipts as whoever is signed in. */
class StoryReceiptUpload extends BaseUploadFlow {
  getUploadType = () => "StoryReceipt";

  constructor(private transactionId: string) {
    super();
  }

  async generateUploadUrl({ ostrelClient }: UploadOptions) {
    const { data } = await ostrelClient.mutate({ mutation: DOCUMENTS_STORY_UPLOAD_URL_MUTATION });
    // An answer without data gives undefined here instead of throwing.
    return data?.generateReceiptUploadUrl?.url;
  }

  async onUploadSuccess(url: string, { ostrelClient }: UploadOptions) {
    // The transaction is fixed when the upload is created, while the address comes from the upload
    // flow.
    const variables = { input: { transactionId: this.transactionId, url } };
    return ostrelClient.mutate({ mutation: DOCUMENTS_STORY_ADD_MUTATION, variables });
  }
}

/** A purchase's receipts, as its owner has them. Stories have no storage that would take a new one. */
export function ReceiptsOfPurchase({ transactionId, canAdd }: { transactionId: string; canAdd?: boolean }) {
  const ostrelClient = useClient();
  const { top } = useSafeAreaInsets();
  const { record, refetch } = useRecord(DOCUMENTS_STORY_QUERY, "Transaction", { variables: { transactionId } });
  // Undefined means that no upload is running. Any number, 0 included, makes DocumentList busy and
  // disables its thumbnails.
  const [uploadProgress, setUploadProgress] = useState<number>();
  const [found, setFound] = useState<ExtractionResult>();
  // Until the record is loaded the list is simply empty.
  const receipts = record?.receipts ?? [];

  // The callbacks are set once, on mount; setFound keeps its identity, so it can't go stale. The
  // arrow passes on what setCallbacks returns, which React takes as the effect's cleanup.
  useEffect(
    () =>
      OCRExtractionHelper.setCallbacks(
        () => {},
        setFound,
        () => {},
      ),
    [],
  );

  // Serves both the button, which passes no file, and the viewer's cropping, which passes the
  // cropped copy. It never rejects for a failed upload but resolves to false, and on false the
  // viewer keeps the original.
  async function add(file?: PickerFile): Promise<boolean> {
    const progressHandler = (percent: number) => setUploadProgress(percent);
    try {
      const upload = new StoryReceiptUpload(transactionId);
      // Only an upload without a given file asks for text recognition: add() gives isOCR true,
      // add(cropped) gives false.
      const result = await upload.upload({ file, isOCR: !file, progressHandler, ostrelClient });
      // Refetched before the result is returned, so the list is asked to show the new receipt
      // before a cropped original is deleted.
      await refetch();
      return Boolean(result?.receiptUploadedId);
    } catch (error) {
      displayUploadErrorAlert(error);
      return false;
    } finally {
      // Runs after success and failure alike; otherwise the list would stay busy and its documents
      // couldn't be opened.
      setUploadProgress(undefined);
    }
  }

  // Errors aren't caught here. The list's onDelete hands them to reject, which makes the viewer
  // keep the document.
  async function remove(receiptId: string) {
    const variables = { input: { transactionId, receiptId } };
    await ostrelClient.mutate({ mutation: DOCUMENTS_STORY_DELETE_MUTATION, variables });
    await refetch();
  }

  return (
    <View style={[styles.screen, { paddingTop: top + 24 }]}>
      <StyledText.TitleMediumEmphasis>Receipts</StyledText.TitleMediumEmphasis>
      <DocumentList
        items={receipts}
        uploadProgress={uploadProgress}
        uploadCroppedReceipt={add}
        onDelete={({ id }, resolve, reject) => remove(id).then(resolve, reject)}
      />
      {canAdd && <CommonButton.ActionEmphasis onPress={() => void add()}>Add receipt</CommonButton.ActionEmphasis>}
      {found && (
        <StyledText.BodySmall>
          {[found.vendorName?.value, found.date?.value, found.amount?.value].join("\n")}
        </StyledText.BodySmall>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1, gap: 16, padding: 24 } });
