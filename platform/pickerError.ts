/** Why a camera, a chooser or the crop screen gives no file. */
type PickerErrorCode =
  | "canceled"
  | "E_PICKER_CANCELLED"
  | "E_NO_IMAGE_DATA_FOUND"
  | "E_CROPPER_IMAGE_NOT_FOUND"
  | "E_FAILED_TO_SHOW_PICKER"
  | "camera_unavailable"
  | "permission"
  | "unreadable";

export class PickerError extends Error {
  readonly code: PickerErrorCode;

  constructor(code: PickerErrorCode, message = "", options?: ErrorOptions) {
    super(message, options);
    this.name = "PickerError";
    this.code = code;
  }
}
