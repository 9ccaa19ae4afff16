import { chooseFile, mayOpenChooser } from "./fileInput";
import { showFullScreen } from "./fullScreen/showFullScreen";
import { keepReduced, type Limits, type PickedFile } from "./pickedFile";
import { PickerError } from "./pickerError";

/**
 * Whether the system's own camera will take the picture. It takes the better ones and needs no permission, but only a
 * phone has it, and only a recent press opens it.
 */
export const opensSystemCamera = (): boolean => matchMedia("(pointer: coarse)").matches && mayOpenChooser();

/** Rejects as "canceled", "permission" or "camera_unavailable". */
export async function takePicture(limits: Limits): Promise<PickedFile> {
  const taken = opensSystemCamera()
    ? await chooseFile({ accept: "image/*", capture: "environment" })
    : new File([await pictureOfLiveCamera()], "photo.jpg", { type: "image/jpeg" });
  return keepReduced(taken, limits);
}

/** Lets the person choose from the photo library. Rejects as "canceled". */
export async function pickPicture(limits: Limits): Promise<PickedFile> {
  return keepReduced(await chooseFile({ accept: "image/*" }), limits);
}

async function pictureOfLiveCamera(): Promise<Blob> {
  const { LiveCamera } = await import("./LiveCamera");
  return showFullScreen<Blob>(
    ({ finish, fail }) => <LiveCamera onPicture={finish} onFailure={fail} />,
    () => new PickerError("canceled"),
  );
}
