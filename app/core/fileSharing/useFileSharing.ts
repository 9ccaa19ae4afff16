import { useCallback } from "react";
import { useFeatureAPM } from "../APMProvider";
import { useShowAlerts } from "../alerts";
import { type DownloadRequest, downloadFile, shareFile } from "./fileSharing";

/** Hands a document to another app, and tells how that went. */
export function useShareFile() {
  const alerts = useShowAlerts();
  const { APM } = useFeatureAPM();
  return useCallback((address: string) => shareFile(address, alerts, APM), [alerts, APM]);
}

/** Saves a document on the phone, and tells how that went. */
export function useDownloadFile() {
  const alerts = useShowAlerts();
  const { APM } = useFeatureAPM();
  return useCallback((request: DownloadRequest) => downloadFile(request, alerts, APM), [alerts, APM]);
}
