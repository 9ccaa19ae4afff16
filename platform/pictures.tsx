import { keep, type PickedFile } from "./documents";
import { chooseFile, mayOpenChooser } from "./fileInput";
import { showFullScreen } from "./fullScreen/showFullScreen";
import { editImage, jpegFile } from "./imageEditing";
import { PickerError } from "./pickerError";

interface Limits {
  /** The picture fits into a square of this side length, in pixels. */
  fit: number;
  /** 0 to 1 */
  quality: number;
}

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

/** A picture of a kind that this browser can't decode is kept as it is. */
export async function keepReduced(picture: File, { fit, quality }: Limits): Promise<PickedFile> {
  const reduced = await editImage(picture, { fit, quality }).catch(() => undefined);
  return keep(reduced ? jpegFile(reduced, picture.name) : picture);
}

async function pictureOfLiveCamera(): Promise<Blob> {
  const { LiveCamera } = await import("./LiveCamera");
  return showFullScreen<Blob>(
    ({ finish, fail }) => <LiveCamera onPicture={finish} onFailure={fail} />,
    () => new PickerError("canceled"),
  );
}
