import type { ApolloClient } from "@apollo/client";
import AuthStore from "~/authentication/session/AuthStore";
import { networkState } from "~/platform/networkState";
import { setupOCR } from "~/platform/textExtraction/textExtraction";
import { APM } from "../APM";
import { TrackDocumentUploadEvents } from "../analytics/events";
import { Tracename } from "../appEnums";
import { rememberDocument } from "../documentCache/documentCache";
import { FilePicker } from "../filePicker/FilePicker";
import { localPath, type PickerFile } from "../filePicker/PickerFile";
import { getFileNameFromUrl, getUrlPath } from "../formatting/webAddress";
import { RequestError } from "../graphql/RequestError";
import { OCRExtractionHelper } from "../receiptExtraction/OCRExtractionHelper";
import { displayUploadErrorAlert } from "./displayUploadErrorAlert";
import { FileUploader } from "./FileUploader";

export interface UploadOptions {
  /** A file that was chosen earlier; without one the user is asked. */
  file?: PickerFile;
  /** Hears which file it is, before anything is sent. */
  onFile?(file: PickerFile): void;
  isOnlyImage?: boolean;
  showCropper?: boolean;
  /** Given 0 to 100. */
  progressHandler(percent: number): void;
  /** Reads the receipt meanwhile; what is found arrives at the callbacks of `OCRExtractionHelper`. */
  isOCR?: boolean;
  /** Hands the picked file back in the result. */
  isMultiEdit?: boolean;
  ostrelClient: ApolloClient;
  /** What the file belongs to: a transaction or a user. */
  id?: string;
  /** Leaves the backend without a report of the stored file. */
  skipSaveOnSuccess?: boolean;
  /** The mark that the report sends along. */
  validated?: boolean;
}

export interface UploadResult {
  /** The storage address without its signature, which the backend knows the file by. */
  uploadUrl: string;
  fileName: string;
  /** The path on this device. */
  fileUrl: string;
  file?: PickerFile;
  /** Empty unless the report created a receipt. */
  receiptUploadedId: string;
}

/** The backend's answer to the report, as far as it names a receipt. */
interface Report {
  data?: {
    addReceiptObjects?: { receipts?: ({ id?: string | null } | null)[] | null } | null;
    addReceiptUrl?: { receipt?: { id?: string | null } | null } | null;
  } | null;
}

const { log } = APM.forFeature("core");

/** How a feature uploads: get the file and an address for it, store it there, tell the backend. */
export abstract class BaseUploadFlow {
  /** Names the kind of upload in the analytics. */
  abstract getUploadType(): string;
  /** The signed address to which this one file may be sent. */
  abstract generateUploadUrl(options: UploadOptions): Promise<string | null | undefined>;
  /** Tells the backend where the file now lies. */
  abstract onUploadSuccess(storagePath: string, options: UploadOptions, mimeType: string): Promise<Report | undefined>;

  /**
   * Where files lie whose report failed or was never answered, by their paths. The next try tells the same address, which
   * the backend takes once, and sends nothing again.
   */
  #unreported = new Map<string, { url: string; session: symbol }>();

  /**
   * Resolves to nothing when the user changed their mind, or when they left their session or company before the file was
   * stored: it must not reach the backend in the next one's name.
   */
  async upload(options: UploadOptions): Promise<UploadResult | undefined> {
    const { session } = AuthStore;
    const hasLeft = () => session !== AuthStore.session;
    try {
      if (options.isOCR) setupOCR();
      const stored = options.file && this.#unreported.get(localPath(options.file));
      const known = stored?.session === session ? stored.url : undefined;
      const address = Promise.resolve(known ?? this.generateUploadUrl(options));
      address.catch(() => undefined); // without one there may still be a file, which comes first
      const file = await this.#fileOf(options);
      options.onFile?.(file);
      const url = await address;
      if (!url) {
        void log.warn("Failed to generate upload url", { "file type:": file.type });
        throw new Error("Failed to generate upload url");
      }
      if (hasLeft()) return undefined;
      const path = localPath(file);
      if (options.isOCR) OCRExtractionHelper.runOCROnImage(path);
      if (!known) await this.uploadFile(file, url, options.progressHandler);

      if (hasLeft()) return undefined;
      this.#unreported.set(path, { url, session });
      const uploadUrl = getUrlPath(url);
      const report = await this.#tellBackend(uploadUrl, options, file.type);
      this.#unreported.delete(path);
      return {
        uploadUrl,
        fileName: getFileNameFromUrl(path),
        fileUrl: path,
        ...(options.isMultiEdit && { file }),
        receiptUploadedId: receiptIdOf(report),
      };
    } catch (error) {
      if (FilePicker.isCancel(error) || hasLeft()) return undefined;
      void log.error("Failed document upload", { error, type: options.file?.type, size: options.file?.size });
      throw error;
    }
  }

  /** Lets the user scan a receipt, or pick one, and reads it. Resolves to nothing when they changed their mind. */
  async getFileForOCRFlow(onCancel: () => void): Promise<PickerFile | undefined> {
    setupOCR();
    try {
      const file = await FilePicker.getFile(false, false, true, onCancel);
      OCRExtractionHelper.runOCROnImage(localPath(file));
      return file;
    } catch (error) {
      if (!FilePicker.isCancel(error)) {
        void log.error("Failed to get file", { error });
        throw error;
      }
      onCancel();
    }
  }

  /** Where a file lies that the backend may know of or not. */
  protected unreportedAddressOf(file: PickerFile): string | undefined {
    return this.#unreported.get(localPath(file))?.url;
  }

  /** For the error with which `upload` rejected. */
  displayUploadErrorAlert = displayUploadErrorAlert;

  /** Stores the file, and measures how long it takes. */
  async uploadFile(file: PickerFile, url: string, progressHandler: (percent: number) => void): Promise<void> {
    const path = localPath(file);
    const fileSize = file.size ? String(file.size) : "";
    const uploadType = this.getUploadType();
    const span = await APM.startSpan(Tracename.UPLOAD_FILE, { fileSize });
    // The backend's address then shows this copy, without a download.
    rememberDocument(url, { uri: path, type: file.type, name: file.name }).catch(() => undefined);
    progressHandler(0); // the first report takes a while on a slow connection
    try {
      await FileUploader.uploadFile(path, url, progressHandler);
    } catch (error) {
      void log.error("Failed to upload file", { error, netInfo: networkState() });
      void APM.stopSpan(span, { success: "false" });
      TrackDocumentUploadEvents.UploadFailed({ fileSize, reason: String(error), uploadType });
      throw error;
    }
    void APM.stopSpan(span, { success: "true" });
    TrackDocumentUploadEvents.Upload({ fileSize, uploadType });
  }

  /** A `RequestError` comes from here alone: it tells whether the backend may know of the file all the same. */
  async #tellBackend(...stored: Parameters<BaseUploadFlow["onUploadSuccess"]>) {
    const wasSent = networkState().isInternetReachable;
    try {
      return await this.onUploadSuccess(...stored);
    } catch (error) {
      throw RequestError.from(error as Error, { wasSent });
    }
  }

  async #fileOf({ file, isOnlyImage, showCropper }: UploadOptions): Promise<PickerFile> {
    return file ?? FilePicker.getFile(Boolean(isOnlyImage), showCropper);
  }
}

function receiptIdOf(report: Report | undefined): string {
  const { addReceiptObjects, addReceiptUrl } = report?.data ?? {};
  return addReceiptObjects?.receipts?.[0]?.id ?? addReceiptUrl?.receipt?.id ?? "";
}
