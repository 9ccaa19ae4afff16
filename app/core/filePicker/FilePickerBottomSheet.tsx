import type { FilePickerSheetParams } from "./FilePicker";
import { FilePickerType } from "./FilePicker";
import { FilePickerDialog } from "./FilePickerDialog";
import { requestCameraPermission } from "./requestCameraPermission";

/** Asks where a file shall come from. The camera counts as chosen once it may be used. */
export function FilePickerBottomSheet({ onChange, ...params }: FilePickerSheetParams) {
  async function choose(choice: FilePickerType) {
    const isAllowed = choice !== FilePickerType.CAMERA || (await requestCameraPermission());
    if (isAllowed) onChange(choice);
    else params.onCancel?.();
  }
  return <FilePickerDialog {...params} onChange={(choice) => void choose(choice)} />;
}
