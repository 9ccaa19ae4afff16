import { contentOf } from "../download";
import { showFullScreen } from "../fullScreen/showFullScreen";
import { jpegFile } from "../imageEditing";
import { keep, type PickedFile } from "../pickedFile";
import { PickerError } from "../pickerError";

interface Options {
  name: string;
  /** "free" lets the person choose the sides' proportions. */
  shape: "free" | "circle";
  /** The longest side of the result, in pixels. */
  fit: number;
}

/**
 * Lets the person crop and turn a picture, given by its path or address. The result is a new file.
 * Rejects as "E_PICKER_CANCELLED" or, when there is no picture, as "E_CROPPER_IMAGE_NOT_FOUND".
 */
export async function cropPicture(source: string, { name, ...options }: Options): Promise<PickedFile> {
  const [{ CropScreen }, picture] = await Promise.all([import("./CropScreen"), loadPicture(source)]);
  const cropped = await showFullScreen<Blob>(
    ({ finish, fail }) => <CropScreen picture={picture} onCropped={finish} onFailure={fail} {...options} />,
    () => new PickerError("E_PICKER_CANCELLED"),
  );
  return keep(jpegFile(cropped, name));
}

async function loadPicture(source: string): Promise<Blob> {
  try {
    const picture = await contentOf(source);
    (await createImageBitmap(picture)).close();
    return picture;
  } catch (cause) {
    throw new PickerError("E_CROPPER_IMAGE_NOT_FOUND", "There is no picture to crop", { cause });
  }
}
