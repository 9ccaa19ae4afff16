import { useState } from "react";
import type { PickerFile } from "../filePicker/PickerFile";
import { useClient } from "../graphql/useClient";
import type { BaseUploadFlow, UploadOptions } from "./BaseUploadFlow";

/** How far an upload is, as `DocumentList` shows it. */
export type UploadState = { loading?: boolean; uploadProgress?: number };

type Details = Omit<UploadOptions, "ostrelClient" | "progressHandler">;

/** Uploads files one at a time, tells how far that is, and says so when it fails. */
export function useUpload(flow: BaseUploadFlow) {
  const ostrelClient = useClient();
  const [state, setState] = useState<UploadState>({});
  const progressHandler = (percent: number) =>
    setState(percent < 100 ? { uploadProgress: percent } : { loading: true }); // it is stored, and not attached yet

  /** Resolves to nothing when the person changed their mind, or was told of a failure. */
  async function upload(details: Details) {
    const onFile = (file: PickerFile) => {
      setState({ loading: true }); // its address may be long in coming
      details.onFile?.(file);
    };
    try {
      return await flow.upload({ ...details, onFile, ostrelClient, progressHandler });
    } catch (error) {
      flow.displayUploadErrorAlert(error);
    } finally {
      setState({});
    }
  }
  return { upload, state };
}
