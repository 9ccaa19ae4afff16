import { decodeFileName } from "~/platform/fileName";
import { mimeType } from "~/platform/mimeType";
import { onUploadFailure, onUploadProgress, onUploadSuccess, startUpload } from "~/platform/uploader";
import { APM } from "../APM";
import { getFileNameFromUrl, getUrlPath } from "../formatting/webAddress";

/** Sends files to the storage, to addresses that the backend has signed for this one upload. */
class Uploader {
  /**
   * Resolves once the storage has taken the file at `fileUrl`, a path on this device. Bank documents are stored such
   * that a browser shows them instead of saving them.
   */
  async uploadFile(
    fileUrl: string,
    uploadUrl: string,
    onProgress: (percent: number) => void,
    isBankDoc = false,
  ): Promise<void> {
    const method = "PUT";
    const headers = this.#headers(fileUrl, isBankDoc ? "inline" : "attachment");
    try {
      await this.#monitorUpload(startUpload({ path: fileUrl, url: uploadUrl, method, headers }), onProgress);
    } catch (error) {
      void APM.forFeature("core").log.error("Failed to upload file from uploader", {
        error, // and not the file's name, which its owner has written
        uploadUrl: getUrlPath(uploadUrl), // the query would let anyone write there
        httpMethod: method,
        type: headers["Content-Type"],
      });
      throw error;
    }
  }

  async #monitorUpload(id: string, onProgress: (percent: number) => void) {
    const ends: (() => void)[] = [];
    try {
      await new Promise<void>((resolve, reject) => {
        ends.push(
          onUploadProgress((report) => report.id === id && onProgress(report.progress)),
          onUploadSuccess((report) => report.id === id && resolve()),
          onUploadFailure((report) => report.id === id && reject(new Error(report.error))),
        );
      });
    } finally {
      for (const end of ends) end();
    }
  }

  #headers(fileUrl: string, disposition: "inline" | "attachment") {
    const name = decodeFileName(getFileNameFromUrl(fileUrl));
    return {
      "Content-Type": mimeType(name) ?? "image/jpeg",
      // Escaped, since a quote would end the name early and a browser sends no letters beyond Latin ones.
      "Content-Disposition": `${disposition}; filename="${encodeURIComponent(name)}"`,
    };
  }
}

export const FileUploader = new Uploader();
