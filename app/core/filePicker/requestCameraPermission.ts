import { checkCamera, requestCamera } from "~/platform/permissions";
import { opensSystemCamera } from "~/platform/pictures";
import { showCameraBlocked } from "./pickerAlerts";

/** Whether the camera may be used now. Asks the user if need be, and tells them what to do when they have blocked it. */
export async function requestCameraPermission(): Promise<boolean> {
  if (opensSystemCamera()) return true;
  const known = await checkCamera();
  if (known === "blocked") showCameraBlocked();
  return known === "granted" || (known === "denied" && (await requestCamera()) === "granted");
}
