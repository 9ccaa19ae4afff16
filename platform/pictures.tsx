import { chooseFile, mayOpenChooser } from "./fileInput";
import { showFullScreen } from "./fullScreen/showFullScreen";
import { keepReduced, type Limits, type PickedFile } from "./pickedFile";
import { PickerError } from "./pickerError";

/** Rejects as "canceled", "permission" or "camera_unavailable". */
export async function takePicture(limits: Limits): Promise<PickedFile> {
  // The system's camera takes the better pictures, but only a phone has one, and only a press opens it.
  const hasSystemCamera = matchMedia("(pointer: coarse)").matches && mayOpenChooser();
  const taken = hasSystemCamera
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
