/*
 * Decides what can be done to one document in the viewer and runs the chosen action. The returned
 * function reads the viewer's settings, the cropping flag and the document's type, and puts the
 * allowed actions on a button sheet. Deleting waits for the owner before the document leaves the
 * viewer. Cropping closes the viewer first, and deletes the original only once the owner says that
 * the copy is attached.
 */
import { useFeatureAPM } from "../../APMProvider";
import { MimeTypes } from "../../appEnums";
import type { DocumentSource } from "../../documentCache/documentCache";
import { useFeatureFlags } from "../../featureFlags/useFeatureFlags";
import { FilePicker } from "../../filePicker/FilePicker";
import type { PickerFile } from "../../filePicker/PickerFile";
import { useDownloadFile, useShareFile } from "../../fileSharing/fileSharing";
import { displayUploadErrorAlert } from "../../fileUpload/displayUploadErrorAlert";
import { openScreen } from "../../navigation/openScreen";
import { type DocumentItem, keyOfDocument } from "../documents/DocumentItem";
import type { DocumentViewerProps } from "./DocumentViewer";

interface Viewer extends Omit<DocumentViewerProps, "items" | "selectedIndex"> {
  documents: readonly DocumentItem[];
  /** The documents' copies on this device, by key, as far as they were seen. */
  sources: ReadonlyMap<string, DocumentSource>;
  setBusy(isBusy: boolean): void;
  /** Takes a document out of the viewer. */
  remove(item: DocumentItem): void;
  close(): void;
}

const cropping = "mobile-picture-cropping";

/** Returns the function that opens the sheet of what can be done to a document. */
export function useDocumentActions(viewer: Viewer) {
  const { flags } = useFeatureFlags({ [cropping]: false });
  const { APM } = useFeatureAPM();
  const downloadFile = useDownloadFile();
  const shareFile = useShareFile();

  async function deleteDocument(item: DocumentItem) {
    viewer.setBusy(true);
    try {
      // A rejection here skips the removal below, so a document that its owner failed to delete
      // stays in the viewer.
      await viewer.onDeletePress?.(viewer.documents.indexOf(item), item);
      viewer.remove(item);
    } catch {
      // it stays, and its owner has told why
    }
    viewer.setBusy(false);
  }

  async function crop(item: DocumentItem) {
    viewer.setBusy(true);
    const cropped = await cropCopy(item);
    // Cancelling and failing both end here with undefined: the viewer stays open and only its busy
    // state is lifted.
    if (!cropped) return viewer.setBusy(false);
    viewer.close();
    try {
      const isAttached = await viewer.onCropPress?.(cropped);
      // False, or undefined for want of a handler, keeps the original. A failed deletion ends in
      // the same catch as a failed upload and is logged, for the viewer is closed by now.
      if (isAttached) await viewer.onDeletePress?.(viewer.documents.indexOf(item), item);
    } catch (error) {
      void APM.log.warn("Failed to replace a document by its cropped copy", { error });
    }
  }

  async function cropCopy(item: DocumentItem): Promise<PickerFile | undefined> {
    // The copy on this device comes first; the document's own address serves while no copy has
    // been seen.
    const uri = viewer.sources.get(keyOfDocument(item))?.uri ?? item.url;
    try {
      return await FilePicker.openCropper({ uri, name: item.filename ?? "" });
    } catch (error) {
      // A cancelled crop passes silently and any other failure is shown. Neither rethrows, so the
      // caller gets undefined.
      if (!FilePicker.isCancel(error)) displayUploadErrorAlert(error);
    }
  }

  function download({ url, filename }: DocumentItem) {
    viewer.onStatementShare?.();
    void downloadFile({ url, filename: filename ?? "" });
  }

  function share({ url }: DocumentItem) {
    viewer.onStatementShare?.();
    void shareFile(url);
  }

  function dropBankDocument(item: DocumentItem) {
    // The owner isn't waited for: the whole viewer closes at once, instead of losing one document
    // as in deleteDocument.
    viewer.onBankDocumentDelete?.(item);
    viewer.close();
  }

  return function openActions(item: DocumentItem) {
    const canDelete = !viewer.deleteDisabled && viewer.onDeletePress;
    // The copy's type outranks the record's. With a copy of type PDF and no filetype, isPdf is
    // true and cropping isn't offered.
    const isPdf = (viewer.sources.get(keyOfDocument(item))?.type ?? item.filetype) === MimeTypes.PDF;
    // The copy replaces the document, so cropping asks for all that deleting does.
    const canCrop = !viewer.cropDisabled && !viewer.isMultiEdit && flags[cropping] && viewer.onCropPress && canDelete;

    // The order here is the order on the sheet. The two "Delete file" entries exclude each other,
    // since the second needs canDelete to be falsy.
    const actions = [
      canCrop && !isPdf && { label: "Crop & Rotate", onPress: () => void crop(item) },
      !viewer.downloadDisabled && { label: "Download file", onPress: () => download(item) },
      canDelete && { label: "Delete file", isDestructive: true, onPress: () => void deleteDocument(item) },
      !viewer.shareDisabled && { label: "Share file", onPress: () => share(item) },
      viewer.showDeleteBankDoc &&
        !canDelete && { label: "Delete file", isDestructive: true, onPress: () => dropBankDocument(item) },
    ];
    // Refused actions are false or undefined in the array, so they are dropped before the sheet
    // gets it.
    openScreen("ButtonBottomSheet", { actions: actions.filter((action) => !!action) });
  };
}
