/*
 * Shows the sheet for files of any kind; its choices lead nowhere.
 */
import { FilePickerBottomSheet } from "../FilePickerBottomSheet";

export default { title: "Pellion/FilePickerBottomSheet" };

const nothing = () => {};

export const SelectFile = () => <FilePickerBottomSheet isOnlyImage={false} isOCRFlow={false} onChange={nothing} />;
