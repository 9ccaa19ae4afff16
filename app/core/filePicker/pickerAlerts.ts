/*
 * Words the alerts for a picker that gave no file. The blocked camera and the missing permission
 * share their buttons, of which "Open Settings" leads to one more alert with instructions.
 */
import { howToUnblockCamera } from "~/platform/permissions";
import { customText } from "../../configuration/registries";
import { CorvenaAlert } from "../alertDialog/CorvenaAlert";
import { PhotoPickerErrorCode } from "./PhotoPickerErrorCode";

/** A page can't open the system's settings; this tells the way there. */
export function routeToPermissions(): void {
  CorvenaAlert("Allow camera access", howToUnblockCamera);
}

const permissionButtons = [
  { text: "Open Settings", onPress: routeToPermissions },
  { text: "Cancel", style: "cancel" },
] as const;

export function showCameraBlocked(): void {
  CorvenaAlert("Allow camera access", "This allows you to capture and add receipts.", [...permissionButtons]);
}

/**
 * A function, so that `appName` is read when the alert is shown and not when this module loads.
 */
const question = () =>
  `${customText.appName} needs Camera or Photo Library permissions to upload images. Would you like to open the permission settings?`;

/** Tells why the user got no file from a picker. */
export function displayErrorAlert(code: PhotoPickerErrorCode, message?: string): void {
  if (code === PhotoPickerErrorCode.CameraUnavailable) {
    CorvenaAlert("Oh no", "There's no camera available on this device.");
  } else if (code === PhotoPickerErrorCode.PermissionMissing || code === PhotoPickerErrorCode.Permission) {
    // `||` lets an empty message fall back to the question too, which `??` wouldn't.
    CorvenaAlert("Permission Denied", message || question(), [...permissionButtons]);
  } else if (code === PhotoPickerErrorCode.Unreadable) {
    CorvenaAlert("This file can't be read", "Please choose a photo or a PDF.");
  } else {
    // Codes without a branch of their own end here, even `Cancelled`, which isn't told apart from
    // a failure.
    CorvenaAlert("Oh no", "Looks like we're having trouble selecting/capturing an image.");
  }
}
