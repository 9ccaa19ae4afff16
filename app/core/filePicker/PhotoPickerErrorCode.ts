/** Why the camera, the photo library or the crop screen gave no picture. */
export enum PhotoPickerErrorCode {
  Cancelled = "E_PICKER_CANCELLED",
  DataNotFound = "E_NO_IMAGE_DATA_FOUND",
  PermissionMissing = "E_PERMISSION_MISSING",
  CleaningFiles = "E_ERROR_WHILE_CLEANING_FILES",
  Camera = "E_PICKER_NO_CAMERA_PERMISSION",
  Simulator = "E_PICKER_CANNOT_RUN_CAMERA_ON_SIMULATOR",
  NotFound = "E_CROPPER_IMAGE_NOT_FOUND",
  Save = "E_CANNOT_SAVE_IMAGE",
  Video = "E_CANNOT_PROCESS_VIDEO",
  ActivityDoesNotExist = "E_ACTIVITY_DOES_NOT_EXIST",
  CallbackError = "E_CALLBACK_ERROR",
  FailedToShowPicker = "E_FAILED_TO_SHOW_PICKER",
  FailedToOpenCamera = "E_FAILED_TO_OPEN_CAMERA",
  CameraNotAvailable = "E_CAMERA_IS_NOT_AVAILABLE",
  CannotLaunchCamera = "E_CANNOT_LAUNCH_CAMERA",
  Permission = "permission",
  CameraUnavailable = "camera_unavailable",
  Unreadable = "unreadable",
  Other = "other",
  Options = "E_EMPTY_OPTIONS",
}

const codes: readonly unknown[] = Object.values(PhotoPickerErrorCode);

/** The code of a picker's failure; nothing for an error from elsewhere. */
export function pickerErrorCode(error: unknown): PhotoPickerErrorCode | undefined {
  const code = (error as { code?: unknown } | undefined)?.code;
  return codes.includes(code) ? (code as PhotoPickerErrorCode) : undefined;
}
