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
  change(update: (receipts: readonly Receipt[]) => readonly Receipt[]): void;
};

/** The receipts of the form. A photo that couldn't be sent stays until it is. */
export function FormReceipts({ type, receipts, uploader, change }: FormReceiptsProps) {
  const { colors } = useTheme();
  const showToast = useShowToast();
  const { upload, state } = uploader;
  const [unsent, setUnsent] = useState<PickerFile>();
  const isBusy = !!state.loading || state.uploadProgress !== undefined;

  async function add(file?: PickerFile) {
    const stored = await upload({ file, onFile: setUnsent });
    if (!stored) return;
    setUnsent(undefined);
    const { uploadUrl: url, fileName: filename, fileUrl: shownUrl } = stored;
    change((before) => [...before, { url, filename, shownUrl }]);
    showToast({ text: "Receipt uploaded." });
  }
  return (
    <>
      <ReceiptRouteField
        type={type}
        receipts={receipts.map(({ id = "", shownUrl, filename }) => ({ id, url: shownUrl, filename }))}
        upload={state}
        onAdd={() => void add()}
        onDelete={(deleted, resolve) => {
          change((before) => before.filter(({ shownUrl }) => shownUrl !== deleted.url));
          resolve();
        }}
      />
      {unsent && !isBusy && (
        <View style={[styles.unsent, { backgroundColor: colors.background }]}>
          <StyledText.BodySmall color={colors.danger}>One file wasn't sent.</StyledText.BodySmall>
          <CommonButton.Action onPress={() => void add(unsent)}>Send again</CommonButton.Action>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  unsent: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", paddingLeft: 24 },
});
