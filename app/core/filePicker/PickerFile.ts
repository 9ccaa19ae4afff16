import type { PickedFile } from "~/platform/pickedFile";

/** One file on this device that the user picked, took or shared into the app. */
export interface PickerFile {
  uri: string;
  /** The app's own copy. */
  fileCopyUri: string;
  /** The media type. */
  type: string;
  name: string;
  size: number;
}

/** Where the file is read from. */
export const localPath = ({ fileCopyUri, uri }: PickerFile): string => fileCopyUri || uri;

export const pickerFile = ({ path, ...file }: PickedFile): PickerFile => ({ uri: path, fileCopyUri: path, ...file });
