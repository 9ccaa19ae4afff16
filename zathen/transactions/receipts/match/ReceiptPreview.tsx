/*
 * Draws a small picture of a file on this phone and opens it in the DocumentViewer when pressed.
 * Picture and viewer both get the same local path, which also serves as the item's id.
 */
import { StyleSheet, View } from "react-native";
import { Document } from "~/app/core/components";
import { localPath, type PickerFile } from "~/app/core/filePicker";
import { openScreen } from "~/app/core/navigation";
import { useTheme } from "~/lumbrel/src";
import { Touchable } from "~/lumbrel/src/interaction/Touchable";

type ReceiptPreviewProps = { file: PickerFile; width: number };

/** A receipt on this phone, small. A press shows it large. */
export function ReceiptPreview({ file, width }: ReceiptPreviewProps) {
  const { colors } = useTheme();
  const address = localPath(file);
  const item = { id: address, url: address, filename: file.name, filetype: file.type };
  // View only: cropping, deleting, sharing and downloading are all switched off.
  const view = () =>
    openScreen("DocumentViewer", {
      items: [item],
      cropDisabled: true,
      deleteDisabled: true,
      shareDisabled: true,
      downloadDisabled: true,
    });
  return (
    <Touchable
      accessibilityLabel={`View ${file.name}`}
      dataSet={{ ddActionName: "View receipt" }}
      onPress={view}
      testID="photo of receipt"
    >
      <View style={[styles.frame, { width, borderColor: colors.neutralSoft, backgroundColor: colors.background }]}>
        <Document fileUrl={address} type={file.type} />
      </View>
    </Touchable>
  );
}

/**
 * The height follows from the width, so 56 wide is about 75 high. Without pointer events the
 * document inside can't swallow the press meant for the Touchable.
 */
const styles = StyleSheet.create({
  frame: { aspectRatio: 3 / 4, borderWidth: 1, overflow: "hidden", pointerEvents: "none" },
});
