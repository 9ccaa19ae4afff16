import { useRef } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { PressableHighlight } from "~/lumbrel/src/interaction/PressableHighlight";
import { useTheme } from "~/lumbrel/src/theme/theme";
import { FilledLightningIcon } from "~/lumbrel/src/vessra/resources/icons/FilledLightningIcon";
import type { PickerFile } from "../../filePicker/PickerFile";
import { openScreen } from "../../navigation/openScreen";
import type { DocumentViewerProps } from "../document-viewer/DocumentViewer";
import { Document, thumbnailDimensions } from "./Document";
import { type DocumentItem, keyOfDocument } from "./DocumentItem";
import { UploadProgressIndicator } from "./UploadProgressIndicator";

/** Where an upload's progress is seen: ahead of the documents, or in the place of each of them. */
export enum DocumentListVariant {
  Default,
  ShareSheet,
}

/** What the viewer is told as it is. */
type ViewerSettings = Pick<
  DocumentViewerProps,
  "cropDisabled" | "deleteDisabled" | "downloadDisabled" | "isMultiEdit" | "shareDisabled" | "showDeleteBankDoc"
>;

/** Without one of the first three functions the viewer doesn't offer what it does. */
interface OwnerActions {
  /** Deletes a document by its id and tells the outcome, the user included when it fails. */
  onDelete?(item: DocumentItem, resolve: () => void, reject: (reason?: unknown) => void): void;
  /** The same for a list that isn't saved yet. The index is that of the viewer's list: go by the id. */
  onMultiDelete?(index: number, item: DocumentItem): void;
  /**
   * Uploads and attaches the cropped copy of a document. Resolves to whether it is attached, for only then is the
   * original deleted.
   */
  uploadCroppedReceipt?(file: PickerFile): Promise<boolean>;
  onBankDocumentDelete?(item: DocumentItem): void;
}

type Props = ViewerSettings &
  OwnerActions & {
    items: readonly DocumentItem[];
    /** An upload is being prepared. */
    loading?: boolean;
    /** 0 to 100 during an upload. */
    uploadProgress?: number;
    variant?: DocumentListVariant;
  };

/** A row of small documents. A press opens the viewer at one of them. */
export function DocumentList({
  items,
  loading = false,
  uploadProgress,
  variant = DocumentListVariant.Default,
  onDelete,
  onMultiDelete,
  uploadCroppedReceipt,
  onBankDocumentDelete,
  ...settings
}: Props) {
  const { colors } = useTheme();
  const isBusy = loading || uploadProgress !== undefined;
  const progress = isBusy && <UploadProgressIndicator loading={loading} progress={uploadProgress} />;
  const frame = [styles.frame, { borderColor: colors.neutralSoft, backgroundColor: colors.alternateBackground }];

  // The viewer stays open while the list changes, and the owner's functions with it.
  const owner = useRef<OwnerActions>({});
  owner.current = { onDelete, onMultiDelete, uploadCroppedReceipt, onBankDocumentDelete };

  const onDeletePress: DocumentViewerProps["onDeletePress"] = settings.isMultiEdit
    ? onMultiDelete && (async (index, item) => owner.current.onMultiDelete!(index, item))
    : onDelete && ((_, item) => new Promise((resolve, reject) => owner.current.onDelete!(item, resolve, reject)));

  const open = (selectedIndex: number) =>
    openScreen("DocumentViewer", {
      ...settings,
      items,
      selectedIndex,
      onDeletePress,
      onCropPress: uploadCroppedReceipt && (async (file) => owner.current.uploadCroppedReceipt!(file)),
      onBankDocumentDelete: (item) => owner.current.onBankDocumentDelete?.(item),
    });

  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.list}
      contentContainerStyle={styles.row}
    >
      {progress && variant === DocumentListVariant.Default && <View style={frame}>{progress}</View>}
      {items.map((item, index) => (
        <PressableHighlight
          key={keyOfDocument(item)}
          accessibilityLabel={item.filename || "Document"}
          disabled={isBusy}
          onPress={() => open(index)}
          testID="photo of receipt"
          style={frame}
        >
          {progress && variant === DocumentListVariant.ShareSheet ? (
            progress
          ) : (
            <Document thumbnail fileUrl={item.url} type={item.filetype} />
          )}
          {item.validated && <ValidatedMark />}
        </PressableHighlight>
      ))}
    </ScrollView>
  );
}

const ValidatedMark = () => (
  <View style={[styles.mark, { backgroundColor: useTheme().colors.success }]}>
    <FilledLightningIcon size={8} fillColor="white" />
  </View>
);

const styles = StyleSheet.create({
  list: { flexGrow: 0 },
  row: { gap: 8 },
  frame: { height: thumbnailDimensions.height, borderWidth: 1, overflow: "hidden" },
  mark: {
    position: "absolute",
    top: 1,
    right: 1,
    width: 16,
    height: 16,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: "white",
    alignItems: "center",
    justifyContent: "center",
  },
});
