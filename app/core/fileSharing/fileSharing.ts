/*
 * Gets a document by its address and either offers it to another app or saves it on the device,
 * then tells the user how that went. Both ways go through `fetchDocument`, which tries a path on
 * the device first, then a kept copy, and asks the network last. The plain functions take the
 * alerts and the log as arguments, and the hooks fill these in. A document that can't be had is
 * logged and shown as an alert, and the promise resolves all the same.
 */
import { useCallback } from "react";
import { get } from "~/platform/download";
import { isPath, read } from "~/platform/files";
import { saveToDevice } from "~/platform/saveToDevice";
import { shareOut } from "~/platform/shareOut";
import type { Apm } from "../APM";
import { useFeatureAPM } from "../APMProvider";
import { type Alerts, useShowAlerts } from "../alerts";
import { copyOfDocument } from "../documentCache/documentCache";
import { receivedFileName, uploadedFileName } from "./receivedFileName";

type Feedback = Pick<Alerts, "showToast" | "showCriticalAlert">;

interface DownloadRequest {
  /** A web address, a path on this device, or a PDF given inline. */
  url: string;
  /**
   * Used only where the uploader's own name isn't known.
   */
  filename: string;
}

const failed = { title: "Error", message: "Something went wrong. Please try again later." };
const downloaded = { text: "File downloaded!" };

/** Hands a document to another app of the user's choice. Nothing is said when they change their mind. */
export async function shareFile(address: string, { showToast, showCriticalAlert }: Feedback, { log }: Apm) {
  try {
    const { content, name } = await fetchDocument(address);
    const outcome = await shareOut(content, name);
    // Any other outcome passes in silence.
    if (outcome === "shared") showToast({ text: "File shared!" });
    if (outcome === "saved") showToast(downloaded);
  } catch (error) {
    void log.warn("Share File: Handling error for sharing a file", { error });
    showCriticalAlert(failed);
  }
}

/** Saves a document where the phone keeps downloads. */
export async function downloadFile(
  { url, filename }: DownloadRequest,
  { showToast, showCriticalAlert }: Feedback,
  { log }: Apm,
) {
  try {
    const { content, name } = await fetchDocument(url, filename);
    saveToDevice(content, name);
    showToast(downloaded);
  } catch (error) {
    void log.warn("Download File: Handling error for showing a download file", { error });
    showCriticalAlert(failed);
  }
}

export function useShareFile(): (address: string) => Promise<void> {
  const alerts = useShowAlerts();
  const { APM } = useFeatureAPM();
  // Keeps its identity as long as the alerts and the APM keep theirs, so effects may depend on it.
  return useCallback((address) => shareFile(address, alerts, APM), [alerts, APM]);
}

export function useDownloadFile(): (request: DownloadRequest) => Promise<void> {
  const alerts = useShowAlerts();
  const { APM } = useFeatureAPM();
  return useCallback((request) => downloadFile(request, alerts, APM), [alerts, APM]);
}

const inlinePdf = "data:application/pdf;base64,";

async function fetchDocument(address: string, requestedName?: string): Promise<{ content: Blob; name: string }> {
  if (isPath(address)) {
    return { content: await read(address), name: receivedFileName(undefined, address, requestedName) };
  }
  // The address may have run out since the document was shown.
  const copy = await copyOfDocument(address);
  if (copy) {
    // The copy's recorded type is set on the new Blob, whatever type the read content carries.
    const content = new Blob([await read(copy.uri)], { type: copy.type });
    return { content, name: receivedFileName(copy.name, address, requestedName) };
  }
  const response = await get(address);
  // Base64 text may contain slashes, and its end would pass for a file name. The empty address
  // prevents that, and the ending is added by hand.
  const name = address.startsWith(inlinePdf)
    ? `${receivedFileName(undefined, "", requestedName)}.pdf`
    : receivedFileName(uploadedFileName(response.headers.get("content-disposition")), address, requestedName);
  return { content: await response.blob(), name };
}
