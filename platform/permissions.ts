/** "denied" may still be asked for, "blocked" only be changed in the browser's settings. */
export type PermissionStatus = "granted" | "denied" | "blocked" | "unavailable";

const statuses = { granted: "granted", prompt: "denied", denied: "blocked" } as const;

export async function checkCamera(): Promise<PermissionStatus> {
  const devices = await navigator.mediaDevices?.enumerateDevices();
  if (!devices?.some(({ kind }) => kind === "videoinput")) return "unavailable";
  try {
    return statuses[(await navigator.permissions.query({ name: "camera" })).state];
  } catch {
    return "denied"; // this browser tells only by asking the user
  }
}

/** Asks the user unless they have decided already. */
export async function requestCamera(): Promise<PermissionStatus> {
  const status = await checkCamera();
  if (status !== "denied") return status;
  try {
    const stream = await navigator.mediaDevices.getUserMedia({ video: true });
    for (const track of stream.getTracks()) track.stop();
    return "granted";
  } catch (error) {
    const wasRefused = error instanceof DOMException && error.name === "NotAllowedError";
    return wasRefused ? checkCamera() : "unavailable";
  }
}

/** A page can't open the settings itself. */
export const howToUnblockCamera =
  "Open the settings of your browser, choose the permissions of this site and allow the camera.";
