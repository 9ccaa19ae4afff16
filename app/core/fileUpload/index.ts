/** Files on their way to the backend's storage. */

export { BaseUploadFlow, type UploadOptions } from "./BaseUploadFlow";
export { mayHaveArrived } from "./displayUploadErrorAlert";
export { FileUploader } from "./FileUploader";
export { type UploadState, useUpload } from "./useUpload";
