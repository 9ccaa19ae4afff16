import { takeLaunchingAction } from "~/platform/quickActions";
import { sharedFiles } from "~/platform/sharedFiles";
import { APM } from "../APM";
import { FilePicker } from "../filePicker/FilePicker";
import { PhotoPickerErrorCode, pickerErrorCode } from "../filePicker/PhotoPickerErrorCode";
import { type PickerFile, pickerFile } from "../filePicker/PickerFile";
import { displayErrorAlert } from "../filePicker/pickerAlerts";
import { displayUploadErrorAlert } from "../fileUpload/displayUploadErrorAlert";
import { getSkipShareSheetFlagValue, saveSkipShareSheetFlag } from "./skipShareSheet";
import { unfiledReceipts } from "./unfiledReceipts";

/** What the app's icon offers on the home screen. */
export enum ShortcutType {
  ADD_RECEIPT = "Add Receipt",
}

type OpenShareScreen = (params: { documents: PickerFile[] }) => void;

/** The screen that a sign-in ends on needs this long to settle, or it would cover the share screen. */
const settlingTime = 150;

/** Brings receipts to the share screen that come from other apps or from the app's icon. */
class Shares {
  #openShareScreen?: OpenShareScreen;

  /**
   * `useOcr` offers all sources of a file for a quick action, where the camera opens without it. `owner` tells whose files
   * these are from now on.
   */
  onLogin(navToShareSheet: OpenShareScreen, useOcr: boolean, owner: string): void {
    this.#openShareScreen = navToShareSheet;
    unfiledReceipts
      .open(owner)
      .then(() => this.initShareSheet())
      .catch((error) => console.error("The shared files can't be read", error));
    const action = takeLaunchingAction();
    if (action) void this.triggerShortcut(action, useOcr);
  }

  /** Nothing is shown of what arrives from now on. */
  onLogout(): void {
    this.#openShareScreen = undefined;
    unfiledReceipts.close();
  }

  /** Shows the files that other apps have shared or that wait since then, unless this one sign-in was to leave them alone. */
  async initShareSheet(): Promise<void> {
    if ((await getSkipShareSheetFlagValue()) === "true") return saveSkipShareSheetFlag("false");
    let isUnreadable = false;
    try {
      const arrived = await sharedFiles(() => {
        isUnreadable = true;
      });
      const shared = arrived.map(pickerFile);
      unfiledReceipts.keep(shared);
      const documents = shared.length ? shared : unfiledReceipts.next();
      setTimeout(() => {
        if (!this.#openShareScreen) return;
        if (documents.length) this.#openShareScreen({ documents });
        if (isUnreadable) displayErrorAlert(PhotoPickerErrorCode.Unreadable); // above the others' screen
      }, settlingTime);
    } catch (error) {
      displayUploadErrorAlert(error);
      throw error;
    }
  }

  /** Does what the quick action of this type does; nothing for an unknown one. Resolves to whether there is a receipt then. */
  async triggerShortcut(type: string, useOcr = false): Promise<boolean> {
    return type === ShortcutType.ADD_RECEIPT && this.#addReceipt(useOcr);
  }

  async #addReceipt(useOcr: boolean): Promise<boolean> {
    try {
      const file = await (useOcr ? FilePicker.getFile() : FilePicker.openCamera());
      unfiledReceipts.keep([file]);
      this.#openShareScreen?.({ documents: [file] });
      return true;
    } catch (error) {
      if (FilePicker.isCancel(error)) return false;
      const flow = useOcr ? "performShortcutFlowOCR" : "performShortcutFlow";
      void APM.forFeature("core").log.error(`Unable to ${flow}`, { error });
      const code = pickerErrorCode(error);
      if (code) displayErrorAlert(code);
      return false;
    }
  }
}

export const ShareUtils = new Shares();
