/*
 * Lets somebody pick files one at a time and lists them with a way to delete each. The field holds
 * no files of its own: adding and deleting both hand a new array to `onChange`, and the list is
 * drawn from what the parent passes back.
 */
import { StyleSheet, View } from "react-native";
import { ToastType, useShowAlerts } from "~/app/core/alerts";
import { DocumentList } from "~/app/core/components";
import { FilePicker, localPath, type PickerFile } from "~/app/core/filePicker";
import { CommonButton, Divider, StyledText } from "~/lumbrel/src";
import { mostFiles } from "./answers";

type DocumentsFieldProps = { files: readonly PickerFile[]; onChange(files: readonly PickerFile[]): void };

/** Files that prove somebody's point. They stay on the phone until the dispute is submitted. */
export function DocumentsField({ files, onChange }: DocumentsFieldProps) {
  const { showToast } = useShowAlerts();
  // Backing out of the picker arrives as an error too, so it is told apart first and ends without
  // a message. Other failures show a toast and leave the files as they were.
  async function add() {
    try {
      const file = await FilePicker.getFile();
      onChange([...files, file]);
    } catch (error) {
      if (FilePicker.isCancel(error)) return;
      showToast({ text: "This file could not be added.", type: ToastType.ERROR });
    }
  }
  // The local path doubles as the id, as it is what `onDelete` gives back to find the file by.
  const items = files.map((file) => ({
    id: localPath(file),
    url: localPath(file),
    filename: file.name,
    filetype: file.type,
  }));
  return (
    <View style={styles.field}>
      <View style={styles.row}>
        <StyledText.BodyMediumEmphasis>Files</StyledText.BodyMediumEmphasis>
        <CommonButton.Action testID="add document" disabled={files.length >= mostFiles} onPress={() => void add()}>
          + Add
        </CommonButton.Action>
      </View>
      {items.length ? (
        <DocumentList
          items={items}
          cropDisabled
          downloadDisabled
          shareDisabled
          onDelete={({ id }, done) => {
            // Drops every entry with this path, so a file that was added twice goes as a whole.
            onChange(files.filter((file) => localPath(file) !== id));
            done();
          }}
        />
      ) : (
        <Divider />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  field: { gap: 8, paddingHorizontal: 24 },
  // The room beside the button's words is the page's margin.
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", marginRight: -24 },
});
