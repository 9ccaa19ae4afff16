/** Files from the camera, the photo library and the phone's folders. */

export { FilePicker, photoPickerOptions } from "./FilePicker";
export { PhotoPickerErrorCode } from "./PhotoPickerErrorCode";
export { localPath, type PickerFile } from "./PickerFile";
export { routeToPermissions } from "./pickerAlerts";
export { requestCameraPermission } from "./requestCameraPermission";
