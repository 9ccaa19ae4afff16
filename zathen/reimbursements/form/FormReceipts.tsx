/*
 * Shows the receipts of a form, uploads new ones and keeps the files that failed so that they can
 * be sent again. The receipts belong to the caller and change only through `change`, while the
 * unsent files are state of this component. A picked file joins the unsent ones when the uploader
 * reports it and leaves them once it is stored, so what a failure leaves behind is what "Send
 * again" goes through, one file after the other.
 */
import { union } from "es-toolkit";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useShowToast } from "~/app/core/alerts";
import type { PickerFile } from "~/app/core/filePicker";
import type { useUpload } from "~/app/core/fileUpload";
import type { ReimbursementType } from "~/app/core/schemaEnums";
import { CommonButton, StyledText, useTheme } from "~/lumbrel/src";
import { ReceiptRouteField } from "../ReceiptRouteField";
import type { Receipt } from "./draft";

type FormReceiptsProps = {
  type: ReimbursementType;
  receipts: readonly Receipt[];
  uploader: ReturnType<typeof useUpload>;
  /**
   * Takes an update rather than a finished list: an upload may end long after it began, and has to
   * add to the receipts of that moment.
   */
  change(update: (receipts: readonly Receipt[]) => readonly Receipt[]): void;
};

/** The receipts of the form. Photos that couldn't be sent stay until they are. */
export function FormReceipts({ type, receipts, uploader, change }: FormReceiptsProps) {
  const { colors } = useTheme();
  const showToast = useShowToast();
  const { upload, state } = uploader;
  const [unsent, setUnsent] = useState<readonly PickerFile[]>([]);
  // Compared with undefined because a progress of 0 is busy too.
  const isBusy = !!state.loading || state.uploadProgress !== undefined;

  /** Promises whether the file has arrived. */
  async function add(file?: PickerFile): Promise<boolean> {
    let chosen = file;
    const onFile = (picked: PickerFile) => {
      chosen = picked;
      // `union` adds nothing that is already there, so a retry that reports the same file again
      // doesn't list it twice.
      setUnsent((before) => union(before, [picked]));
    };
    const stored = await upload({ file, onFile });
    if (!stored) return false;
    // Files are told apart by identity. `chosen` is the file that was passed in, or the one picked
    // during this upload.
    setUnsent((before) => before.filter((other) => other !== chosen));
    const { uploadUrl: url, fileName: filename, fileUrl: shownUrl } = stored;
    change((before) => [...before, { url, filename, shownUrl }]);
    showToast({ text: "Receipt uploaded." });
    return true;
  }
  async function sendAgain() {
    for (const file of unsent) if (!(await add(file))) return; // who was told of one failure needn't hear of the next
  }
  return (
    <>
      <ReceiptRouteField
        type={type}
        receipts={receipts.map(({ id = "", shownUrl, filename }) => ({ id, url: shownUrl, filename }))}
        upload={state}
        onAdd={() => void add()}
        onDelete={(deleted, resolve) => {
          // Goes by the shown address, since a receipt that was just uploaded has no id yet.
          change((before) => before.filter(({ shownUrl }) => shownUrl !== deleted.url));
          resolve();
        }}
      />
      {unsent.length > 0 && !isBusy && (
        <View style={[styles.unsent, { backgroundColor: colors.background }]}>
          <StyledText.BodySmall color={colors.danger}>
            {unsent.length === 1 ? "One file wasn't sent." : `${unsent.length} files weren't sent.`}
          </StyledText.BodySmall>
          <CommonButton.Action onPress={sendAgain}>Send again</CommonButton.Action>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  unsent: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", paddingLeft: 24 },
});
