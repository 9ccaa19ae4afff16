import { partition } from "es-toolkit";
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { DocumentList } from "~/app/core/components";
import { localPath, type PickerFile } from "~/app/core/filePicker";
import { unfiledReceipts } from "~/app/core/sharedIn";
import { CommonButton, StyledText, useTheme } from "~/lumbrel/src";
import { useObservable } from "~/platform/observable";

type UnsentReceiptsProps = {
  transactionId: string;
  /** Where the purchase's receipts lie, without their signatures. */
  arrived: readonly string[];
  disabled: boolean;
  /** Resolves to whether the file has arrived. */
  send(file: PickerFile): Promise<boolean>;
};

/** Receipts of a purchase whose upload has failed or was cut short. They lie on the phone until they are sent or deleted. */
export function UnsentReceipts({ transactionId, arrived, disabled, send }: UnsentReceiptsProps) {
  const { spacing } = useTheme();
  const own = useObservable(unfiledReceipts.list).filter(
    (receipt) => receipt.transactionId === transactionId && !receipt.isSending,
  );
  // The answer to their upload got lost.
  const [there, missing] = partition(own, ({ storedAt }) => !!storedAt && arrived.includes(storedAt));
  const files = missing.map(({ file }) => file);
  useEffect(() => {
    if (there.length) unfiledReceipts.settle(there.map(({ file }) => file));
  });
  if (files.length === 0) return null;

  async function sendAll() {
    for (const file of files) if (!(await send(file))) return; // who was told of one failure needn't hear of the next
  }
  return (
    <View style={styles.row}>
      <DocumentList
        items={files.map((file) => ({
          id: localPath(file),
          url: localPath(file),
          filename: file.name,
          filetype: file.type,
        }))}
        cropDisabled
        onDelete={({ id }, resolve) => {
          unfiledReceipts.settle(files.filter((file) => localPath(file) === id));
          resolve();
        }}
      />
      <View style={styles.explained}>
        <StyledText.BodySmall>Not uploaded yet</StyledText.BodySmall>
        <View style={{ marginLeft: -spacing.spacing3x }}>
          <CommonButton.Action disabled={disabled} onPress={sendAll}>
            Try again
          </CommonButton.Action>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 16 },
  explained: { flexGrow: 1, flexShrink: 0, alignItems: "flex-start" },
});
