import { platformVariant } from "~/platform/device";
import { checkCamera, requestCamera } from "~/platform/permissions";
import { opensSystemCamera } from "~/platform/pictures";
import { CorvenaAlert } from "../alertDialog/CorvenaAlert";
import { PhotoPickerErrorCode } from "./PhotoPickerErrorCode";
import { displayErrorAlert, showCameraBlocked } from "./pickerAlerts";

/** Whether the camera may be used now. Asks the user if need be, and tells them what stands against it. */
export async function requestCameraPermission(): Promise<boolean> {
  if (opensSystemCamera()) return true;
  try {
    const known = await checkCamera();
    const status = known === "denied" ? await requestCamera() : known;
    if (status === "unavailable") displayErrorAlert(PhotoPickerErrorCode.CameraUnavailable);
    // On iPhones, whoever has refused a moment ago isn't asked to think again.
    const isNews = known === "denied" && platformVariant() === "ios";
    if (status === "blocked" && !isNews) showCameraBlocked();
    return status === "granted";
  } catch {
    CorvenaAlert("Something went wrong", "", [{ text: "Ok" }, { text: "Cancel", style: "cancel" }]);
    return false;
  }
}
