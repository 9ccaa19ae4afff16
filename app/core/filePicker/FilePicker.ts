import { cropPicture } from "~/platform/cropScreen/cropPicture";
import { pickDocument } from "~/platform/documents";
import { pickPicture, takePicture } from "~/platform/pictures";
import { APM } from "../APM";
import { MimeTypes } from "../appEnums";
import { navigationRef } from "../navigation/navigationRef";
import { openScreen } from "../navigation/openScreen";
import { OCRExtractionHelper } from "../receiptExtraction/OCRExtractionHelper";
import { type PickerFile, pickerFile } from "./PickerFile";

/** For pictures from the camera and the library: small enough to send, large enough to read. */
export const photoPickerOptions = { fit: 1200, quality: 0.4 };

const { log } = APM.forFeature("core");

const largestCrop = 3000;

const cancelCodes: readonly unknown[] = ["canceled", "E_PICKER_CANCELLED"];

/** The rows of the "Select file" sheet. */
export enum FilePickerType {
  CAMERA,
  FILES,
  DOCUMENT,
  IMAGE,
  DOC_SCANNER,
}

/** The parameters of the route "FilePickerBottomSheet". */
export interface FilePickerSheetParams {
  isOnlyImage: boolean;
  /** The sheet's first row opens the scanner in place of the camera. */
  isOCRFlow: boolean;
  /** Called once the sheet is gone. */
  onChange(choice: FilePickerType): void;
  onCancel?: () => void;
}

/** Gets files from the user. Whatever is picked is copied, so that it can still be read later. */
class Picker {
  /**
   * Lets the user say where the file comes from, and gets it from there. A sheet that is closed without a choice leaves
   * this pending: only its "Cancel" and a refused camera call `onCancel`.
   */
  getFile(isOnlyImage = false, crop = false, isOCRFlow = false, onCancel?: () => void): Promise<PickerFile> {
    return new Promise((resolve, reject) => {
      const onChange = (choice: FilePickerType) => {
        if (choice === FilePickerType.CAMERA) resolve(this.openCamera(crop));
        else if (isOnlyImage || choice === FilePickerType.IMAGE) resolve(this.pickPhoto(crop));
        else if (choice === FilePickerType.DOC_SCANNER) resolve(this.openOCRScanner());
        else resolve(this.pickDocument(crop));
      };
      const params: FilePickerSheetParams = { isOnlyImage, isOCRFlow, onChange, onCancel };
      if (navigationRef.isReady()) openScreen("FilePickerBottomSheet", params);
      else reject(new Error("Failed to open File Picker Bottom Sheet"));
    });
  }

  async openCamera(crop = false): Promise<PickerFile> {
    const picture = await takePicture(photoPickerOptions).catch((error) => {
      if (!this.isCancel(error)) void log.error("Failed to open camera", { error });
      throw error;
    });
    return this.#cropped(pickerFile(picture), crop);
  }

  async pickPhoto(crop = false): Promise<PickerFile> {
    return this.#cropped(pickerFile(await pickPicture(photoPickerOptions)), crop);
  }

  /** One image or PDF from the device's files. */
  async pickDocument(crop = false): Promise<PickerFile> {
    const file = pickerFile(await pickDocument(photoPickerOptions));
    return this.#cropped(file, crop && file.type !== MimeTypes.PDF);
  }

  /** What the scanner finds arrives at the callbacks of `OCRExtractionHelper`. */
  async openOCRScanner(): Promise<PickerFile> {
    OCRExtractionHelper.openOCRDocScanner();
    return OCRExtractionHelper.dummyFile;
  }

  async openCropper(file: Pick<PickerFile, "uri" | "name">, cropperCircleOverlay = false): Promise<PickerFile> {
    const shape = cropperCircleOverlay ? "circle" : "free";
    return pickerFile(await cropPicture(file.uri, { name: file.name || "image", shape, fit: largestCrop }));
  }

  /** Whether the user changed their mind, which is no failure. */
  isCancel(error: unknown): boolean {
    return cancelCodes.includes((error as { code?: unknown } | undefined)?.code);
  }

  #cropped(file: PickerFile, crop: boolean) {
    return crop ? this.openCropper(file, true) : file;
  }
}

export const FilePicker = new Picker();
