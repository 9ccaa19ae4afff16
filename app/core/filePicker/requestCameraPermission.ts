import { checkCamera, requestCamera } from "~/platform/permissions";
import { opensSystemCamera } from "~/platform/pictures";
import { PhotoPickerErrorCode } from "./PhotoPickerErrorCode";
import { displayErrorAlert, showCameraBlocked } from "./pickerAlerts";

/** Whether the camera may be used now. Asks the user if need be, and tells them what stands against it. */
export async function requestCameraPermission(): Promise<boolean> {
  if (opensSystemCamera()) return true;
  const known = await checkCamera();
  if (known === "blocked") showCameraBlocked();
  if (known === "unavailable") displayErrorAlert(PhotoPickerErrorCode.CameraUnavailable);
  return known === "granted" || (known === "denied" && (await requestCamera()) === "granted");
}
