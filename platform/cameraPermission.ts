import { platformVariant } from "./device";

/** "denied" may still be asked for, "blocked" only the person can change, in the browser's settings. */
export type CameraPermission = "granted" | "denied" | "blocked" | "unavailable";

const statuses = { granted: "granted", prompt: "denied", denied: "blocked" } as const;

export async function checkCameraPermission(): Promise<CameraPermission> {
  if (!navigator.mediaDevices) return "unavailable"; // the page isn't served securely
  const devices = await navigator.mediaDevices.enumerateDevices();
  if (!devices.some(({ kind }) => kind === "videoinput")) return "unavailable";
  const { state } = await navigator.permissions.query({ name: "camera" as PermissionName });
  return statuses[state];
}

/** Lets the browser ask the person, which it does by opening the camera. */
export async function requestCameraPermission(): Promise<CameraPermission> {
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    for (const track of stream.getTracks()) track.stop();
    return "granted";
  } catch (error) {
    if (error instanceof DOMException && error.name === "NotAllowedError") return checkCameraPermission();
    throw error;
  }
}

/** A page can't open the system's settings; this tells the way there. */
export const cameraSettingsHelp = (): string =>
  platformVariant() === "ios"
    ? "Open Settings, choose your browser and allow the camera."
    : "Open this site's settings in your browser and allow the camera.";
